/*
 * Checks how XML rows become records keyed by id, and what is left when the file is missing, of
 * the wrong kind or cut short. Each test writes its XML through Assets, runs parseTable into a
 * local container and compares the contents. Files are written as .xm but asked for as .xml.
 */
#include "game/tables/CParseData.h"

#include "tests/Assets.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
struct Row
{
    int id = 0;
    std::string name = "new";

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(id, name)); }
};

std::vector<std::string> namesIn(const Table<Row>& table)
{
    std::vector<std::string> names;
    for (auto& [id, row] : table) names.push_back(std::to_string(id) + row->name);
    return names;
}
}

TEST(CParseData, ReadsTheRowsThatBeginWithTheirKey)
{
    Assets assets;
    assets.write(
        "t.xm", "<rows> text <row id='2' name='a'/><other id='5'/><row name='b' id='3'/><row/>"
                "<row id='1'/><row id='2' name='c'/></rows>");
    Table<Row> table;
    EXPECT_TRUE(parseTable("t.xml", "rows", "row", table));
    // Row 3 is left out because its id is not the first attribute, and of the two rows with id 2
    // the first stays.
    EXPECT_THAT(namesIn(table), ElementsAre("1new", "2a"));

    std::vector<int> repeated;
    const TableRules rules{
        .keyAnywhere = true, .again = [&](int id) { repeated.push_back(id); }, .lastWins = true};
    EXPECT_TRUE(parseTable("t.xml", "rows", "row", table, "", rules));
    EXPECT_THAT(namesIn(table), ElementsAre("1new", "2c", "3b"));
    // Only 2 is reported although the table already held 1 and 2, so a read starts from an empty
    // table.
    EXPECT_THAT(repeated, ElementsAre(2));
}

TEST(CParseData, AMissingFileIsAnEmptyTable)
{
    Assets assets;
    assets.write("empty.xm", "");
    assets.write("other.xm", "<other><row id='1'/></other>");
    assets.write("torn.xm", "<rows><row id='1'/><ro");
    Table<Row> table;
    // Starts with three rows, so that a failed read has something to empty.
    std::vector<Row> list(3);
    for (const char* path : {"missing.xml", "empty.xml", "other.xml"})
    {
        EXPECT_FALSE(parseTable(path, "rows", "row", table)) << path;
        EXPECT_FALSE(parseTable(path, "rows", "row", list)) << path;
        EXPECT_EQ(table.size() + list.size(), 0u);
    }
    // Rows finished before the tear count, and the read succeeds.
    EXPECT_TRUE(parseTable("torn.xml", "rows", "row", table));
    EXPECT_THAT(namesIn(table), ElementsAre("1new"));
}

TEST(CParseData, AKeyMayBeTheFirstElementOfARowThatHasAttributes)
{
    Assets assets;
    assets.write("t.xm", "<rows><row name='a'><id>4</id></row></rows>");
    Table<Row> table;
    parseTable("t.xml", "rows", "row", table);
    EXPECT_TRUE(table.find(4));
}

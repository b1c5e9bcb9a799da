/*
 * Tests the table of inscriptions and the book that places them on pages and adds up their
 * bonuses. The fixture writes a small XML file with gaps in its rows before a test creates either.
 */
#include "ui/Inscription/InscriptionTable.h"

#include "tests/Assets.h"

#include <gtest/gtest.h>

namespace
{
struct Inscriptions : testing::Test
{
    Inscriptions()
    {
        assets.write(
            "config/inscribeSingle.xm",
            "<inscribe><inscribecost><data id='11' money='1'/></inscribecost>"
            "<inscribecost><data id='12' money='50'/><data id='13'/></inscribecost>"
            "<single><data id='11' level='1' type='5' value='10' fitpositions='1|3'/><data id='12' "
            "level='2'/>"
            "<data id='13' level='3' type='7' fitpositions='2'/></single>"
            "<union><data id='1' sref='1,2'><attrvalue type='5' value='100'/></data>"
            "<data id='2' sref='3,1,2'><attrvalue value='7'/></data></union></inscribe>");
    }

    Assets assets;
};
}

TEST_F(Inscriptions, ARowHasFromTheOneBeforeWhatItLacks)
{
    const InscriptionTable table;
    EXPECT_EQ(table.getLevelsThatFit(3), (std::vector{1, 2}));
    // The file has two blocks of costs. The 1 in the first has no effect, and only the prices of
    // the second count.
    EXPECT_EQ(table.GetInscriptionLvDataWithLv(1)->money, 0);
    EXPECT_EQ(table.GetInscriptionLvDataWithLv(3)->money, 50);
    // The first union names two levels instead of three and makes no set, yet the second still
    // takes its missing type from it.
    ASSERT_EQ(table.getSets().size(), 1u);
    EXPECT_EQ(table.getSets()[0].bonuses.at(0).type, 5);
}

TEST_F(Inscriptions, ThreeOnAPageMakeASetInAnyOrder)
{
    InscriptionBook book;
    book.place(2, 1, 2);
    book.place(2, 3, 1);
    EXPECT_EQ(book.findFreePosition(2), 2);
    book.place(2, 2, 1);
    EXPECT_EQ(book.findFreePosition(2), 0);
    EXPECT_FALSE(book.findSet(2));

    book.place(2, 2, 3);
    book.place(8, 1, 1);   // on no page
    ASSERT_TRUE(book.findSet(2));
    const std::vector<InscriptionBonus> totals = book.getTotals();
    ASSERT_EQ(totals.size(), 2u);
    // Levels 1 and 2 give 10 each and the set adds 7. Level 3 has type 7 and, lacking a value, the
    // 10 of the row before.
    EXPECT_EQ(totals[0].value, 27);
    EXPECT_EQ(totals[1].value, 10);
}

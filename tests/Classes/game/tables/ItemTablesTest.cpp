/*
 * Checks how the text of consumed items is split into ids and counts, and how items and cooldown
 * groups are looked up after parsing.
 */
#include "game/tables/ItemTables.h"

#include "game/tables/Tables.h"
#include "tests/Assets.h"
#include "ui/widgets/items/ItemFrameHelper.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::FieldsAre;
using testing::IsEmpty;

TEST(ItemTables, ReadWhatIsUsedUpWithAnItem)
{
    // Empty parts between '#' are skipped, a missing count is 0, and text that is no number gives
    // an id of 0.
    const std::pair<const char*, std::vector<std::pair<int, int>>> cases[] = {
        {"", {}}, {"#2,3#", {{2, 3}}}, {"2,3##4,5", {{2, 3}, {4, 5}}}, {"2", {{2, 0}}}, {"x", {{0, 0}}},
    };
    for (auto& [text, expected] : cases)
    {
        std::vector<ConsumeItem> items;
        readField(text, items);
        std::vector<std::pair<int, int>> found;
        for (auto [id, count] : items) found.emplace_back(id, count);
        EXPECT_EQ(found, expected) << text;
    }
}

TEST(ItemTables, ItemsOfAGroupCoolDownAsLongAsTheFirst)
{
    Assets assets;
    assets.write(
        "config/baseProperty.xm", "<BasePropertys><BaseProperty id='2000009' cdGroup='7' cd='5'/>"
                                  "<BaseProperty id='2000001' cdGroup='7' cd='8'/></BasePropertys>");
    assets.write("config/baseEquip.xm", "<BaseEquips><BaseEquip id='100001'/></BaseEquips>");
    parseTables();
    // The group takes 5 from the first row of the file, not 8 from the lowest id, while the other
    // item keeps its own cooldown.
    EXPECT_EQ(ItemFrameHelper::getInstance()->getCdByCdGroup(7), 5u);
    EXPECT_EQ(getBasePropData(2000001)->cd, 8);
    // Equipment and other items are held apart, so an id is only found by the lookup of its own
    // kind.
    EXPECT_EQ(getBasePropData(100001), nullptr);
    EXPECT_EQ(getBaseEquipData(2000001), nullptr);
}

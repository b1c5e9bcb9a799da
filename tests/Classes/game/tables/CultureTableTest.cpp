/*
 * Checks that a cost given for a range of levels is found under each level's own key, level * 10 +
 * sign.
 */
#include "game/tables/CultureTable.h"

#include "game/tables/Tables.h"
#include "game/world/World.h"
#include "tests/Assets.h"

#include <gtest/gtest.h>

TEST(CultureTable, CostsAreGivenForRangesOfLevels)
{
    Assets assets;
    // Sign 2 for levels 1-3 gives keys 12, 22 and 32; the later cost of 9 for key 32 loses to the
    // first. The range up to 2000000000 would yield keys too large for a 32-bit int.
    assets.write(
        "config/cult.xm", "<cultures level='30'><consume><con sign='2' level='1-3' num='500'/>"
                          "<con sign='1' num='8' level='7'/><con sign='2' level='3' num='9'/>"
                          "<con sign='4' level='1-2000000000' num='1'/></consume>"
                          "<culture><style name='a' sign='2' vip='3'/></culture></cultures>");
    parseTables();
    const CultureData& data = World::getCultureData();
    EXPECT_EQ(data.level, 30);
    EXPECT_EQ(data.styles.find(2)->vip, 3);
    for (auto [key, cost] : {std::pair{12, 500}, {22, 500}, {32, 500}, {71, 8}})
        EXPECT_EQ(data.consumes.find(key)->num, cost) << key;
    EXPECT_EQ(data.consumes.find(42), nullptr);
}

/*
 * Checks that a skill's common figures are joined with those of one level, and that the state of a
 * skill follows the player's level and points. Levels count from 1 in file order.
 */
#include "game/tables/SkillTable.h"

#include "game/records/PlayerData.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "tests/Assets.h"

#include <gtest/gtest.h>

TEST(SkillTable, GivesASkillAtALevel)
{
    Assets assets;
    assets.write(
        "config/skillBase.xm",
        "<skills><skill id='7' rangetargety='3' rangey='2' name='Cleave'>"
        "<level value='5' studyLevel='10' sp='2' cd='3'/><level value='6' cd='4'/></skill></skills>");
    parseTables();

    const SkillProp second = getSkillProp(7, 2);
    EXPECT_EQ(second.name, "Cleave");
    EXPECT_EQ(second.rangey, 2);
    EXPECT_EQ(second.rangetargety, 3);
    EXPECT_EQ(second.levelCount, 2);
    EXPECT_EQ(second.value, 6);
    EXPECT_EQ(second.cd, 4);

    struct
    {
        // Level 0 has no value but takes the cooldown of level 1. Outside 0 to 2 the value is the
        // level asked for and the cooldown 0. An unknown skill gives zeros.
        int skill, level, value, cd, levelCount;
    } const cases[] = {{7, 0, 0, 3, 2}, {7, 3, 3, 0, 2}, {7, -1, -1, 0, 2}, {8, 1, 0, 0, 0}};
    for (auto [skill, level, value, cd, levelCount] : cases)
    {
        const SkillProp prop = getSkillProp(skill, level);
        EXPECT_EQ(prop.value, value) << skill << " " << level;
        EXPECT_EQ(prop.cd, cd) << skill << " " << level;
        EXPECT_EQ(prop.levelCount, levelCount) << skill << " " << level;
    }

    player().level = 10;
    // Level 10 is enough to study the skill, but the 2 points it costs are still lacking.
    EXPECT_EQ(getSkillState(7), 2);
    player().techPoint = 2;
    EXPECT_EQ(getSkillState(7), 3);
}

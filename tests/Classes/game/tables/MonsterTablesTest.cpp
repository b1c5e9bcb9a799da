/*
 * Checks that a dungeon's monsters are counted across its maps, and that later base monsters and
 * sounds replace earlier ones with the same id. parseTables fills the shared tables that the
 * lookups read.
 */
#include "game/tables/MonsterTables.h"

#include "game/tables/Tables.h"
#include "game/world/Music.h"
#include "tests/Assets.h"

#include <gtest/gtest.h>

TEST(MonsterTables, CountTheMonstersOfADungeon)
{
    Assets assets;
    assets.write(
        "config/gameMonster.xm",
        "<gamemonster><gamecopy id='1' name='Mill'><map id='11'><Monster id='5' name='Rat' x='3'/></map>"
        "<map name='no id'><Monster id='6'/></map>"
        "<map id='12'><Monster id='5' x='4'/><Monster id='5'/></map></gamecopy>"
        "<gamecopy id='1' name='Again'/></gamemonster>");
    parseTables();
    EXPECT_EQ(getCopyMonsterData(1).name, "Mill");
    ASSERT_EQ(getCopyMonsterMap(1).size(), 1u);
    // One monster on map 11 and two on map 12 make 3, and x stays that of the first. The map
    // without an id is skipped, and asking for map 99 makes no difference.
    EXPECT_EQ(getMonsterData(1, 99, 5)->count, 3);
    EXPECT_EQ(getMonsterData(1, 99, 5)->x, 3);
    EXPECT_EQ(getMonsterData(2, 11, 5), nullptr);
    // An unknown dungeon gives an empty record, since this lookup returns no pointer.
    EXPECT_EQ(getCopyMonsterData(2).name, "");
}

TEST(MonsterTables, TheLastMonsterOfAnIdCounts)
{
    Assets assets;
    assets.write(
        "config/baseMonster.xm", "<BaseMonsters><BaseMonster id='1' name='a' level='3'/><BaseMonster id='1' "
                                 "name='b'/></BaseMonsters>");
    assets.write(
        "music/Monster/npcMonsterMusic.xm",
        "<data><monster><hit>x</hit><monsterId>2</monsterId></monster>"
        "<monster><monsterId>1</monsterId><hit>a</hit></monster>"
        "<monster><monsterId>1</monsterId><dead>b</dead></monster></data>");
    parseTables();
    EXPECT_EQ(getBaseMonster(1)->name, "b");
    // The later row replaces the whole record, so level 3 does not survive.
    EXPECT_EQ(getBaseMonster(1)->level, 0);
    // Monster 2 is missing because its monsterId is not the first element.
    EXPECT_EQ(Music::getMonsterMusicMap().size(), 1u);
    EXPECT_EQ(Music::getMonsterMusicMap().find(1)->hit, "");
    EXPECT_EQ(Music::getMonsterMusicMap().find(1)->dead, "b");
}

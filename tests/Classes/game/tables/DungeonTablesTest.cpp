/*
 * Checks that dungeons take type and chapter from the element around them, that the chapter is
 * itself a record, and that sweepable nightmares are counted by kind. The parsers fill World
 * tables, which the lookup functions then read.
 */
#include "game/tables/DungeonTables.h"

#include "game/records/PlayerData.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "tests/Assets.h"

#include <gtest/gtest.h>

TEST(DungeonTables, DungeonsBelongToChapters)
{
    Assets assets;
    assets.write(
        "config/gameCopy.xm",
        "<GameCopyArray><GameCopys type='100' chapter='2' id='9' name='Hills' goods='1,2'>"
        "<GameCopy id='1' name='Mill' needLevel='3'/><GameCopy id='1' name='Again'/></GameCopys>"
        "<GameCopys><GameCopy id='2'/></GameCopys></GameCopyArray>");
    EXPECT_TRUE(parseCopy());
    // The second dungeon with id 1 does not replace the first.
    EXPECT_EQ(getGameCopy(1)->name, "Mill");
    EXPECT_EQ(getGameCopy(1)->type, 100);
    EXPECT_EQ(getGameCopy(1)->chapter, 2);
    // The second chapter names no type, and 100 is not carried over from the one before.
    EXPECT_EQ(getGameCopy(2)->type, 0);
    EXPECT_EQ(getGameCopy(9)->name, "Hills");
    EXPECT_EQ(getGameCopy(9)->box, "1,2");
    EXPECT_EQ(getGameCopy(3), nullptr);
}

// Otherwise the page of the nightmares' chapters would show the chapter as one more dungeon.
TEST(DungeonTables, AChapterTakesOnlyWhatStandsOnItsSideOfTheId)
{
    Assets assets;
    assets.write(
        "config/gameCopy.xm",
        "<GameCopyArray><GameCopys name='Early' chapter='2' id='9' type='100' goods='1,2'>"
        "<GameCopy id='1'/></GameCopys></GameCopyArray>");
    EXPECT_TRUE(parseCopy());
    // The chapter's record takes type and chapter from before its id, and name and goods from
    // behind it. Its dungeon still gets type 100.
    EXPECT_EQ(getGameCopy(9)->type, 0);
    EXPECT_EQ(getGameCopy(9)->chapter, 2);
    EXPECT_EQ(getGameCopy(9)->name, "");
    EXPECT_EQ(getGameCopy(9)->box, "1,2");
    EXPECT_EQ(getGameCopy(1)->type, 100);
}

TEST(DungeonTables, CountsTheNightmaresThatCanBeSwept)
{
    Assets assets;
    assets.write(
        "config/emeng.xm", "<emeng><fuben id='70015' needLevel='40'/><fuben id='70016' needLevel='41'/>"
                           "<fuben id='70020' needLevel='30'/><fuben id='70026' needLevel='30'/></emeng>");
    parseTables();
    // Level 40 just meets the need of 70015 and is one short for 70016.
    player().level = 40;
    for (auto [kind, count] : {std::pair{1, 1}, {2, 1}, {3, 0}, {0, 0}})
        EXPECT_EQ(getSweepGuanNum(kind), count) << kind;
}

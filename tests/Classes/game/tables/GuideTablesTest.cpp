/*
 * Checks that advice is filed under topics and that story chapters keep their stages in file
 * order.
 */
#include "game/tables/GuideTables.h"

#include "game/tables/Tables.h"
#include "game/world/World.h"
#include "tests/Assets.h"

#include <gtest/gtest.h>

TEST(GuideTables, AdviceIsSortedByTopic)
{
    Assets assets;
    assets.write(
        "config/guide.xm",
        "<guides><xilianshi><data id='2'/></xilianshi><stone><data id='1' name='Dig'/></stone>"
        "<story><dramas name='a'><drama id='3'/></dramas><dramas id='1' name='b'/></story></guides>");
    parseTables();
    GuideData& guide = World::getGuideData();
    // Data under xilianshi joins the topic "stone", ahead of the stone element's own entry.
    ASSERT_EQ(guide.topics["stone"].size(), 2u);
    EXPECT_EQ(guide.topics["stone"][0].id, 2);
    EXPECT_EQ(guide.story.at(0).name, "a");
    EXPECT_EQ(guide.story.at(0).stages.at(0).id, 3);
    // This chapter's name follows its id and is not taken; the first chapter begins with its name.
    EXPECT_EQ(guide.story.at(1).name, "");
}

/*
 * Feeds the titles with a table and with server messages, then checks which are known, held and
 * worn. Known titles come from the XML table, while the held and the worn ones come from notices.
 * The object belongs to the world and is shared by the tests, so the fixture reads the table again
 * for each.
 */
#include "ui/Titles/CPlayerDesignation.h"

#include "game/records/PlayerData.h"
#include "game/scene/SceneNotices.h"
#include "game/tables/Tables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "proto/TitleProto.pb.h"
#include "tests/Assets.h"
#include "tests/Notices.h"
#include "tests/Packets.h"

#include <gmock/gmock.h>

namespace
{
using testing::ElementsAre;

class Titles : public testing::Test
{
protected:
    Titles()
    {
        Files::get().setAssetsFolder("assets");
        parseTables();
        titles.InitXmlData();
    }

    // Sends one message for all ids with the same time left, packed as the server would send it.
    static void grant(const std::vector<int>& ids, int seconds)
    {
        proto::title::Title message;
        for (int id : ids)
        {
            message.add_titlelist()->set_titleid(id);
            // The entry that was just added is the last one, which rbegin() reaches.
            message.mutable_titlelist()->rbegin()->set_times(seconds);
        }
        receive(DesignationNotice::TitlesAdded, message.SerializeAsString());
    }

    CPlayerDesignation& titles = *World::getInstance()->GetPlayerDesignation();
};

TEST_F(Titles, ARowTakesWhatItLacksFromTheOneBefore)
{
    Assets assets;
    // The second row has no buffid and an empty condition, so both count as lacking and come from
    // the first. The third has a buffid of its own, for which there are no effects, and must not
    // keep the earlier ones.
    assets.write(
        "config/titles.xm", R"(<titles><title id="1" buffid="7104" name="A" condition="Win" showFlag="1"/>
                               <title id="2" name="B" condition=""/><title id="3" buffid="5"/></titles>)");
    titles.InitXmlData();
    const DesignationData* second = titles.GetDesignationDataWithID(2);
    ASSERT_TRUE(second);
    EXPECT_EQ(second->condition, "Win");
    EXPECT_TRUE(second->showFlag);
    ASSERT_EQ(second->effects.size(), 3u);
    EXPECT_TRUE(second->effects[0].isPercent);
    EXPECT_FALSE(second->effects[2].isPercent);
    EXPECT_EQ(second->effects[2].attrType, 11);
    EXPECT_EQ(second->effects[2].value, 30);
    EXPECT_TRUE(titles.GetDesignationDataWithID(3)->effects.empty());
}

TEST_F(Titles, OneThatIsGrantedAgainIsHeldOnceWithItsNewTime)
{
    HeardNotices heard{"StrongTips"};
    grant({2, 999, 1}, 50);
    // Title 999 is not in the table, so it is passed over and two notices are heard for three ids.
    EXPECT_EQ(heard.take().size(), 2u);
    grant({2}, 5000);
    EXPECT_THAT(titles.getOwnedIds(), ElementsAre(2, 1));
    // The new time replaces the old 50 seconds and is not added to them. The margin allows for the
    // time that the test takes.
    EXPECT_NEAR(titles.GetDesignationDataWithID(2)->getSecondsLeft(), 5000, 30);
    receive(DesignationNotice::TitleRemoved, typed(2));
    EXPECT_FALSE(titles.IsHasDesignationWithID(2));
}

TEST_F(Titles, TheWornOneNamesTheHeroAndTheNextPlayerHasNone)
{
    grant({2}, -1);
    HeardNotices heard{"UI"};
    receive(DesignationNotice::WearTitle, typed(2));
    EXPECT_THAT(heard.take(), ElementsAre(noticeOf(SceneNotice::HeroTitle)));
    EXPECT_EQ(player().titleName, "Wolf Hunter");

    titles.forgetPlayer();
    EXPECT_EQ(titles.GetPlayerSelDesignationID(), 0);
    EXPECT_FALSE(titles.IsHasDesignationWithID(2));
    // Id 0 stands for wearing no title, so it counts as held even when the player has none.
    EXPECT_TRUE(titles.IsHasDesignationWithID(0));
    // The table's rows do not belong to a player and must outlast the change.
    EXPECT_TRUE(titles.GetDesignationDataWithID(2));
}
}

/*
 * Plays server replies to the World singleton and checks what they leave in the player's record,
 * what the getters then answer and which notices go out. The fixture replaces the clock with a
 * counter moved by hand: the wish tree's remaining time follows pass(), while its ticking notices
 * need step(). World is shut down after each test, so the counts of one test don't reach the next.
 */
#include "common/Multilanguage.h"
#include "engine/base/Clock.h"
#include "engine/files/Files.h"
#include "engine/text/Label.h"
#include "engine/widgets/Menu.h"
#include "game/actors/Player.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/Map.h"
#include "game/world/OwnPlayer.h"
#include "net/MessageIds.h"
#include "net/ReplyRoutes.h"
#include "proto/ConfigProto.pb.h"
#include "tests/Notices.h"
#include "tests/Replies.h"
#include "tests/Stage.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
// Carried over from test to test, so a test may rely on differences but not on the value itself.
int64_t now = 1'000'000'000'000;   // in ticks

struct WorldEventsTest : Stage
{
    WorldEventsTest()
    {
        setClockTicks([] { return now; });
    }
    ~WorldEventsTest() override
    {
        setClockTicks(nullptr);
        World::shutdown();
    }
    // A millisecond is 1000 ticks: pass(2500) adds 2,500,000. The product is an int, so one call
    // has to stay below about 2,147,000 milliseconds.
    void pass(int milliseconds) { now += milliseconds * 1000; }

    World& world = *World::getInstance();
    HeardNotices heard{"UI", "NET", "GAME", "Alchemist"};
};
}

TEST_F(WorldEventsTest, TheWishTreeRestsForSomeSeconds)
{
    reply(MessageId::WishTree, 3, 20, 10);
    EXPECT_TRUE(player().wishTreeLoaded);
    EXPECT_EQ(player().wishTreeStep, 3);
    pass(2500);
    // Of the 10 seconds 7.5 are left, which rounds up to 8; half a second later exactly 7 remain.
    EXPECT_EQ(world.getWishTreeCDsecond(), 8);
    pass(500);
    EXPECT_EQ(world.getWishTreeCDsecond(), 7);
    heard.take();
    step(1.1f);
    EXPECT_THAT(heard.take(), ElementsAre(noticeOf(UiNotice::DailyRewards)));
    // With this the 10 seconds are over. The steps let the countdown find its end, and a further
    // second must then bring no notice.
    pass(7000);
    steps(2);
    step(1.1f);
    EXPECT_EQ(world.getWishTreeCDsecond(), 0);
    heard.take();
    step(1.1f);
    EXPECT_THAT(heard.take(), IsEmpty());

    world._onUpdateWishTreeSecond(100);
    player().playerVip.isVip = 1;
    EXPECT_EQ(world.getWishTreeCDsecond(), 0);
    // The clock goes back, so that just five of the ten seconds have passed; the answer has to
    // stay 0 all the same.
    pass(-5000);
    EXPECT_EQ(world.getWishTreeCDsecond(), 0);
}

TEST_F(WorldEventsTest, WhatADayOffers)
{
    // The first seven characters hold the days from last to first: 1101112 read backwards gives 2,
    // 1, 1, 1, 0, 1, 1. The eighth counts from one, so 3 makes today 2.
    reply(MessageId::SevenDayRewards, std::string("11011123"));
    const SevenDaysFlags& flags = player().sevenDaysFlags;
    EXPECT_TRUE(flags.isOpen);
    EXPECT_EQ(flags.today, 2);
    EXPECT_THAT(flags.days, ElementsAre(2, 1, 1, 1, 0, 1, 1));
    reply(MessageId::SevenDayRewards, std::string("2222222"));
    EXPECT_FALSE(flags.isOpen);
    EXPECT_EQ(flags.today, -1);

    reply(MessageId::Alchemist, 4, 1.5);
    EXPECT_EQ(player().alchemistValue, 1.5);
    // A reply without the second number sets the value back to 1 instead of keeping 1.5.
    reply(MessageId::Alchemist, 5);
    EXPECT_EQ(player().alchemistValue, 1);
    EXPECT_EQ(player().alchemistTimes, 5);
    // The text has a 1 for each lit star, three here. Its notice is DailyRewards in the list
    // below.
    reply(MessageId::StarSummoning, 2, 1, std::string("10110"));
    EXPECT_EQ(player().callStarValues.lit, 3);
    // A 0 brings no notice; the single SpecialActivity notice below belongs to the 1.
    reply(MessageId::SpecialActivity, 0);
    reply(MessageId::SpecialActivity, 1);
    EXPECT_TRUE(world.getRecievedMsgMark());
    EXPECT_THAT(
        heard.take(), ElementsAre(
                          noticeOf(UiNotice::SevenDayRewards), noticeOf(UiNotice::SevenDayRewards),
                          noticeOf(AlchemistNotice::Alchemist), noticeOf(AlchemistNotice::Alchemist),
                          noticeOf(UiNotice::DailyRewards), noticeOf(UiNotice::SpecialActivity, 1)));
}

TEST_F(WorldEventsTest, AUseOfTheAlchemistCountsThoughHisWindowIsClosed)
{
    for (int message : {MessageId::AlchemyOnce, MessageId::AlchemyAtOnce})
    {
        // Set anew for both messages, or the second would find the 4 that the first one left.
        player().alchemistTimes = 5;
        CReadNetData use = packetOf(message, typed(4, 900));
        routeReply(use);
        EXPECT_EQ(player().alchemistTimes, 4) << message;
    }
}

TEST_F(WorldEventsTest, CountsOfFights)
{
    reply(MessageId::WarPoints, 100, 0, 7);
    // Adds to the points, 100 + 25, where WarPoints has set them.
    reply(MessageId::ArenaReward, 0, 25);
    EXPECT_EQ(player().warPoint, 125);
    EXPECT_EQ(player().honour, 7);
    // The numbers arrive in pairs whose halves change places: 1, 2 is kept as 2, 1.
    reply(MessageId::UndergroundCity, 1, 2, 3, 4);
    EXPECT_THAT(player().undercityCounts, ElementsAre(2, 1, 4, 3));
}

TEST_F(WorldEventsTest, TheHighestVipLevelStandsForThoseAbove)
{
    EXPECT_EQ(world.getVipConfigByLevel(1), nullptr);
    proto::config::Config message;
    for (int level : {1, 13})
    {
        auto* vip = message.add_vip();
        vip->set_level(level);
        vip->add_bag()->set_gold(level * 10);
    }
    // Sent twice, since a repeated table must not double the two entries.
    for (int i = 0; i < 2; ++i) reply(MessageId::VipTable, message);
    EXPECT_EQ(player().vipConfig.size(), 2);
    EXPECT_EQ(world.getVipConfigByLevel(20)->bag[0].gold, 130);
}

TEST_F(WorldEventsTest, ADuelEndsTheAutomaticFightAndIsLeftOnce)
{
    RefPtr<Map> map = Map::create(1, Map::Town, 1);
    Player::setFightsAlone(true);
    heard.take();
    // In a town the result of a duel leaves the automatic fight on; the same reply in a TimedDuel
    // map ends it.
    reply(MessageId::PeakResult);
    EXPECT_TRUE(Player::fightsAlone());
    map = Map::create(1, Map::TimedDuel, 1);
    reply(MessageId::PeakResult);
    EXPECT_FALSE(Player::fightsAlone());
    EXPECT_THAT(heard.take(), ElementsAre(noticeOf(BattleNotice::FightsAlone)));

    Node* window = put(scene, Node::create());
    // The callback gets just the window, so the tags 101 and 102 are what leads it to the label
    // and the menu.
    Label* label = put(window, Label::create("", "Arial", 28)).tag(101);
    MenuItem* button = MenuItem::create(Node::create());
    Menu* menu = put(window, Menu::create({button})).tag(102);
    Files::get().setAssetsFolder("assets");
    Multilanguage::getInstance()->loadStrings();
    world._exitPeakCopyMapCallBack(window, 4);
    EXPECT_EQ(label->getText(), "Back in 4 s");
    EXPECT_TRUE(menu->isEnabled());
    world._exitPeakCopyMapButtonCallBack(button);
    EXPECT_FALSE(menu->isEnabled());
    // The countdown may still reach 0 after the button was pressed. Nothing is checked here but
    // that the call returns.
    world._exitPeakCopyMapCallBack(window, 0);
}

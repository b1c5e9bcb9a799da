/*
 * Sends server notices, menu choices, key presses and taps into a running town and checks which
 * windows open, which requests go out and what the player's records hold. Most tests start from a
 * level 60 player in town with the list of sent requests emptied. Waits and steps matter here, as
 * journeys, resting and closing panels take effect only after some time or frames. Two tests at
 * the end need no town and check plain text functions.
 */
#include "engine/base/Clock.h"
#include "engine/input/KeyDispatcher.h"
#include "game/guide/Features.h"
#include "game/tables/RechargeTable.h"
#include "game/world/WorldNotices.h"
#include "net/MessageIds.h"
#include "proto/AddPlayerMessageBoxProto.pb.h"
#include "proto/CopyClearProto.pb.h"
#include "tests/SentRequests.h"
#include "tests/TownStage.h"
#include "ui/Recharge/SaleGiftBag.h"
#include "ui/Shell/MapPanel.h"
#include "ui/Shell/Trusteeship.h"
#include "ui/Shell/notes/GameTip.h"
#include "ui/Shell/notes/UITipIcon.h"
#include "ui/Shell/notes/UpdateNotes.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/Shell/resting/OnHookMediator.h"
#include "ui/Shell/resting/OnHookPanel.h"
#include "ui/widgets/notices/MsgBox.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::Not;

namespace
{
// In seconds. It stands outside the test because the clock's function captures nothing.
time_t now = 1'000'000;

class Hub : public TownStage
{
protected:
    Hub()
    {
        logIn(60);
        enterTown();
        // Entering the game sends requests of its own; taking them here leaves each test with
        // those it causes.
        sent.take();
    }

    SentRequests& sent = SentRequests::get();
};
}

TEST_F(Hub, ALockARoomAndAnOpenPanelRefuseAWindow)
{
    logIn(4);
    enterTown();
    // Level 4 is too low for the map, and nothing opens.
    hub().onIntoMenu(Feature::WorldMap);
    EXPECT_TRUE(inScene<MapPanel>().empty());

    logIn(60);
    enterTown();
    hub().onIntoMenu(Feature::WorldMap);
    player().inRoom = true;
    // The second call must not add a second map, and it is turned down without a message.
    hub().onIntoMenu(Feature::WorldMap);
    EXPECT_EQ(inScene<MapPanel>().size(), 1);
    EXPECT_TRUE(inScene<MsgBox>().empty());
    // Resting is refused with a message box, unlike the map, and the start request must not have
    // been sent.
    hub().onIntoMenu(Feature::OnHook);
    EXPECT_EQ(inScene<MsgBox>().size(), 1);
    EXPECT_THAT(sent.take(), Not(Contains(requestOf(MessageId::OnHookStart))));
}

TEST_F(Hub, TheWorldMapSetsOutForAQuestByItself)
{
    player().pendingNpcId = 5;
    // Given a destination, the panel marks the journey and drops the waiting NPC at once; the
    // request to change the map follows within two seconds.
    put(world().getScene(), MapPanel::create(2020101));
    EXPECT_TRUE(player().pendingAutoTask);
    EXPECT_EQ(player().pendingNpcId, 0);
    wait(2);
    EXPECT_THAT(sent.take(), Contains(requestOf(MessageId::ChangeMap, 2020101)));
}

TEST_F(Hub, ARewardOnTheWayEndsTheJourneyAndALaterOneDoesNot)
{
    // Closed after 0.1 seconds, the journey has not set out and its mark is taken back. After 2
    // seconds it is on its way and the mark stays. The tag lets closeFeaturePanel find the map.
    for (float seconds : {0.1f, 2.0f})
    {
        put(world().getScene(), MapPanel::create(2020101)).tag(SceneTag::FeaturePanel);
        wait(seconds);
        closeFeaturePanel();
        EXPECT_EQ(player().pendingAutoTask, seconds > 1);
    }
}

TEST_F(Hub, TheWorldMapLeadsOutOfAHallAndForgetsWhatIsGivenUp)
{
    constexpr Point FirstTown{440, 160};
    // The player stands in 2010109 and the chosen town is 2010101, so the request must name the
    // town and not the place he is in.
    player().sceneId = 2010109;
    player().pendingNpcId = 5;
    put(world().getScene(), MapPanel::create(0));
    step();
    tap(FirstTown.x, FirstTown.y);
    wait(1);
    EXPECT_THAT(sent.take(), Contains(requestOf(MessageId::ChangeMap, 2010101)));
    EXPECT_EQ(player().pendingNpcId, 0);
}

TEST_F(Hub, ATapEndsAQuestsJourneyAlsoToItsOwnTown)
{
    put(world().getScene(), MapPanel::create(2020101));
    EXPECT_TRUE(player().pendingAutoTask);
    step();
    tap(440, 316);
    EXPECT_FALSE(player().pendingAutoTask);
}

TEST_F(Hub, TheGiftBagsOpenWithTheFirstListThatFindsNoOtherWindow)
{
    // Asks for the shop, which opens only when a list arrives. A list that comes while another
    // panel is open neither opens the bags nor uses up the wish; the next one does, and the one
    // after that opens nothing.
    hub().onSaleGiftShopMenu(nullptr);
    put(world().getScene(), MapPanel::create(0)).tag(SceneTag::FeaturePanel);
    receive(UiNotice::Mall, "");
    EXPECT_TRUE(inScene<SaleGiftBag>().empty());
    closeFeaturePanel();
    for (int lists = 0; lists < 2; ++lists)
    {
        receive(UiNotice::Mall, "");
        EXPECT_EQ(inScene<SaleGiftBag>().size(), lists == 0);
        closeFeaturePanel();
    }
}

TEST_F(Hub, OnlyOneOfTheFirstRechargesBodiesIsTheOffer)
{
    // The occupation picks the rewards: they are found under index 2 further down.
    player().occupation = 2;
    // A body of this shape is no offer and must leave the recharge closed.
    receive(UiNotice::FirstRechargeOffer, typed(12.0, 1, 3), MessageId::FirstRecharge);
    EXPECT_FALSE(player().firstRecharge.isOpen);

    // The title contains the same sign that parts the rewards, so splitting the whole body at it
    // would break the fields. The rewards make two entries.
    const std::string title = "big#Gift", rewards = "7,2#8,1";
    // The leading 0 or 1 says whether the reward is ready; in the first body the 50 after it
    // becomes the number to recharge.
    receive(UiNotice::FirstRechargeOffer, typed(0, 50, title, title, rewards), MessageId::FirstRecharge);
    receive(UiNotice::FirstRechargeOffer, typed(1, title, title, rewards), MessageId::DailyRecharge);
    EXPECT_TRUE(player().firstRecharge.isOpen && !player().firstRecharge.isReady);
    EXPECT_TRUE(player().dailyFirstRecharge.isReady);
    EXPECT_EQ(getRechargeFirstData()->number, 50);
    EXPECT_EQ(getRechargeDailyFirstData()->stuff.rewards[2].size(), 2);
}

TEST_F(Hub, ASecondSweepReplacesTheFirst)
{
    proto::CopyClear::CopyClear sweep;
    sweep.set_copyid(10011);
    sweep.add_copyclearlist()->add_rewarditemlist()->set_number(3);
    // The same sweep comes twice; if the second were added to the first, the list would hold two
    // entries.
    for (int times = 0; times < 2; ++times) receive(UiNotice::OfflineSweep, sweep.SerializeAsString());
    ASSERT_EQ(player().copyClear.copyClearList.size(), 1);
    EXPECT_EQ(player().copyClear.copyClearList[0].rewardItemList.at(0).number, 3);
}

TEST_F(Hub, MessagesAreTakenApartByTheirType)
{
    // What stands before the '#' depends on the type: a name for 3, a player's number for 4. Type
    // 10 keeps its text whole, '#' included, and type 5 uses its number both as target and as
    // content.
    for (const auto& [type, content] : {std::pair(3, "Mai#hello"), {4, "12345#come"}, {10, "a#b"}, {5, "77"}})
    {
        proto::addPlayerMessageBox::PlayerMessageBox message;
        message.set_messagetype(type);
        message.set_content(content);
        receive(UiNotice::PlayerMessageAdded, message.SerializeAsString());
    }
    std::vector<std::string> read;
    for (const PlayerMessageBox& message : world().getUITipIcon()->getGetPlayerMessageBoxList())
        read.push_back(message.playerName + "|" + std::to_string(message.targetId) + "|" + message.content);
    EXPECT_THAT(read, testing::ElementsAre("Mai|0|hello", "|12345|come", "|0|a#b", "|77|77"));
    world().getUITipIcon()->clearPanel();
}

TEST_F(Hub, OnHookAsksOnceAMinuteAndItsLossDoesNotPassToTheNextRole)
{
    setClockTicks([] { return now * int64_t(1'000'000); });
    receive(UiNotice::OnHookLoss, typed(900));
    receive(UiNotice::OnHookStart, typed(0.0, 8));
    OnHook& record = *world().getOnHookMediator()->getOnHook();
    record.time = 58'000;
    // The clock jumps 32 seconds in all, but a jump counts for one second at most: 58,000 + 3
    // times 1,000 gives 61,000. The minute is passed once, so one request for the gain goes out,
    // and the steps without a jump add none.
    for (int jump : {30, 1, 0, 0, 1})   // the first in the background
    {
        now += jump;
        step();
    }
    // Gives the clock back before anything else runs on the false one.
    setClockTicks(nullptr);
    EXPECT_EQ(record.time, 61'000);
    EXPECT_THAT(sent.take(), Contains(requestOf(MessageId::OnHookGain)).Times(1));

    receive(UiNotice::StopOnHook);
    EXPECT_TRUE(inScene<OnHookPanel>().empty());
    EXPECT_EQ(record.lastExp, 900);
    // A role list alone must not clear the loss; it goes only when the hero has really left.
    receive(UiNotice::RoleList);   // which may be a refusal
    EXPECT_EQ(record.lastExp, 900);
    notify(WorldNotice::HeroLeft);
    EXPECT_EQ(record.lastExp, 0);
}

TEST_F(Hub, AnArrowEndsTheRestButNotUnderAQuestion)
{
    const auto begin = [this] { receive(UiNotice::OnHookStart, typed(0.0, 8)); };
    // A key's code presses it and the negative code lets it go.
    const auto press = [](int key) { KeyDispatcher::get().deliver(key); };
    // The arrow is already held when the rest begins, and still ends it at the next step.
    press(AndroidKey::Left);
    begin();
    step();
    EXPECT_TRUE(inScene<OnHookPanel>().empty());
    EXPECT_THAT(sent.take(), Contains(requestOf(MessageId::StopOnHook)));
    press(-AndroidKey::Left);

    begin();
    ShowMsgBox("Buy back?", "", MsgBox::OkCancel);
    press(AndroidKey::Left);
    press(-AndroidKey::Left);
    EXPECT_EQ(inScene<OnHookPanel>().size(), 1);
    // Held while the question is open, the arrow does nothing. It takes effect once the box has
    // closed, which the two frames leave time for.
    press(AndroidKey::Left);
    step();
    EXPECT_EQ(inScene<OnHookPanel>().size(), 1);
    inScene<MsgBox>().front()->close();
    for (int frame = 0; frame < 2; ++frame) step();
    press(-AndroidKey::Left);
    EXPECT_TRUE(inScene<OnHookPanel>().empty());
}

TEST_F(Hub, ANewLookLeavesTheHeroHisRest)
{
    player().playerBaseId = HeroId;
    receive(UiNotice::OnHookStart, typed(0.0, 8));
    // The new look is for the resting hero himself. He must still count as resting, or three idle
    // minutes would send a second start request. After the stop the same three minutes do send
    // one, which shows that the wait is long enough.
    receive(NetNotice::PlayerLook, typed(HeroId, 21204, 0, 0, 0));
    for (int minutes = 0; minutes < 3; ++minutes) step(60);
    EXPECT_THAT(sent.take(), Not(Contains(requestOf(MessageId::OnHookStart))));

    receive(UiNotice::StopOnHook);
    for (int minutes = 0; minutes < 3; ++minutes) step(60);
    EXPECT_THAT(sent.take(), Contains(requestOf(MessageId::OnHookStart)));
}

TEST_F(Hub, SomeDungeonsKeepAutoBattleForVips)
{
    // The chapter dungeon asks for both level 5 and the VIP flag; either alone is refused with a
    // message box. The story and nightmare dungeons allow it without that level.
    const std::tuple<Map::EMapType, PlayerVip, bool> cases[] = {
        {Map::StoryDungeon, {}, true},
        {Map::ChapterDungeon, {.level = 4, .isVip = 1}, false},
        {Map::ChapterDungeon, {.level = 5, .isVip = 0}, false},
        {Map::ChapterDungeon, {.level = 5, .isVip = 1}, true},
        {Map::NightmareDungeon, {.level = 4, .isVip = 1}, true}};
    for (const auto& [type, vip, allowed] : cases)
    {
        enter(type);
        addPlayer(HeroId, {200, 100});
        player().playerVip = vip;
        put(world().getScene(), Trusteeship::create());
        tap(46, 480);
        EXPECT_EQ(Player::fightsAlone(), allowed) << type << " " << vip.level;
        EXPECT_EQ(inScene<MsgBox>().empty(), allowed);
        // The setting is static and would carry over into the next case. Switching it off must
        // also take the AI from the player.
        Player::setFightsAlone(false);
        EXPECT_FALSE(Player::getLocalPlayer()->GetPlayerAIStateManager());
    }
}

TEST(ServerTexts, OnlyEscapesCount)
{
    // Text outside an escape is dropped. An escape ends at the first character that is no hex
    // digit, so "\U41g42" gives only the letter for 41. One without digits, or with a number too
    // large for a character, gives nothing.
    const std::pair<const char*, const char*> cases[] = {
        {R"(\U4f60\U597d)", "你好"},
        {R"(abc\U4e2d xyz)", "中"},
        {R"(\U41g42)", "A"},
        {R"(\Ug1\U123456789\U)", ""}};
    for (const auto& [escaped, text] : cases) EXPECT_EQ(decodeEscapes(escaped), text);
}

TEST(ServerTexts, AVersionCannotLeaveItsPath)
{
    EXPECT_THAT(UpdateNotes::getAddress("1.2-b_3"), testing::EndsWith("/updatenote/1.2-b_3.xml"));
    // The slash is encoded, which leaves the two dots as part of a file name instead of a step up.
    // The é becomes its two UTF-8 bytes.
    EXPECT_THAT(UpdateNotes::getAddress("../a?é"), testing::EndsWith("/updatenote/..%2Fa%3F%C3%A9.xml"));
}

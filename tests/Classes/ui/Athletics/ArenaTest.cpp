/*
 * Plays through the arena and the peak duel on a running town scene. Replies and notices are sent
 * in as the server would send them, and the tests look at the windows that open, the texts they
 * show and the requests that go out. Rank names, grades, prices and log lines are checked
 * directly. Windows, the player and the chat are shared through the scene or singletons, so steps
 * within a test build on each other.
 */
#include "common/Texts.h"
#include "game/tables/StreakTable.h"
#include "game/tables/Tables.h"
#include "proto/GetPlayerArenaProto.pb.h"
#include "proto/GetStreakRankingProto.pb.h"
#include "proto/LogRingProto.pb.h"
#include "proto/RingProto.pb.h"
#include "sample/server/Values.h"
#include "tests/Packets.h"
#include "tests/SentRequests.h"
#include "tests/Shown.h"
#include "tests/TownStage.h"
#include "ui/Activities/hub/ActivityEntry.h"
#include "ui/Athletics/ArenaIds.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/Athletics/AthleticsPanel.h"
#include "ui/Chat/CChatController.h"
#include "ui/Copy/rooms/RoomCopyInvite.h"
#include "ui/Copy/rooms/RoomInvitePanel.h"
#include "ui/Peak/CPeakVs.h"

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
struct ArenaTest : TownStage
{
    static constexpr int Me = 7;

    ArenaTest()
    {
        logIn(60);
        // The records sent below carry the same id, which makes them the player's own.
        player().playerBaseId = Me;
        enterTown();
    }

    static Node* scene() { return world().getScene(); }

    // All but the clock's requests, which come at any time.
    static std::vector<std::string> takeRequests(SentRequests& sent)
    {
        std::vector<std::string> requests = sent.take();
        // Matches by the beginning, so that clock requests are dropped whatever values they carry.
        std::erase_if(requests, [](const std::string& request) {
            return request.starts_with(requestOf(MessageId::ServerClock));
        });
        return requests;
    }

    static void sendRecord(int streak = 0)
    {
        proto::getPlayerArena::GetPlayerArena message;
        message.mutable_playerarena()->set_playerbaseid(Me);
        message.mutable_playerarena()->set_streaknum(streak);
        // 3725 seconds are 62 minutes and 5 seconds, which is what the clock shows at first.
        message.mutable_playerarena()->set_streaktime(3725);
        message.mutable_playerarena()->set_coingranttime(1);
        answer(MessageId::Arena, UiNotice::Arena, message.SerializeAsString());
    }
};

TEST_F(ArenaTest, OnlyEveryThirdStreakIsRewardedAndOnlyWithWholePairs)
{
    writeTable("VictoryArena", R"(<lianshengs><liansheng id="6" reward="1001,5#1002"/>
        <liansheng id="5" reward="1003,1"/><liansheng reward="1004,1" id="9"/><liansheng id="3"/></lianshengs>)");
    // Starts with one blank element, which must be gone after parsing, since the first row read is
    // number 6.
    std::vector<LianShengData> streaks(1);
    parseLianShengData(streaks);
    ASSERT_EQ(streaks.size(), 2u);
    EXPECT_EQ(streaks[0].id, 6);
    // In 1001,5#1002 the second part has no count, so a single reward is left.
    ASSERT_EQ(streaks[0].rewards.size(), 1u);
    EXPECT_EQ(streaks[0].rewards[0].count, 5);
    EXPECT_THAT(streaks[1].rewards, IsEmpty());
}

TEST_F(ArenaTest, RanksGradesAndClassesHaveTheirLimits)
{
    // Ranks 1 to 15 have names, and anything outside falls back to None.
    for (const auto& [rank, name] : {std::pair{0, "None"}, {1, "Soldier"}, {15, "Legend"}, {16, "None"}})
        EXPECT_EQ(getMilitaryRank(rank), name);
    // A grade begins exactly at its limit: 599 is still grade 0 and 600 is grade 1.
    for (const auto& [exploit, grade] : {std::pair{599, 0}, {600, 1}, {47999, 6}, {48000, 7}})
        EXPECT_EQ(getExploitType(exploit), grade);
    // A role outside the known range, as 0 and 4 are here, is read as 1.
    for (const auto& [sent, kept] : {std::pair{0, 1}, {3, 3}, {4, 1}})
    {
        proto::getStreakRanking::StreakRanking message;
        message.set_userrole(sent);
        StreakRanking row;
        row.parser(message);
        EXPECT_EQ(row.userRole, kept);
    }
}

// The card has to look at both kinds of coins: war points alone don't make it glow, but with
// honour added they do.
TEST_F(ArenaTest, TheHubsCardGlowsWithAllBattleCoins)
{
    player().warPoint = 3;
    EXPECT_FALSE(getActivityItemInstance(Feature::Arena)->glowsIf());
    player().honour = 3;
    EXPECT_TRUE(getActivityItemInstance(Feature::Arena)->glowsIf());
}

TEST_F(ArenaTest, ARewardedStreaksTimeStandsStill)
{
    placeWindow(AthleticsPanel::create(false), AthleticsPanel::Where);
    // After 2.3 seconds a streak of 3 still shows 62:05, while one of 4 has lost two whole seconds
    // and shows 62:03.
    for (const auto& [streak, seconds] : {std::pair{3, "05"}, {4, "03"}})
    {
        sendRecord(streak);
        wait(2.3f);
        const std::vector<std::string> texts = shownTexts(inScene<AthleticsPanel>().at(0));
        const std::vector<std::string> clocks{"00", "00", "62", seconds};
        // The four texts have to follow one another, because 00 or 05 alone could come from
        // elsewhere in the panel.
        EXPECT_FALSE(std::ranges::search(texts, clocks).empty()) << testing::PrintToString(texts);
    }
}

// Both menu entries are used before any answer comes, and a single request may go out for them.
// Once the wait times out, the panel has to close by itself.
TEST_F(ArenaTest, WithoutItsRecordThePanelGoesAndSaysNothing)
{
    SentRequests& sent = SentRequests::get();
    hub().onArenaMenu(nullptr);
    hub().onManyPeopleArenaMenu(nullptr);
    LoadingManager::Instance()->OnMsg(MessageId::Arena, LoadingManager::TimedOut);
    EXPECT_THAT(inScene<AthleticsPanel>(), IsEmpty());
    EXPECT_THAT(takeRequests(sent), ElementsAre(requestOf(MessageId::Arena)));
}

TEST_F(ArenaTest, AnInvitationLeadsIntoARoomOverTheHomePageWhoseTabsItCovers)
{
    SentRequests& sent = SentRequests::get();
    RoomInvitePanel* invitation = RoomInvitePanel::create(RoomCopyInvite::Arena);
    invitation->setInvateAddCopyRoom({"Thanh", "", 21});
    openInScene(invitation);
    tapOn(text(Text::Ok));
    // Accepting asks for the player's record as well as for the room, since the room opens over
    // the arena's panel.
    EXPECT_THAT(
        takeRequests(sent),
        ElementsAre(requestOf(MessageId::Arena), requestOf(MessageId::EnterArenaRoom, 21, 1)));

    // Both answers are needed: the record fills the home page, and the second one opens room 21
    // over it.
    sendRecord();
    answer(MessageId::EnterArenaRoom, UiNotice::ArenaRoomEntered, typed(21, 9, 1, 600));
    step();
    EXPECT_TRUE(player().inRoom);
    EXPECT_FALSE(findLabel(scene(), "Single match"));
    // The tabs are still there below the room, so a tap that got through would send a request.
    for (const char* covered : {"Hero trial", "Ranking"}) tapOn(covered);
    EXPECT_THAT(takeRequests(sent), IsEmpty());

    // Battle coins that come in the room count for the next fight.
    player().honour = 3;
    notify(UiNotice::ArenaPoints);
    answer(MessageId::ArenaMatched, UiNotice::ArenaMatched);
    tapOn(text(ArenaText::AllOut));   // too early to be meant
    EXPECT_THAT(takeRequests(sent), IsEmpty());
    wait(0.5f);
    // The same button as before, but half a second after the match it counts.
    tapOn(text(ArenaText::AllOut));
    EXPECT_THAT(takeRequests(sent), ElementsAre(requestOf(MessageId::ChooseArenaStake, 3, 0)));

    // It is the player's own id that leaves, so the room closes and the home page can be seen
    // again.
    answer(MessageId::ArenaMemberLeft, UiNotice::ArenaMemberLeft, typed(Me, 9));
    step();
    EXPECT_FALSE(player().inRoom);
    EXPECT_TRUE(findLabel(scene(), "Single match"));
}

TEST_F(ArenaTest, TheNextTabIsKnownToTheTutorial)
{
    // Pointers to the two menu handlers let both trials run through the same steps.
    for (const auto openTrial : {&UIMediator::onTrialChampionMenu, &UIMediator::onCruelTrialMenu})
    {
        (hub().*openTrial)(nullptr);
        // Answers the requests of both trials, whichever was sent, so that no loading screen takes
        // the taps.
        for (int request : {MessageId::CruelTrialChampion, MessageId::CruelTrial})
            LoadingManager::Instance()->OnMsg(request, 0);
        wait(0.8f);   // the last tap was there, too
        tapOn("Home");
        sendRecord();
        EXPECT_FALSE(isWindowOpen(SceneTag::FeaturePanel));
        EXPECT_TRUE(tutorial().GetUIElement(GuideWindow::Arena, ArenaElement::Match));
        // The second round has to start without the window of the first.
        scene()->removeChildByTag(SceneTag::ArenaRoom);
    }
}

// The chat is a single node that a window may take over as its child. If it were destroyed or left
// behind together with the window, the scene would have no chat any more.
TEST_F(ArenaTest, TheDuelNeverTakesTheChatAlong)
{
    const Node* chat = CChatController::getInstance();
    // Stands in for another window that is already open; in this case the chat has to stay with
    // the scene.
    put(scene(), Node::create()).tag(SceneTag::FeaturePanel);
    CPeakVs::OpenPeakUI();
    step();
    EXPECT_EQ(chat->getParent(), scene());

    scene()->removeChildByTag(SceneTag::FeaturePanel);
    CPeakVs::OpenPeakUI();
    // Now nothing is in the way, so the duel's window takes the chat over.
    EXPECT_NE(chat->getParent(), scene());
    scene()->removeChildByTag(SceneTag::FeaturePanel);
    // The chat comes back a little after the window is gone, not in the same moment.
    wait(0.2f);
    EXPECT_EQ(chat->getParent(), scene());
}

TEST_F(ArenaTest, EachRefreshNoticeDrawsItsOwnDisplayOnce)
{
    CPeakVs::OpenPeakUI();
    proto::ring::Ring state;
    state.set_time(90);
    // Six places are sent but five are shown, which the checks for No.5 and No.6 confirm.
    for (int place = 1; place <= 6; ++place) state.add_ringlist()->set_range(place);
    answer(MessageId::PeakDuel, PeakVsNotice::PeakDuel, state.SerializeAsString());
    Node* window = inScene<CPeakVs>().at(0);
    EXPECT_THAT(shownTexts(window), Contains("00:00"));
    EXPECT_TRUE(findLabel(window, "No.5 "));
    EXPECT_FALSE(findLabel(window, "No.6 "));

    player().level = 61;
    player().peakVsData.range = 33;
    // The rank has changed, too, but a notice about the level must not redraw it.
    notify(PeakRefresh::Level);
    EXPECT_TRUE(findLabel(window, "Lv.61 "));
    EXPECT_FALSE(findLabel(window, "33 "));
    // Counts the texts before all the notices are sent. A display that was drawn again without
    // removing its old labels would raise the number.
    const std::size_t texts = shownTexts(window).size();
    for (int notice = PeakRefresh::All; notice <= PeakRefresh::RestAndLog; ++notice)
        notify(PeakRefresh::Id(notice));
    EXPECT_TRUE(findLabel(window, "33 "));
    EXPECT_EQ(shownTexts(window).size(), texts);
}

TEST_F(ArenaTest, ADuelWithoutARewardShowsNothing)
{
    const int before = scene()->getChildrenCount();
    // The reward text is just 7, without a count, so there is nothing to show and no node may be
    // added to the scene.
    CReadNetData result = packetOf(MessageId::PeakResult, typed(1, std::string("7")));
    CPeakVs::CreatRewardNode(result);
    EXPECT_EQ(scene()->getChildrenCount(), before);
}

TEST_F(ArenaTest, TheDuelsTexts)
{
    // The flag picks the kind of sentence, the type tells who won, and the rank whether the place
    // stays, rises or falls, with 0, 1 and 2. Flag 3 ignores the rank, and for the unknown flag 4
    // just the part about the place remains.
    const std::tuple<int, int, int, const char*> duels[] = {
        {1, 2, 1, "You challenged |Bao|, and you |lost|. You rise to No.9.|"},
        {2, 1, 0, "Anh| challenged you|, and you |won|. Your place stays.|"},
        {3, 1, 5, "Anh| has won the top duel: |Bao, Anh|"},
        {4, 1, 2, ". You fall to No.9.|"}};
    for (const auto& [flag, type, rank, expected] : duels)
    {
        proto::LogRing::LogRingInfo duel;
        duel.set_nickname("Anh");
        duel.set_rivalname("Bao");
        duel.set_flag(flag);
        duel.set_type(type);
        duel.set_rank(rank);
        duel.set_range(9);
        std::string line;
        // The bars mark where one coloured piece ends, so the test also fixes which words get a
        // colour of their own.
        for (const ColorText& piece : peakLogLine(duel)) line += piece.text + "|";
        EXPECT_EQ(line, expected);
    }

    // The item names come from the tables, so these must be parsed before the reward texts are
    // made.
    parseTables();
    EXPECT_EQ(peakRewardText({{2990001, 2}, {2990003, 5}}), "2 Silver, 5 Gold ");
    // No item has the id 1, so it is left out, but the comma after the one before it stays.
    EXPECT_EQ(peakRewardText({{2990001, 2}, {1, 5}}), "2 Silver, ");
    for (const auto& [day, time] :
         {std::pair{0, "21:00 "}, {3, "21:00 in three days"}, {7, "21:00 in 7 days"}})
        EXPECT_EQ(peakRewardTime(day), time);
    // Two gold are asked for every minute begun, and at least for one: 60 seconds cost 2, 61 cost
    // 4, and a time that has already run out still costs 2.
    for (const auto& [seconds, gold] : {std::pair{-70, 2}, {0, 2}, {60, 2}, {61, 4}})
        EXPECT_EQ(peakRestPrice(seconds), gold);
}
}

/*
 * Tests the dungeon screens and the rules behind them with server replies that are played in. The
 * fixture connects, puts in a clock that moves only by passSeconds(), parses the tables and logs
 * the hero in to a story dungeon. A test then opens a screen, hands it a reply as a protobuf body
 * or as typed fields, and checks what the screen holds and which requests went out. Since take()
 * empties the list of requests, a check sees just those sent after the take() before it. The
 * DungeonRules tests need no stage and call the calculations and parsers directly.
 */
#include "common/Texts.h"
#include "engine/base/Clock.h"
#include "game/scene/SceneNotices.h"
#include "game/tables/DungeonTables.h"
#include "game/tables/Table.h"
#include "game/tables/Tables.h"
#include "net/MessageIds.h"
#include "proto/CopyClearProto.pb.h"
#include "proto/CopyResultProto.pb.h"
#include "proto/DailyCopyProto.pb.h"
#include "proto/GetArmyMemberProto.pb.h"
#include "proto/PlayerCopyProto.pb.h"
#include "tests/Packets.h"
#include "tests/SentRequests.h"
#include "tests/Shown.h"
#include "tests/TownStage.h"
#include "ui/Army/ArmyRecords.h"
#include "ui/Copy/CopyDoors.h"
#include "ui/Copy/CopyResurrection.h"
#include "ui/Copy/CopyTexts.h"
#include "ui/Copy/GameCopy.h"
#include "ui/Copy/activities/CopyActivitiesPanel.h"
#include "ui/Copy/activities/FamHelper.h"
#include "ui/Copy/maps/CopyShowTip.h"
#include "ui/Copy/results/CopyResult.h"
#include "ui/Copy/sweeps/ChapterSweep.h"
#include "ui/Copy/sweeps/CopySweep.h"
#include "ui/Copy/sweeps/SweepRules.h"
#include "ui/Copy/sweeps/SweepTexts.h"
#include "ui/widgets/notices/LoadingManager.h"

#include <gmock/gmock.h>
#include <libxml/parser.h>

using testing::Contains;
using testing::ElementsAre;
using testing::Not;

namespace
{
constexpr int OldMill = 10011, Potion = 2010101;

class Dungeons : public TownStage
{
protected:
    Dungeons()
    {
        SentRequests::get();   // connects, which takes a second
        // Ticks are millionths of a second. From here on this time stands still until
        // passSeconds() moves it, so the connection above has to be made first.
        setClockTicks([] { return s_seconds * int64_t(1'000'000); });
        parseTables();
        logIn(20);
        player().playerBaseId = HeroId;
        enter(Map::StoryDungeon);
    }
    // The clock is set for the whole process, so it mustn't outlast the fixture.
    ~Dungeons() override { setClockTicks(nullptr); }

    CopyResult* showResult(const proto::CopyResult::CopyResult& result)
    {
        CReadNetData packet = packetOf(0, result.SerializeAsString());
        CopyResult* screen = CopyResult::create();
        screen->copyResult(packet);
        world().getScene()->addChild(screen);
        return screen;
    }

    void passSeconds(int seconds)
    {
        s_seconds += seconds;
        step();
    }

    // Static, because the clock's lambda captures nothing. It runs on from one test to the next
    // and is never set back.
    static inline time_t s_seconds = 1'000'000;
};
}

TEST_F(Dungeons, TheProgressKeepsTheFirstRecordOfADungeonAndTheAreaOfTheLast)
{
    GameCopy progress;
    // Before a message has come there are defaults: no known score, both rewards still open, and
    // the map the hero is on.
    EXPECT_EQ(progress.getPlayerCopyInfoScore(OldMill), CopyScore::Unknown);
    EXPECT_TRUE(progress.getExtraReward(OldMill));
    EXPECT_TRUE(progress.getAreaReward());
    EXPECT_EQ(progress.getCopyInfoMapMapId(), Map::getRunningInstance()->GetMapID());

    proto::PlayerCopy::PlayerCopy message;
    // OldMill comes twice and keeps its first score, 2 and not 5. The map is taken from 10111, the
    // last in the list.
    for (const auto& [id, score] : {std::pair(OldMill, 2), {OldMill, 5}, {10111, 0}})
    {
        auto& record = *message.add_playercopylist();
        record.set_copyid(id);
        record.set_score(score);
    }
    receive(UiNotice::DungeonProgress, message.SerializeAsString());
    EXPECT_EQ(progress.getPlayerCopyInfoScore(OldMill), 2);
    EXPECT_FALSE(progress.getExtraReward(OldMill));
    EXPECT_FALSE(progress.getAreaReward());
    EXPECT_EQ(progress.getCopyInfoMapMapId(), 2020101);
}

TEST_F(Dungeons, ABonusCountsUpInItsStepsAndANegativeOneIsDoneAtOnce)
{
    // The counts fit an increment of bonus / steps in whole numbers, but of at least 10. 205 / 20
    // gives 10, so the 21st call adds the last 5; 150 / 20 would be 7, is raised to 10 and takes
    // 15 calls; 2500 / 100 gives 25 and takes 100.
    for (const auto& [bonus, steps, frames] :
         {std::tuple(150, 20, 15),
          {400, 20, 20},
          {205, 20, 21},
          {999, 100, 100},
          {2500, 100, 100},
          {0, 20, 1},
          {-5, 20, 1}})
    {
        CopyResultData result;
        result.hitAdd = bonus;
        ScoreBoard* board = ScoreBoard::create(result, {"Copy/copyResultBg.png", 0, 0, 0, steps});
        // Starts at 1 to include the call that returns true and so ends the loop. The limit of
        // 1000 keeps a board that is never done from hanging the test.
        int counted = 1;
        while (!board->count() && counted < 1000) ++counted;
        EXPECT_EQ(counted, frames) << bonus;
    }
}

TEST_F(Dungeons, AResultIsBuiltOnceAndShowsWhatWasPaidForWithoutARewardOfHisOwn)
{
    proto::CopyResult::CopyResult result;
    for (int i = 0; i < 12; ++i) result.add_copyresultinfo()->set_itemid(Potion);
    CopyResult* screen = showResult(result);
    const int children = screen->getChildrenCount();
    // The screen has its children already, so this notice mustn't build them a second time.
    notify(SceneNotice::ResultMayShow);
    EXPECT_EQ(screen->getChildrenCount(), children);

    for (int frame = 0; frame < 30; ++frame) step();
    receive(UiNotice::TakeAllResults);
    passSeconds(2);
    for (int slot = 0; slot < CopyResult::Boxes; ++slot)
        EXPECT_EQ(screen->getCopyResultData().copyResultInfo[slot].isSelf, CopyResultInfo::Revealed);
}

TEST_F(Dungeons, OnlyInATownAResultThatCameLateJustCloses)
{
    SentRequests& sent = SentRequests::get();
    for (auto [type, leaves] : {std::pair{Map::Town, false}, {Map::SiegeHall, true}, {Map::Siege, true}})
    {
        enter(type);
        // Drops what entering the map sent, so that the comparison sees only what leaving sends.
        sent.take();
        leaveResult();
        EXPECT_EQ(sent.take() == std::vector{requestOf(MessageId::LeaveDungeon)}, leaves) << type;
        // Reports the scene's message as arrived, so that the next round doesn't start with a wait
        // left over from this one.
        LoadingManager::Instance()->OnMsg(MessageId::InitScene, 0);
    }
}

TEST_F(Dungeons, OnlyTheHerosOwnRevivalEndsTheOffer)
{
    openInScene(CopyResurrection::create(100112));
    // The offer closes only if the hero's id and a 1 in the second field come together. Another
    // player's revival lacks the first, and the reply with a 0 lacks the second.
    receive(UiNotice::Revive, typed(HeroId + 1, 1, 0));
    receive(UiNotice::Revive, typed(int(HeroId), 0, 0));
    EXPECT_EQ(inScene<CopyResurrection>().size(), 1u);
    receive(UiNotice::Revive, typed(int(HeroId), 1, 0));
    EXPECT_EQ(inScene<CopyResurrection>().size(), 0u);
}

TEST_F(Dungeons, TheEndOfASweepNeverStartsAnother)
{
    SentRequests& server = SentRequests::get();
    openInScene(CopySweep::create(OldMill));
    receive(UiNotice::SweepDungeon);
    for (int second = 0; second <= 60; ++second) passSeconds(1);
    // ElementsAre wants exactly these two in this order, so a request to begin another sweep
    // within the 61 seconds would fail here too.
    EXPECT_THAT(
        server.take(), ElementsAre(requestOf(MessageId::SweepResult), requestOf(MessageId::StopSweep)));

    receive(UiNotice::FinishSweep);
    step();
    // The list was emptied above, so anything in it now would be an answer to the finish notice.
    EXPECT_THAT(server.take(), ElementsAre());
}

TEST_F(Dungeons, ASweepOfAChapterGoesOnBehindWhatIsCleared)
{
    constexpr int Third = 70003;
    player().level = 60;
    player().playerVip = {.level = 6, .isVip = 1};   // a second for each
    SentRequests& server = SentRequests::get();
    proto::CopyClear::CopyClear round;
    // A single entry with nothing set is enough for the dungeon to count as cleared.
    round.add_copyclearlist();
    const auto passSecond = [this] {
        // This second passes in frame time alone, as twenty steps of a twentieth; the fixture's
        // clock stays where it is.
        for (int frame = 0; frame < 20; ++frame) step(1 / 20.0f);
    };
    ChapterSweep* window = ChapterSweep::create(1, 2);
    openInScene(window);
    step();
    // A dungeon whose result never came is asked for again after a stop. The requests therefore
    // name 70003, then 70003 once more, and 70004 only when the result has arrived.
    for (const auto& [next, isCleared] : {std::pair{Third, false}, {Third, true}, {Third + 1, false}})
    {
        tapOn(findLabel(window, text(SweepText::Start)));
        answer(MessageId::SweepChapter, UiNotice::SweepChapter);
        // Takes away the request that started the sweep, which leaves the list to what the next
        // second brings.
        server.take();
        passSecond();
        EXPECT_THAT(server.take(), Contains(requestOf(MessageId::ChapterSweepResult, next)));
        if (isCleared) receive(UiNotice::ChapterSweepResult, round.SerializeAsString());
        tapOn(findLabel(window, text(SweepText::StopChapter)));
        answer(MessageId::StopSweep, UiNotice::StopSweep);
        passSecond();   // a quick second tap wouldn't count
    }
}

TEST_F(Dungeons, ARefusedEntryLeavesNoStoryForAnotherDungeon)
{
    constexpr int WolfHollow = 10021;
    World::getGameCopyMap().find(OldMill)->startStory = 1;
    CopyShowTip* tip = CopyShowTip::create(OldMill, CopyScore::Unknown);
    openInScene(tip);
    steps(20);
    tapOn(findLabel(tip, text(CopyText::Enter)));
    // A 1 refuses the entry and the 0 below grants it. The tap has already noted OldMill's story;
    // if the refusal didn't drop it, WolfHollow would begin with it.
    LoadingManager::Instance()->OnMsg(MessageId::EnterDungeon, 1);
    for (const int entered : {WolfHollow, OldMill})
    {
        enterDungeon(entered);   // as the page of the nightmares does
        LoadingManager::Instance()->OnMsg(MessageId::EnterDungeon, 0);
        EXPECT_EQ(GameMediator::getInstance()->LoadStartStory(), entered == OldMill);
    }
}

TEST_F(Dungeons, BoughtEntriesOfAnActivityShowWithTheNextPurchase)
{
    CopyActivitiesPanel* panel =
        put(world().getScene(), CopyActivitiesPanel::create(CopyActivitiesPanel::Star));
    proto::DailyCopy::DailyCopy list;
    list.set_leave_count(17);
    receive(UiNotice::ActivityDungeons, list.SerializeAsString());
    SentRequests& server = SentRequests::get();

    receive(UiNotice::BuyActivityEntry, typed(1, 0, 50, 2, 0));
    EXPECT_THAT(shownTexts(panel), Not(Contains("19")));
    // With a 1 in the second field the purchase went through, and 17 entries left plus 2 bought
    // make 19. The reply before it had a 0 there and added nothing.
    receive(UiNotice::BuyActivityEntry, typed(1, 1, 50, 2, 0));
    EXPECT_THAT(shownTexts(panel), Contains("19"));
    EXPECT_THAT(server.take(), ElementsAre(requestOf(MessageId::BuyActivityEntry, 1, 0)));
}

TEST(DungeonRules, TheVipsShareAndThePriceOfFinishing)
{
    // The amount includes the VIP's extra: 1500 at a rate of 1.5 is 1000 without it, which leaves
    // 500. As a float 1.2 is slightly too large, so 1200 / 1.2f falls just short of 1000, is cut
    // to 999 and leaves 201. A rate of 0 gives no share and mustn't become a divisor.
    EXPECT_EQ(vipShareOf(1500, 1.5f), 500);
    EXPECT_EQ(vipShareOf(1200, 1.2f), 201);
    EXPECT_EQ(vipShareOf(1200, 0), 0);
    // Each minute begun costs 2: 61 and 120 seconds both count as two minutes and cost 4, while
    // 121 count as three and cost 6. At zero or below nothing is due.
    for (const auto& [seconds, price] : {std::pair(-1, 0), {0, 0}, {61, 4}, {120, 4}, {121, 6}})
        EXPECT_EQ(priceToFinishSweep(seconds), price) << seconds;
}

TEST(DungeonRules, AnEntryToTheRealmWithoutAPriceCostsTheHighest)
{
    // Number 2 stands here twice, and 40 holds rather than 10. Number 3 has no row and so costs
    // the highest price, 40, whereas number 4 has a row without a price and costs 0.
    const std::string table =
        "<mijings><buys><buy mun='2' price='10'/><buy mun='1' price='20'/><buy mun='2' price='40'/>"
        "<buy mun='4'/></buys><jianglis><jiangli mun='5' getitem='7'/></jianglis></mijings>";
    xmlDoc* document = xmlParseMemory(table.data(), int(table.size()));
    FamHelper realm;
    EXPECT_EQ(realm.getFamConsumeGold(1), 0);
    realm.parse(xmlDocGetRootElement(document));
    // The document goes before the prices are read, so parse() has to copy what it needs and keep
    // no pointers into the tree.
    xmlFreeDoc(document);

    for (const auto& [number, price] : {std::pair(1, 20), {2, 40}, {3, 40}, {4, 0}})
        EXPECT_EQ(realm.getFamConsumeGold(number), price) << number;
    EXPECT_THAT(realm.getRewardItems(), ElementsAre(std::pair(5, 7)));
}

TEST(DungeonRules, MembersWhoAreOnlineComeFirstTheLastAtTheTop)
{
    proto::getArmyMember::GetArmyMember message;
    // The members get the ids 1 to 4 in this order. Less than a full second away counts as online,
    // which holds for 2 and 4. Each of them goes to the very front, so 4 ends up before 2, while 1
    // and 3 follow in the order of the message.
    for (const int milliseconds : {5000, 0, 1000, 999})
    {
        auto& member = *message.add_armymember();
        member.set_playerbaseid(message.armymember_size());
        member.set_offlinetime(milliseconds);
    }
    GetArmyMember army;
    parserGetArmyMember(army, message, true);
    std::vector<int> ids;
    for (const ArmyMemberData& member : army.members) ids.push_back(member.playerbaseid);
    EXPECT_THAT(ids, ElementsAre(4, 2, 1, 3));
    EXPECT_EQ(army.onlineCount, 2);
}

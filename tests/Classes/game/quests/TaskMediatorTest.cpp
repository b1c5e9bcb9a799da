/*
 * Plays the server towards the quest code and checks what the player then sees in the quest
 * window, the tracker in the bar and the panel of daily tasks. Messages are serialised and handed
 * to receive under their notice, so they take the way through parsing, store and widgets. Most
 * tests first send a list, then open a window, send a change and look for labels by their text.
 * The last two read goals and opening times without any message.
 */
#include "game/quests/TaskMediator.h"

#include "common/Texts.h"
#include "engine/render/TextureCache.h"
#include "game/quests/QuestGoals.h"
#include "game/quests/QuestNotices.h"
#include "game/scene/SceneNotices.h"
#include "game/tables/Tables.h"
#include "proto/AddPlayerTaskProto.pb.h"
#include "proto/GetPlayerTaskProto.pb.h"
#include "sample/server/Values.h"
#include "tests/Assets.h"
#include "tests/Packets.h"
#include "tests/Shown.h"
#include "tests/TownStage.h"
#include "ui/Assistant/AssistantXml.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Task/DailyTaskPanel.h"
#include "ui/Task/TaskTarget.h"
#include "ui/Task/TaskTexts.h"
#include "ui/Task/TaskView.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Colors.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::Not;

namespace
{
struct QuestsTest : TownStage
{
    // Texts and tables are loaded before the login and the town that use them. The quest store is
    // reached through the world and not owned by the fixture, so it is emptied: a quest left in it
    // would keep its old status, as a list does not update known ones.
    QuestsTest()
    {
        Multilanguage::getInstance()->loadStrings();
        parseTables();
        logIn(60);
        *quests().getTask() = {};
        enterTown();
    }

    static TaskMediator& quests() { return *world().getTaskMed(); }

    // Branch quests Q1, Q2, ... of these levels, each with five rats to slay.
    static void list(int status, const std::vector<int>& levels, UiNotice::Reply notice = UiNotice::QuestList)
    {
        proto::getPlayerTask::GetPlayerTask list;
        // Ids follow the position and start at 1 in each call, so a second call speaks of the same
        // quests again.
        for (int id = 0; int level : levels)
        {
            auto& quest = *list.add_playertasklist();
            quest.set_playertaskid(++id);
            quest.set_status(status);
            quest.set_lowestlevel(level);
            quest.mutable_basetask()->set_type(int(ETaskType::Branch));
            quest.mutable_basetask()->set_recvnpcid(1);
            quest.mutable_basetask()->set_name(formatText("Q%d", id));
            quest.mutable_basetask()->set_description(formatText("Story %d", id));
            auto& counter = *quest.add_playertaskcounterlist();
            // Progress messages name this counter: typed(1, 7, 3) means quest 1, counter 7, three
            // done.
            counter.set_playertaskcounterid(7);
            counter.set_totoalnumber(5);
        }
        receive(notice, list.SerializeAsString());
    }

    Node* openWindow(Node* window)
    {
        openInScene(window, SceneTag::FeaturePanel);
        // One frame passes, so that the window is laid out before labels are searched or tapped.
        step();
        return window;
    }
};
}

TEST_F(QuestsTest, AListNeverUpdatesAQuestAndProgressStaysInItsRange)
{
    list(TaskStatus::Running, {1});
    list(TaskStatus::Ready, {1});
    // The reference points into the store, so the progress received below shows up in it without
    // another lookup.
    const PlayerTask& quest = *quests().getTask()->getData(1);
    EXPECT_EQ(quest.status, TaskStatus::Running);

    // Progress is held between 0 and the 5 that are wanted: -5 is kept as 0 and 9 as 5.
    for (const auto& [told, kept] : {std::pair{3, 3}, {-5, 0}, {9, 5}})
    {
        receive(UiNotice::QuestProgress, typed(1, 7, told));
        EXPECT_EQ(quest.playerTaskCounterList[0].counterNumber, kept);
    }
}

TEST_F(QuestsTest, TheWindowHighlightsTheQuestThatItShows)
{
    // Q2 stands second in the message but has the lowest level, which makes it the quest that is
    // shown first.
    list(TaskStatus::Running, {9, 2, 9});
    Node* window = openWindow(TaskView::create());
    EXPECT_THAT(shownTexts(window), Contains("Story 2"));
    EXPECT_EQ(findLabel(window, "Q2")->getColor(), Marigold);
    EXPECT_NE(findLabel(window, "Q1")->getColor(), Marigold);
}

TEST_F(QuestsTest, WhatTheServerRemovesLeavesTheListAndTheTrackerAtOnce)
{
    const std::string goal = "\n(0/5)";
    list(TaskStatus::Running, {1, 2, 3});
    Node* window = openWindow(TaskView::create());
    EXPECT_THAT(shownTexts(&bar()), Contains(goal));
    // The first number tells how many ids follow. Q1 is the quest on show, so its story has to go
    // too, and no other story takes its place until a row is tapped.
    receive(UiNotice::QuestsRemoved, typed(1, 1));
    EXPECT_FALSE(findLabel(window, "Q1"));
    EXPECT_THAT(shownTexts(window), Not(Contains(testing::StartsWith("Story "))));
    tapOn(findLabel(window, "Q2"));
    EXPECT_THAT(shownTexts(window), Contains("Story 2"));

    // This one has no counter, so it adds a row to the window but no line with (0/5) to the
    // tracker.
    proto::addPlayerTask::AddPlayerTask successor;
    successor.mutable_playertask()->set_playertaskid(4);
    successor.mutable_playertask()->set_status(TaskStatus::Running);
    successor.mutable_playertask()->mutable_basetask()->set_type(int(ETaskType::Branch));
    successor.mutable_playertask()->mutable_basetask()->set_name("Q4");
    receive(UiNotice::QuestTaken, successor.SerializeAsString());
    EXPECT_TRUE(findLabel(window, "Q4"));

    // With the three counted quests gone, a goal still in the tracker could only be a stale one.
    receive(UiNotice::QuestsRemoved, typed(3, 2, 3, 4));
    EXPECT_THAT(shownTexts(&bar()), Not(Contains(goal)));
}

TEST_F(QuestsTest, ARowFollowsItsQuestsStatus)
{
    list(TaskStatus::Running, {1, 2});
    Node* window = openWindow(TaskView::create());
    EXPECT_FALSE(findLabel(window, text(TaskText::IsComplete)));
    receive(UiNotice::QuestStatus, typed(2, int(TaskStatus::Ready)));
    EXPECT_TRUE(findLabel(window, text(TaskText::IsComplete)));
    // Q1 still runs, so both words have to be there: the status of one row must not spread to the
    // other.
    EXPECT_TRUE(findLabel(window, text(TaskText::IsRunning)));
    // The row on show keeps its highlight, while the finished one turns green.
    EXPECT_EQ(findLabel(window, "Q1")->getColor(), Marigold);
    EXPECT_EQ(findLabel(window, "Q2")->getColor(), Green);
}

TEST_F(QuestsTest, AHeadingCoversNoRowHoweverHighThatIs)
{
    const std::string picture = Files::get().getWritablePath() + "taskItemTabUp.png";
    // The picture must be on disk before the window is created. The stream is a temporary, so it
    // is closed and written out at the end of this statement.
    std::ofstream(picture) << Assets::png(424, 110, White);
    list(TaskStatus::Running, {1, 2});
    Node* window = openWindow(TaskView::create());
    const auto heightOf = [&](const std::string& text) { return middleOf(findLabel(window, text)).y; };
    const float headingHeight = pictureSize("taskItemBox.png").height;
    // Middles are compared, so two neighbours touch without overlap when they are half of both
    // heights apart. Between two rows of 110 that is again 110.
    EXPECT_EQ(heightOf(text(TaskText::BranchQuests)) - heightOf("Q1"), (headingHeight + 110) / 2);
    EXPECT_EQ(heightOf("Q1") - heightOf("Q2"), 110);
    TextureCache::get().removeAll();
}

TEST_F(QuestsTest, WhatWasGivenUpLeavesTheWindowUntilItIsChosenAgain)
{
    list(TaskStatus::Running, {1, 2});
    Node* window = openWindow(TaskView::create());
    EXPECT_THAT(shownTexts(window), Contains("Story 1"));
    // Q2 is not on show, so removing it must leave the story of Q1 alone.
    receive(UiNotice::QuestsRemoved, typed(1, 2));
    EXPECT_THAT(shownTexts(window), Contains("Story 1"));
    receive(UiNotice::GiveUpQuest, typed(1));
    EXPECT_THAT(shownTexts(window), Not(Contains("Story 1")));
}

TEST_F(QuestsTest, ANewLevelBringsMarksAndTracker)
{
    struct Hud : Owner
    {
        Hud()
        {
            listen(SceneNotice::NpcState, &Hud::onMark);
            listen(ShellNotice::TrackedQuest, &Hud::onTracker);
        }
        void onMark(const NpcQuestState& mark) { log += formatText("mark %d ", mark.taskId); }
        void onTracker() { log += "tracker "; }
    };
    // The list comes before the listener exists, so what the list itself sets off does not get
    // into the log.
    list(TaskStatus::Offered, {61});
    owner = created(new Hud);
    // The notice carries no level, so the record has to hold the new one before it is sent. At 61
    // the offered quest comes within reach, and its mark is told before the tracker.
    player().level = 61;
    notify(NetNotice::Level);
    EXPECT_EQ(called(), "mark 1 tracker ");
}

TEST_F(QuestsTest, TheDailyPanelClosesOnlyAfterAList)
{
    // A closed panel may be destroyed, so it is held weakly and tested for null before its parent
    // is asked for.
    const WeakPtr<Node> panel = openWindow(DailyTaskPanel::create());
    // No list of daily tasks has come yet, so this message has nothing to refer to and the panel
    // stays open.
    receive(UiNotice::DailyTaskStatus, typed(1, int(TaskStatus::Done)));
    ASSERT_TRUE(panel && panel->getParent());

    list(TaskStatus::Ready, {1}, UiNotice::DailyTasks);
    receive(UiNotice::DailyTaskStatus, typed(1, int(TaskStatus::Done)));
    EXPECT_FALSE(panel && panel->getParent());
}

TEST_F(QuestsTest, EachTypeOfGoalHasItsLines)
{
    const struct
    {
        // The sheet takes its place from copyId and the daily line from the target, as type 4
        // shows with two different names. For type 27 the target is the number of pieces and the
        // total is the level. An unknown target leaves its name out, an unknown type leaves only
        // the count, and an empty daily text means that there is no such line.
        int type, target;
        const char *sheet, *daily;
    } cases[] = {
        {1, 20001, "In The old mill, slay Mill rat(2/5)", "Slay Mill rat (2/5)"},
        {1, 1, "In The old mill, slay (2/5)", ""},
        {3, 0, "In The old mill(2/5)", ""},
        {4, 10021, "Clear The old mill", "Clear Wolf hollow (2/5)"},
        {14, 0, "Arena(2/5)", "Fight in the arena (2/5)"},
        {17, 2060103, "Buy Iron key(2/5)", ""},
        {27, 3, "Enhance 3 pieces to level 5", ""},
        {99, 0, "(2/5)", ""}};
    for (const auto& [type, target, sheet, daily] : cases)
    {
        const PlayerTaskCounter counter{
            .counterType = type, .targetId = target, .counterNumber = 2, .totoalNumber = 5, .copyId = 10011};
        std::string line;
        // A goal is made of several labels, so they are joined before comparing.
        for (const std::string& piece : shownTexts(TaskTarget::create(counter, {}))) line += piece;
        EXPECT_EQ(line, sheet);
        EXPECT_EQ(describeDailyGoal(counter), daily);
    }
}

TEST_F(QuestsTest, ATimedActivityTellsItsNextOpening)
{
    // The table is written before it is read below. Activities 3 and 4 have neither a button nor
    // times, and they do not appear among the tasks.
    writeTable("helperReward", R"(<HelperReward>
        <HelperButton><Button id="1" name="Fight"/></HelperButton>
        <ActivityInterface>
            <Activity id="1" button="1" num="1" openfun="901" activities="12:00,18:30" apart="60"/>
            <Activity id="2" button="1" num="1" activities="10:00,22:30" apart="180"/>
            <Activity id="3" num="1" openfun="1"/> <Activity id="4" num="1"/>
        </ActivityInterface></HelperReward>)");
    const AssistantXml table("config/helperReward.xml");
    const std::vector<TaskData> tasks = table.getTasks(false);
    ASSERT_EQ(tasks.size(), 2u);

    // Times are written as hour and minute in one number and turned into minutes of the day: 1159
    // becomes 11 * 60 + 59 = 719. An activity is open strictly between its start and the end of
    // its span, so 1230 is open while 1200 and 1300 already name the next opening. After the last
    // one the first of the day comes round again.
    const std::pair<int, const char*> cases[] = {
        {1159, "Opens 12:00"}, {1200, "Opens 18:00"}, {1230, "Fight"},      {1300, "Opens 18:00"},
        {1830, "Opens 12:00"}, {1831, "Fight"},       {1930, "Opens 12:00"}};
    for (const auto& [time, shown] : cases)
        EXPECT_EQ(table.GetTipsData(tasks[0], time / 100 * 60 + time % 100), shown);
    // 22:30 plus 180 minutes ends at 1:30 on the next day, so 100 still belongs to the opening of
    // the evening before.
    const std::pair<int, const char*> night[] = {
        {2200, "Opens 22:00"}, {2359, "Fight"}, {100, "Fight"}, {130, "Opens 10:00"}};
    for (const auto& [time, shown] : night)
        EXPECT_EQ(table.GetTipsData(tasks[1], time / 100 * 60 + time % 100), shown);
}

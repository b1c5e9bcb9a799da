/*
 * Lists what the player can do next, activities on one tab and daily quests on the other. Both are
 * first turned into suggestions, each with an icon, a name, some figures and an action, so that
 * one addList and one fillRow serve for either kind. showPage gathers them anew at each change of
 * tab, which also renews the figures. The buttons in the rows and those for the guides are made by
 * leavingButton, which closes the dialog and then runs the action.
 */
#include "ui/Task/AutoTaskTip.h"

#include "common/Saturated.h"
#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/quests/QuestGoals.h"
#include "game/quests/TaskMediator.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/GameGuide/GuidePanel.h"
#include "ui/Shell/menus/PressMenu.h"
#include "ui/Task/TaskTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TabRow.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/texts/Line.h"

namespace
{
using namespace SuggestionText;
using Suggestion = AutoTaskTip::Suggestion;

constexpr float Middle = 379;
constexpr Rect ListFrame{25, 80, 698, 279};
// The list lies 2 units inside the frame on each side, hence the 4 less. Of the 275 that this
// leaves in height, three rows take 270.
constexpr Size RowSize{ListFrame.width - 4, 90};

// The values are the places of the captions that init gives to the TabRow, since showPage gets
// that number. A change of order has to be made in both.
enum Tab
{
    Activities,
    Quests
};

std::string outOf(int done, int all)
{
    return formatText("%d/%d", done, all);
}

std::vector<Suggestion> suggestActivities()
{
    constexpr int AllDailyTasks = TaskMediator::DailyTasksADay, EnoughWishes = 10;
    // The count from the mediator is taken as the tasks still left: if a day had 20 and it gave
    // 15, the row would show 5/20. The subtraction is done in 64 bits and then brought back into
    // the range of an int.
    const int dailyTasks =
        saturated(int64_t(AllDailyTasks) - World::getInstance()->getTaskMed()->getDailyTaskFinishTimes());
    const auto [cities, allCities, hardCities, allHardCities] = player().undercityCounts;

    std::vector<Suggestion> all;
    all.push_back(
        {"RiChangRenWu",
         text(DailyTasks),
         {{text(DoneToday), outOf(dailyTasks, AllDailyTasks)}},
         press<&UIMediator::oneDailyTask>,
         dailyTasks == AllDailyTasks});
    all.push_back(
        {"XuYuanShu",
         formatText(WishTree, player().wishTreeTotalTimes),
         {{text(DoneToday), outOf(player().wishTreeStep, player().wishTreeTotalTimes)}},
         press<&UIMediator::onWishTreeMenu>,
         player().wishTreeStep == EnoughWishes});
    // This one is finished only when both kinds are: with 3/3 cities and 1/2 hard ones it stays
    // among the open ones.
    all.push_back(
        {"DiXiaCheng",
         text(UndergroundCity),
         {{text(DoneToday), outOf(cities, allCities)}, {text(HardOnes), outOf(hardCities, allHardCities)}},
         press<&UIMediator::onUndergroundCityMenu>,
         cities == allCities && hardCities == allHardCities});
    all.push_back(
        {"fuben",
         text(Dungeons),
         {{text(EnergyLeft), std::to_string(player().power)}},
         press<&UIMediator::onCopyMapPanelMenu>,
         player().power == 0});
    all.push_back({"GuaJi", text(Rest), {{text(RestIs), text(Unlimited)}}, press<&UIMediator::onHookMenu>});
    // False sorts before true, so what is finished sinks to the end, and a stable sort keeps the
    // order from above within both groups. If the first and the third of four were finished, they
    // would come out as 2, 4, 1, 3.
    std::ranges::stable_sort(all, {}, &Suggestion::isFinished);
    return all;
}

Suggestion suggest(const PlayerTask& task)
{
    // Only the first counter of a quest is looked at. A quest without one gets an empty counter,
    // so that there is still something to find a goal by.
    const PlayerTaskCounter counter =
        task.playerTaskCounterList.empty() ? PlayerTaskCounter{} : task.playerTaskCounterList.front();
    const QuestGoal& goal = QuestGoal::of(counter);
    // Such a quest is listed with its description alone. Its action is empty but still callable,
    // so its button just closes the dialog.
    if (!goal.isToReach()) return {"QiangHua", task.baseTask.description, {}, [] {}};

    const auto [icon, before, between, after] = goal.suggestion;
    // The line is put together from before, the target's id, between, the total number and after.
    // A before of 0 adds nothing and an after of 0 becomes a colon, so target 12 and total 3 may
    // give 12, the text between, and then 3 with a colon. The line serves as the caption of a
    // figure that has no value.
    const std::string line = formatText(
        "%s%d%s%d%s", before ? text(before) : "", counter.targetId, text(between), counter.totoalNumber,
        after ? text(after) : ":");
    // The action is called long after this function has returned, so it keeps copies of go and of
    // the counter instead of references to them.
    return {icon, task.baseTask.description, {{line}}, [go = goal.go, counter] { go(counter); }};
}

std::vector<Suggestion> suggestQuests()
{
    std::vector<Suggestion> all;
    // Quests of other types are skipped, and the rest keep the order of the map.
    for (const auto& [id, task] : World::getInstance()->getTaskMed()->getTask()->getTaskMap())
        if (task.baseTask.type == ETaskType::Daily) all.push_back(suggest(task));
    return all;
}
}

AutoTaskTip* AutoTaskTip::create()
{
    return created(new AutoTaskTip);
}

bool AutoTaskTip::init()
{
    if (!DialogFrame::init({2 * Middle, 490}, "")) return false;
    const TabStyle style{.caption = {20, Pale, Pale, 5, 0}};
    put(this, TabRow::create({text(Upgrade), text(TaskText::DailyQuests)}, style))
        .anchor(0.5f, 0)
        .at(Middle, 413)
        .click(this, &AutoTaskTip::showPage);
    putBox(this, ListFrame, "RoomCopy/BoxFrame.png");
    showPage(Activities);
    tutorial().AddUI(this, GuideWindow::AutoQuestTip);
    return true;
}

void AutoTaskTip::showPage(int tab)
{
    // The tag holds the tab on show, so a click on the same tab does not build the page again.
    // When init calls this there is no page yet, hence the test of the pointer.
    if (m_page && m_page->getTag() == tab) return;
    if (m_page) m_page->removeFromParent();
    // Heading, list and buttons all hang under this node, so removing it clears the whole tab
    // while the tabs and the frame stay.
    put(this, m_page = Node::create()).tag(tab);
    // The quests end here, because the two guide buttons below belong to the activities alone.
    if (tab == Quests) return addList(HowToGrow, suggestQuests());

    addList(HowToLevel, suggestActivities());
    put(m_page, leavingButton(StarGuide, [] { ShowGuidePanel(GuidePanel::Stars); }))
        .anchor(1, 0)
        .at(Middle - 20, 20);
    put(m_page, leavingButton(MoneyGuide, [] { ShowGuidePanel(GuidePanel::Silver); })).at(Middle + 20, 20);
}

void AutoTaskTip::addList(int heading, std::vector<Suggestion> suggestions)
{
    put(m_page, label(text(heading), 18, Marigold)).anchor(0, 0).at(ListFrame.x, ListFrame.top() + 10);
    const ListLayout layout{{RowSize.width, ListFrame.height - 4}, RowSize};
    put(m_page, RecordList<Suggestion>::create(layout, {this, &AutoTaskTip::fillRow}))
        .at(ListFrame.x + 2, ListFrame.y + 2)
        ->setRecords(std::move(suggestions));
}

void AutoTaskTip::fillRow(ListRow* row, const Suggestion& suggestion)
{
    row->addFrame("FrameDisable.png");
    const Node* icon =
        putPicture(row, "systemMenu/" + suggestion.icon + ".png", {80, 80}).anchor(0, 0.5f).at(5, 45);
    // The texts start 10 after the icon's real right edge, so a picture of another width moves
    // them along.
    const float x = icon->boundingBox().right() + 10;
    put(row, label(suggestion.name, 18, Bright)).anchor(0, 0).at(x, 55);

    Line* figures = put(row, Line::create({}, 20)).anchor(0, 1).at(x, 35);
    // Each pair becomes a small line of its own, with the caption and its value together. A
    // suggestion without figures leaves the row's line empty.
    for (const auto& [caption, value] : suggestion.figures)
        figures->append(Line::create({label(caption, 18, Bright), label(value, 18, Green)}));
    put(row, leavingButton(Go, suggestion.go, buttonSize(0.7f))).anchor(1, 0.5f).at(RowSize.width - 10, 45);
}

UIGButton* AutoTaskTip::leavingButton(int caption, std::function<void()> go, Size size)
{
    // The handler has its own copy of go, since the parameter ends with this call. The dialog is
    // closed first, so what go opens is not opened while this one is still meant to be up.
    const auto leave = [this, go] {
        close();
        go();
    };
    return textButton(text(caption), {this, leave}, {18}, size);
}

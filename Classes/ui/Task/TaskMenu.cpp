/*
 * Builds the scrolling list of quests in one state, grouped into sections that open and close,
 * with a button tagged by quest id for each row. Opening a section fills its rows from the shared
 * quest data, after which layOut stacks titles and rows and sets the scroll height. A tap on a row
 * goes to select, which moves the highlight and sends QuestNotice::Selected for the quest window
 * to pick up. The link between a row and its quest is the tag, so highlight and fillRows both
 * depend on it.
 */
#include "ui/Task/TaskMenu.h"

#include "common/Texts.h"
#include "engine/widgets/ScrollView.h"
#include "game/quests/QuestNotices.h"
#include "game/quests/TaskMediator.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Task/TaskTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIGButton.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/ColorLabel.h"
#include "ui/widgets/texts/FittedLine.h"

#include <ranges>

namespace
{
constexpr Size ListSize{330, 480};
constexpr float Margin = 8;   // of a row's words
constexpr int WordsTag = 1;   // of their line, which begins with the quest's name
constexpr Color3 Sand{220, 206, 139};

Task& quests()
{
    return *World::getInstance()->getTaskMed()->getTask();
}

// The level decides the words as well as the status. For a quest of lowestLevel 12 and a player of
// level 10, Announced gives the red AnnouncedForLevel and Offered gives OfferedAtLevel; at level
// 12 both give IsOffered.
ColorText statusOf(const PlayerTask& task)
{
    const bool isTooHard = player().level < task.lowestLevel;
    switch (task.status)
    {
    case TaskStatus::Announced:
        if (isTooHard) return {formatText(TaskText::AnnouncedForLevel, task.lowestLevel), Red};
        [[fallthrough]];
    case TaskStatus::Offered:
        return {
            formatText(isTooHard ? TaskText::OfferedAtLevel : TaskText::IsOffered, task.lowestLevel), Sand};
    case TaskStatus::Running:
        return {text(TaskText::IsRunning), Sand};
    case TaskStatus::Done:
    case TaskStatus::Ready:
        return {text(TaskText::IsComplete), Green};
    default:
        return {"", Sand};
    }
}

void writeWords(Node* row, const PlayerTask& task)
{
    const ColorText status = statusOf(task);
    const auto write = [&](const std::string& words) { return outlined(words, 25, status.color, 2); };
    const auto [width, height] = row->getContentSize();
    // This runs again on rows that already have words, so the old line goes first; otherwise two
    // lines with the same tag would lie over each other.
    row->removeChildByTag(WordsTag);
    // The name must stay the first child of the line, since highlight colours the front one.
    put(row, FittedLine::create(width - 2 * Margin, {write(task.baseTask.name), write(status.text)}))
        .anchor(0, 0.5f)
        .at(Margin, height / 2)
        .tag(WordsTag);
}
}

TaskMenu* TaskMenu::create(ETaskState state)
{
    return created(new TaskMenu, state);
}

bool TaskMenu::init(ETaskState state)
{
    m_eTaskState = state;
    m_view = putScrolling(this, {0, 0, ListSize.width, ListSize.height}, Node::create(), false);
    addSection(ETaskType::Main, TaskText::MainQuests);
    addSection(ETaskType::Branch, TaskText::BranchQuests);
    addSection(ETaskType::Daily, TaskText::DailyQuests);
    m_sections[ETaskType::Daily].title->setVisible(false);   // they are among the suggestions
    layOut();
    listen(ShellNotice::TrackedQuest, &TaskMenu::updateTaskList);
    return true;
}

// The click handler captures the type and looks the section up again in toggle. The reference
// taken here is good for the whole method, as a std::map doesn't move its elements.
void TaskMenu::addSection(ETaskType type, int title)
{
    Section& section = m_sections[type];
    section.title =
        put(m_view, createButton("taskItemBox.png", "taskItemOpen.png", {this, [=, this] { toggle(type); }}));
    const auto [width, height] = section.title->getContentSize();
    section.openMark = putBox(section.title, {0, 0, width, height}, "taskItemOpen.png");
    put(section.title, outlined(text(title), 25, Yellow)).center();
    put(m_view, section.rows = Column::create());
}

// The rows are filled before layOut, which needs their height. Closing leaves the rows in place
// but hidden, until updateTaskList empties them.
void TaskMenu::toggle(ETaskType type)
{
    Section& section = m_sections[type];
    section.isOpen = !section.isOpen;
    if (section.isOpen) fillRows(type);
    layOut();
    showTop(m_view);
}

// While the same quests stand in them the rows stay, which a finger may hold, and only their words change.
void TaskMenu::fillRows(ETaskType type)
{
    Column* rows = m_sections[type].rows;
    const std::vector<int>& ids = quests().getList(m_eTaskState, type);
    // Tags and ids are compared in order, so rows 7, 9 stay for the list 7, 9 but are rebuilt for
    // 9, 7 or for 7, 9, 11.
    if (!std::ranges::equal(rows->getChildren(), ids, {}, [](Node* row) { return row->getTag(); }))
    {
        rows->removeAllChildren();
        for (int id : ids)
            if (quests().getData(id)) rows->append(Placed(createRow(id)).tag(id));
    }
    for (Node* row : rows->getChildren())
        if (const PlayerTask* task = quests().getData(row->getTag())) writeWords(row, *task);
    // writeWords has just made new labels in the colour of their status, so the selected name has
    // to be marked again.
    highlight(Marigold);
}

UIGButton* TaskMenu::createRow(int playerTaskId)
{
    // A lambda, because the button needs two separate nodes for its two states and a node can have
    // only one parent.
    const auto picture = [] {
        const auto [width, height] = pictureSize("taskItemTabUp.png", {424, 60});
        return orRoom(stretched("taskItemTabUp.png", {0.7f * width, 0}), {0.7f * width, height});
    };
    UIGButton* row = UIGButton::create(picture(), picture());
    row->setClick({this, [=, this] { select(playerTaskId); }});
    return row;
}

// Heights are added from the bottom up, hence the reverse order: the first type in the map ends at
// the top, and each title lies above its own rows. With rows 120 high under a title of 40, the
// rows stand at 0, the title at 120, and the next section starts at 160.
void TaskMenu::layOut()
{
    float y = 0;
    for (auto& [type, section] : m_sections | std::views::reverse)
    {
        section.rows->layOut();
        Placed(section.rows).at(12, y).visible(section.isOpen);
        if (section.isOpen) y += section.rows->getContentSize().height;
        Placed(section.title).at(10, y);
        Placed(section.openMark).visible(section.isOpen);
        y += section.title->getContentSize().height;
    }
    setContentHeight(m_view, y);
}

// A section that has run out of quests closes itself. Closed sections drop their rows here, and
// toggle fills them afresh when they are opened.
void TaskMenu::updateTaskList()
{
    for (auto& [type, section] : m_sections)
    {
        if (quests().getVecNum(m_eTaskState, type) == 0) section.isOpen = false;
        section.isOpen ? fillRows(type) : section.rows->removeAllChildren();
    }
    layOut();
}

// toggle flips the section, so this expects it to be closed, as it is after init. Any type but
// Main goes to the Branch section. Selecting comes second, since the row has to exist before its
// name can be highlighted.
void TaskMenu::reveal(const PlayerTask& task)
{
    toggle(task.baseTask.type == ETaskType::Main ? ETaskType::Main : ETaskType::Branch);
    select(task.playerTaskId);
}

void TaskMenu::select(int playerTaskId)
{
    // A row may still be in sight when its quest no longer has data; a tap on it then changes
    // nothing.
    if (!quests().getData(playerTaskId)) return;
    // The old name has to be reset before m_selected changes, because highlight finds its row
    // through that field.
    highlight(Sand);
    m_selected = playerTaskId;
    highlight(Marigold);
    notify(QuestNotice::Selected, playerTaskId);
}

// Every section is searched, as m_selected holds no type. Finding no row is normal, for instance
// while nothing is selected or the section of the quest hasn't been filled.
void TaskMenu::highlight(Color3 color)
{
    for (const auto& [type, section] : m_sections)
        if (const Node* row = section.rows->getChildByTag(m_selected))
            row->getChildByTag(WordsTag)->getChildren().front()->setColor(color);
}

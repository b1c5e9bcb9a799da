/*
 * Builds the sheet of one quest from the bottom up: each row is put at the present height, which
 * then grows, so the code runs against the reading order, from the story at the foot to the goals
 * at the top. The sheet keeps only the quest's id. Every click looks the record up again, does
 * nothing if the quest is gone, and otherwise sends the hero off or passes on the wish to give up.
 */
#include "ui/Task/TaskContent.h"

#include "common/Texts.h"
#include "game/quests/QuestNotices.h"
#include "game/quests/TaskMediator.h"
#include "game/tables/NPCTable.h"
#include "game/world/World.h"
#include "ui/Task/TaskTarget.h"
#include "ui/Task/TaskTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/items/RewardSlot.h"
#include "ui/widgets/texts/ColorLabel.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr float Width = 450;

TaskMediator& quests()
{
    return *World::getInstance()->getTaskMed();
}

bool isToBeTaken(const PlayerTask& task)
{
    return task.status == TaskStatus::Announced || task.status == TaskStatus::Offered;
}

bool isRunningMainQuest(const PlayerTask& task)   // which can't be given up
{
    return task.status == TaskStatus::Running && task.baseTask.type == ETaskType::Main;
}

Line* captioned(int caption, Node* value)
{
    return Line::create({label(text(caption), 18, Parchment), value});
}

void setOut(int npcId, int mapId)
{
    notify(QuestNotice::HeroSetsOut);
    quests().moveToNpc(npcId, mapId);
}
}

TaskContent* TaskContent::create(int playerTaskId)
{
    return created(new TaskContent, playerTaskId);
}

bool TaskContent::init(int playerTaskId)
{
    m_nTaskId = playerTaskId;
    const PlayerTask* task = findTask();
    if (!task) return true;

    // A heading stands above its rows, so it is added after them.
    addRow(paragraph(task->baseTask.description, 400, 18, Parchment), 3);
    addHeading(TaskText::Description);
    addRewards(*task);
    addHeading(TaskText::Reward);
    addButtons(*task);
    // The counters also pile up in list order, so the first one ends lowest. A quest that is only
    // offered shows none.
    if (task->status != TaskStatus::Offered)
        for (const PlayerTaskCounter& counter : task->playerTaskCounterList)
            addRow(TaskTarget::create(counter, {this, &TaskContent::onFollow}), 13);
    addNpcs(*task);
    addHeading(TaskText::Target, true);
    return true;
}

// The gap belongs above the row: at height 100, a row 40 high with a gap of 3 sits at 100, and the
// next one starts at 143.
void TaskContent::addRow(Node* row, float gapAbove)
{
    const float y = getContentSize().height;
    put(this, row).anchor(0, 0).at(0, y);
    setContentSize({Width, y + row->getContentSize().height + gapAbove});
}

void TaskContent::addHeading(int heading, bool isTopmost)
{
    Label* words = label(text(heading), 18, {204, 144, 0});
    // The box takes no height of its own and goes in before the words, so that it lies behind
    // them.
    const Node* box = putPicture(this, "taskTitleBox.png", {450, 28}).at(0, getContentSize().height);
    const float overhang = box->getContentSize().height - words->getContentSize().height;
    // The topmost heading adds just what the box has over the words, so the sheet ends at the
    // box's upper edge.
    addRow(words, isTopmost ? overhang : 20);
    // Centres the words in the box: with a box of 28 and words of 20 they move up by 4. This must
    // follow addRow, which sets their position.
    words->setPositionY(words->getPositionY() + overhang / 2);
}

void TaskContent::addRewards(const PlayerTask& task)
{
    const BaseTask& quest = task.baseTask;
    std::vector<_ComRewardInfo> items;
    for (const auto [itemId, count] : quest.rewardItemList) items.push_back({itemId, count});
    addRow(RewardGrid::create(items), 0);

    Line* silver = captioned(TaskText::RewardSilver, label(std::to_string(quest.rewardMoney), 18, Yellow));
    Line* experience =
        captioned(TaskText::RewardExperience, label(std::to_string(quest.rewardExperience), 18, Grass));
    addRow(FittedLine::create(Width, {silver, experience}, 50), 3);
}

void TaskContent::addButtons(const PlayerTask& task)
{
    constexpr float SecondX = 200;
    UIGButton* follow = textButton(text(TaskText::Follow), {this, &TaskContent::onFollow});
    addRow(follow, 20);
    // A running main quest and a daily one in any status have no second action here, so the follow
    // button moves into its place. A main quest that is ready can still be handed in.
    if (isRunningMainQuest(task) || task.baseTask.type == ETaskType::Daily)
        return follow->setPositionX(SecondX);

    const int action = isToBeTaken(task)                  ? TaskText::Accept
                       : task.status == TaskStatus::Ready ? TaskText::HandIn
                                                          : TaskText::GiveUp;
    // This button shares the row of the follow button and adds no height; it needs the y that
    // addRow gave that one.
    put(this, textButton(text(action), {this, &TaskContent::onAction})).at(SecondX, follow->getPositionY());
}

void TaskContent::addNpcs(const PlayerTask& task)
{
    Line* taker =
        captioned(TaskText::HandedInTo, createNpcLink(task.baseTask.deliverNpcId, &TaskContent::walkToTaker));
    // The giver starts 100 past the taker's caption, or after the whole taker line if that is
    // longer: with a caption of 80, a line of 150 gives 180 and a line of 230 gives 230.
    const float giverX =
        std::max(taker->getChildren().front()->getContentSize().width + 100, taker->getContentSize().width);
    addRow(taker, 3);
    if (Node* giver = createNpcLink(task.baseTask.recvNpcId, &TaskContent::walkToGiver))
        put(this, captioned(TaskText::GivenBy, giver)).at(giverX, taker->getPositionY());
}

// Null for an npc that the table doesn't know; the giver's line is then left out.
Node* TaskContent::createNpcLink(int npcId, void (TaskContent::*walk)())
{
    const NPC_Data* npc = getNPCData(npcId);
    Label* name = npc ? CreatLabelWithUnderLineExtern(npc->name, 18, 1, Yellow, Yellow) : nullptr;
    if (!name) return nullptr;
    UIGButton* link = UIGButton::create(name);
    link->setClick({this, walk});
    return link;
}

const PlayerTask* TaskContent::findTask() const
{
    return quests().getTask()->getData(m_nTaskId);
}

void TaskContent::onAction()
{
    const PlayerTask* task = findTask();
    // The present status decides, not the caption made with the sheet: if a main quest offered
    // then is running by now, the click does nothing.
    if (!task || isRunningMainQuest(*task)) return;
    if (isToBeTaken(*task))
        walkToGiver();
    else if (task->status == TaskStatus::Ready)
        walkToTaker();
    else
        notify(QuestNotice::AskToGiveUp, m_nTaskId);
}

void TaskContent::onFollow()
{
    if (!findTask()) return;
    notify(QuestNotice::HeroSetsOut);
    quests().onAutoTask(m_nTaskId);
}

void TaskContent::walkToGiver()
{
    // The npc and its map come from the same fresh record, so they belong together.
    if (const PlayerTask* task = findTask()) setOut(task->baseTask.recvNpcId, task->revMapId);
}

void TaskContent::walkToTaker()
{
    if (const PlayerTask* task = findTask()) setOut(task->baseTask.deliverNpcId, task->deliverMapId);
}

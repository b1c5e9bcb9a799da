/*
 * Applies the server's quest messages to the stored quests and then tells the tracker, the guide
 * and the marks over NPCs. The requests only send an id and change nothing here; records change
 * when a message comes in. Marks are renewed by clearing those of one quest and sending those of
 * all quests again. The last part leads the hero to a quest by a tip, the map panel, a walk or the
 * way that QuestGoal knows, and draws the tracker from the same records.
 */
#include "game/quests/TaskMediator.h"

#include "common/Texts.h"
#include "game/guide/GuideNotices.h"
#include "game/quests/QuestGoals.h"
#include "game/quests/QuestNotices.h"
#include "game/scene/SceneNotices.h"
#include "game/tables/NPCTable.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/AddPlayerTaskProto.pb.h"
#include "proto/GetPlayerTaskProto.pb.h"
#include "ui/Shell/MapPanel.h"
#include "ui/Shell/ShellNotices.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/Task/AutoTaskTip.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
PlayerTask taskOf(const auto& message)
{
    PlayerTask task;
    parserPlayerTask(task, message);
    return task;
}

void announceChange()
{
    notify(ShellNotice::TrackedQuest);
    notify(GuideNotice::QuestListChanged);
}

bool isTooHard(const PlayerTask& task)
{
    return task.lowestLevel > player().level;
}

// The first goal alone decides where the hero is led, what the tracker shows and which kills and
// drops are recognised. Null for a quest without goals, so callers have to check.
const PlayerTaskCounter* leadingCounter(const PlayerTask& task)
{
    return task.playerTaskCounterList.empty() ? nullptr : &task.playerTaskCounterList.front();
}

int npcFor(const PlayerTask& task)   // who has the next word on it
{
    // A running quest still belongs to the NPC who gave it; the other takes over once it is ready.
    return task.status == TaskStatus::Ready ? task.baseTask.deliverNpcId : task.baseTask.recvNpcId;
}

void setNpcMark(NpcQuestState mark)
{
    notify(SceneNotice::NpcState, 0, mark);
}

void markNpc(const PlayerTask& task)
{
    // A quest above the player's level gets no mark, and neither does one whose NPC is 0.
    if (!isTooHard(task) && npcFor(task) != 0) setNpcMark({npcFor(task), task.status, task.playerTaskId});
}

int townFor(const PlayerTask& task)   // 0 when any will do
{
    if (task.status == TaskStatus::Offered) return task.revMapId;
    if (task.status == TaskStatus::Ready) return task.deliverMapId;
    // While a quest runs, the town matters only for goals that start there, such as kills, which
    // begin at the portal. Alchemy opens a menu and gives 0, so it can be pursued from any place.
    const PlayerTaskCounter* counter = task.status == TaskStatus::Running ? leadingCounter(task) : nullptr;
    return counter && QuestGoal::of(*counter).beginsInTown() ? task.revMapId : 0;
}

bool isElsewhere(int mapId)
{
    return mapId != 0 && mapId != player().sceneId;
}

void pursue(const PlayerTask& task)
{
    // Other statuses, such as Done, lead nowhere.
    switch (task.status)
    {
    case TaskStatus::Announced:
    case TaskStatus::Offered:
    case TaskStatus::Ready:
        return walkToNpc(npcFor(task));
    case TaskStatus::Running:
        if (const PlayerTaskCounter* counter = leadingCounter(task)) QuestGoal::of(*counter).go(*counter);
    }
}

void showPicture(Sprite* icon, const std::string& name)
{
    // When the picture cannot be created, the icon keeps the one it has.
    if (const Sprite* picture = Sprite::create("Copy/" + name + ".png")) icon->setPictureOf(picture);
}

void showNpc(Label* label, Sprite* icon, int npcId, Color3 color)
{
    const NPC_Data* npc = getNPCData(npcId);
    if (!npc) return;
    label->setText(npc->name);
    label->setColor(color);
    showPicture(icon, std::to_string(npc->headicon));
}

void showGoal(Label* label, Sprite* icon, const PlayerTask& task, bool withProgress)
{
    const PlayerTaskCounter* counter = leadingCounter(task);
    if (!counter) return;
    const QuestGoal& goal = QuestGoal::of(*counter);
    // Goals to use or wear an item have no icon of their own and show the NPC who takes the quest
    // back.
    if (!goal.icon) return showNpc(label, icon, task.baseTask.deliverNpcId, Yellow);

    const std::string progress = formatText("\n(%d/%d)", counter->counterNumber, counter->totoalNumber);
    label->setText(goal.tracked(*counter) + (withProgress ? progress : ""));
    label->setColor(Yellow);
    showPicture(icon, goal.icon);
}
}

TaskMediator::TaskMediator()
{
    listen(UiNotice::QuestList, &TaskMediator::getPlayerTask);
    listen(UiNotice::QuestTaken, &TaskMediator::getPickTask);
    listen(UiNotice::CompleteQuest, &TaskMediator::getCompleteTask);
    listen(UiNotice::GiveUpQuest, &TaskMediator::getGiveUpTask);
    listen(QuestNotice::Take, &TaskMediator::uiPickTask);
    listen(QuestNotice::HandIn, &TaskMediator::uiCompleteTask);
    listen(QuestNotice::GiveUp, &TaskMediator::uiGiveUpTask);
    listen(UiNotice::QuestsRemoved, &TaskMediator::delTask);
    listen(UiNotice::QuestStatus, &TaskMediator::onStatus);
    listen(UiNotice::QuestProgress, &TaskMediator::onProgress);
    listen(UiNotice::DailyTasks, &TaskMediator::getDailyTask);
    listen(NetNotice::Level, &TaskMediator::onNewLevel);
}

const PlayerTaskCounter* TaskMediator::getPlayerTaskCounter(int targetId, GoalKind kind) const
{
    const int type = kind == KilledMonster ? PlayerTaskCounter::Kills : PlayerTaskCounter::Drops;
    for (const auto& [id, task] : m_task.getTaskMap())
    {
        // The lowest quest id wins when several quests want the same target. The pointer leads
        // into the stored record and is good only until that quest is replaced or deleted.
        const PlayerTaskCounter* counter = leadingCounter(task);
        if (counter && counter->targetId == targetId && counter->counterType == type) return counter;
    }
    return nullptr;
}

// Requests

void TaskMediator::sendGetPlayerTask()
{
    ::tell(MessageId::QuestList);
}

void TaskMediator::uiPickTask(int id)
{
    ::tell(MessageId::TakeQuest, id);
}

void TaskMediator::uiCompleteTask(int id)
{
    ::tell(MessageId::CompleteQuest, id);
}

void TaskMediator::uiGiveUpTask(int id)
{
    ::tell(MessageId::GiveUpQuest, id);
}

// The server's messages

void TaskMediator::getPlayerTask(const CReadNetData& packet)
{
    const auto list = packet.parse<proto::getPlayerTask::GetPlayerTask>();
    for (const auto& message : list.playertasklist())
    {
        // A quest that is already known keeps its record, and no mark is sent for it.
        if (m_task.getData(message.playertaskid())) continue;
        const PlayerTask task = taskOf(message);
        m_task.addData(task.playerTaskId, task);
        markNpc(task);
    }
    announceChange();
}

void TaskMediator::getPickTask(const CReadNetData& packet)
{
    const PlayerTask task = taskOf(packet.parse<proto::addPlayerTask::AddPlayerTask>().playertask());
    if (task.playerTaskId != 0)
    {
        // addData ignores an id that is present, so the old record has to go first. This also
        // files the quest by its new status, for instance from Available to Taken, at the end of
        // that list.
        m_task.delData(task.playerTaskId);
        m_task.addData(task.playerTaskId, task);
        notify(ShellNotice::TrackedQuest);
        renewNpcMarks(task);
    }
    notify(GuideNotice::QuestListChanged);
}

void TaskMediator::getCompleteTask()
{
    // No record changes here; only the listeners are told to look again.
    announceChange();
}

void TaskMediator::getGiveUpTask(const CReadNetData& packet)
{
    int id;
    if (!packet.read(id) || !m_task.getData(id)) return;
    m_task.delData(id);
    announceChange();
}

void TaskMediator::delTask(const CReadNetData& packet)
{
    CDecoderStandard body;
    body.initWithString(packet.getBody());
    int count = 0;
    body.read(count);
    // Stops at the count or at the first id that cannot be read, whichever comes first: a count of
    // 5 with three ids removes three quests.
    for (int id; count > 0 && body.read(id); --count)
    {
        PlayerTask* task = m_task.getData(id);
        if (!task) continue;
        // Must precede the renewal, which sends the marks of all stored quests again, this one
        // included. With its old status it would get its mark back. The record may only be deleted
        // afterwards, as the renewal still reads it.
        task->status = TaskStatus::Removed;
        renewNpcMarks(*task);
        m_task.delData(id);
    }
    // Sends the marks once more now that the removed quests are out of the map, so that the
    // remaining ones have the last word at an NPC they shared.
    displayTaskNpcIcon();
    announceChange();
}

void TaskMediator::onStatus(const CReadNetData& packet)
{
    int id, status;
    if (PlayerTask* task = packet.read(id, status) ? m_task.getData(id) : nullptr)
    {
        task->status = status;
        renewNpcMarks(*task);
    }
    announceChange();
}

void TaskMediator::onProgress(const CReadNetData& packet)
{
    int id, counterId, progress;
    PlayerTask* task = packet.read(id, counterId, progress) ? m_task.getData(id) : nullptr;
    if (!task) return;
    // Progress is kept between 0 and the amount needed: 7 of 5 is stored as 5, and -1 as 0.
    for (PlayerTaskCounter& counter : task->playerTaskCounterList)
        if (counter.playerTaskCounterId == counterId)
            counter.counterNumber = std::min(counter.totoalNumber, std::max(progress, 0));
    renewNpcMarks(*task);
    notify(ShellNotice::TrackedQuest);
}

void TaskMediator::getDailyTask(const CReadNetData& packet)
{
    const auto list = packet.parse<proto::getPlayerTask::GetPlayerTask>();
    // The daily tasks are replaced as a whole. They stay out of m_task, so they get no marks and
    // are not tracked.
    m_vecDailyTask.clear();
    m_nDailyTaskRefreshTime = list.remaintime();
    m_nDailyTaskFinishTimes = list.times();
    for (const auto& message : list.playertasklist())
    {
        m_vecDailyTask.push_back(taskOf(message));
        // A single task that is ready sets the tip. Nothing in this loop takes it back when none
        // is.
        if (message.status() != TaskStatus::Ready) continue;
        player().dailyTaskTip = true;
        notify(ShellNotice::DailyTaskMark);
    }
    notify(QuestNotice::DailyTasksReplaced);
}

// Quests that were too hard count from now on.
void TaskMediator::onNewLevel()
{
    displayTaskNpcIcon();
    notify(ShellNotice::TrackedQuest);
}

// The marks over NPCs

void TaskMediator::displayTaskNpcIcon()
{
    for (const auto& [id, task] : m_task.getTaskMap()) markNpc(task);
}

void TaskMediator::renewNpcMarks(const PlayerTask& task)
{
    // Such a quest was given no mark, so there is none to clear.
    if (isTooHard(task)) return;
    // Both NPCs are cleared because the mark moves from one to the other when the quest becomes
    // ready. All quests are then marked again, since others may share these NPCs.
    for (int npc : {task.baseTask.recvNpcId, task.baseTask.deliverNpcId})
        setNpcMark({npc, TaskStatus::Removed, task.playerTaskId});
    displayTaskNpcIcon();
}

// Leading the hero

void TaskMediator::onAutoTask(int playerTaskId)
{
    player().pendingAutoTaskId = playerTaskId;
    // The id 0 stands for the tracked quest. That may itself be too hard, as getTaskTargetTracking
    // falls back on such a quest, and then the tip opens just as it does without any quest. A town
    // of 0 never counts as elsewhere, so the quest is pursued on the spot.
    const PlayerTask* task = playerTaskId ? m_task.getData(playerTaskId) : m_task.getTaskTargetTracking();
    if (!task || isTooHard(*task))
        open({.placement = {Place::Centred}}, [] { return AutoTaskTip::create(); });
    else if (const int town = townFor(*task); isElsewhere(town))
        open({}, [=] { return MapPanel::create(town); });
    else
        pursue(*task);
}

void TaskMediator::moveToNpc(int npcId, int mapId)
{
    // A map id of 0 counts as the present scene.
    if (!isElsewhere(mapId)) return walkToNpc(npcId);
    open({}, [=] { return MapPanel::create(mapId, npcId); });
}

void TaskMediator::drawNowTask(Label* label, Sprite* icon, const PlayerTask* given)
{
    const PlayerTask* task = given ? given : m_task.getTaskTargetTracking();
    icon->setVisible(task);
    if (!task) return;
    switch (task->status)
    {
    case TaskStatus::Announced:
        return showNpc(label, icon, npcFor(*task), isTooHard(*task) ? Red : Yellow);
    case TaskStatus::Offered:
        return showNpc(label, icon, npcFor(*task), Yellow);
    case TaskStatus::Running:
        // The count is added only for the quest that was chosen here; a caller who passes his own
        // quest gets the name alone.
        return showGoal(label, icon, *task, !given);
    case TaskStatus::Ready:
        return showNpc(label, icon, npcFor(*task), Green);
    }
}

/*
 * Follows the quests that somebody has asked about. The first question adds a quest as Unknown and
 * asks the server, unless the quest list has it; the server's answer or a change in the list then
 * sets the state and reports the matching event. The state is stored before the report, because
 * listeners may call GetTaskState again from inside it.
 */
#include "game/guide/GuideTasks.h"

#include "engine/base/Stopwatch.h"
#include "game/guide/GuideNotices.h"
#include "game/guide/GuideResultManager.h"
#include "game/quests/Task.h"
#include "game/quests/TaskMediator.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"

namespace
{
// A request open for longer is repeated at the next UpdateTaskState: after 29 seconds nothing
// happens, after 31 it is sent again.
constexpr int64_t PatienceMilliseconds = 30000;

struct Step
{
    GuideTasks::State state;
    ConditionType_Enum event;
};

// By the status in the quest list. The server's answer knows the first four.
constexpr Step Steps[] = {
    {GuideTasks::NotOffered, ConditionType_Enum::TaskAvailable},
    {GuideTasks::Available, ConditionType_Enum::TaskAvailable},
    {GuideTasks::Accepted, ConditionType_Enum::TaskAccepted},
    {GuideTasks::Finished, ConditionType_Enum::TaskFinished},
    {GuideTasks::NotHandedIn, ConditionType_Enum::TaskNotHandedIn},
};
// Both index Steps. A 4 from the quest list means NotHandedIn, while a 4 from the server is
// ignored.
constexpr int LastAnswer = 3, LastStatus = 4;

const PlayerTask* findInQuestList(int quest)
{
    TaskMediator* quests = World::getInstance()->getTaskMed();
    return quests ? quests->getTask()->getDataTaskId(quest) : nullptr;
}
}

GuideTasks::GuideTasks()
{
    listen(GuideTaskNotice::GuideQuestState, &GuideTasks::_NetUpdateTaskState);
    listen(GuideNotice::QuestListChanged, &GuideTasks::UpdateTaskState);
    listen(GuideNotice::AskForQuests, &GuideTasks::UpdateTaskByChangeLevel);
    listen(UiNotice::TownEntered, &GuideTasks::UpdateTaskByChangeLevel);
}

GuideTasks::State GuideTasks::GetTaskState(int quest)
{
    if (quest == 0) return Finished;
    auto task = std::ranges::find(m_tasks, quest, &TaskStateStructData::quest);
    if (task != m_tasks.end()) return task->state;
    m_tasks.push_back({quest});
    UpdateTaskByChangeLevel();
    // Unknown even when the quest list has the quest: its state is read from there at the next
    // UpdateTaskState.
    return Unknown;
}

// At the login it is too early: the answers' events would be dropped.
void GuideTasks::UpdateTaskByChangeLevel()
{
    if (!isPlayerPresent()) return;
    for (TaskStateStructData& task : m_tasks)
    {
        if (task.state != Unknown || task.askedAt != 0 || findInQuestList(task.quest)) continue;
        tell(MessageId::GuideQuestState, task.quest);
        task.askedAt = stopwatchMilliseconds();
    }
}

void GuideTasks::_NetUpdateTaskState(const CReadNetData& packet)
{
    int code = -1, quest = 0;
    packet.read(code, quest);
    auto task = std::ranges::find(m_tasks, quest, &TaskStateStructData::quest);
    if (task == m_tasks.end()) return;

    // Closed even for a code out of range. The state then stays as it was, and a quest still
    // Unknown can be asked about again.
    task->askedAt = 0;
    if (code < 0 || code > LastAnswer) return;
    task->state = Steps[code].state;
    tutorial().ReciveMsg(Steps[code].event);
}

void GuideTasks::UpdateTaskState()
{
    // The size is read anew each round, so a quest that a listener adds on the way is visited too.
    for (std::size_t index = 0; index < m_tasks.size(); ++index) updateFromList(index);
    UpdateTaskByChangeLevel();
}

void GuideTasks::updateFromList(std::size_t index)
{
    // Not to be used after ReciveMsg: a listener can add a quest, and the growing vector may move
    // its items.
    TaskStateStructData& task = m_tasks[index];
    const PlayerTask* listed = findInQuestList(task.quest);
    // Finished is final here, whatever the list says later.
    if (listed && task.state != Finished)
    {
        if (listed->status < 1 || listed->status > LastStatus) return;
        const Step& step = Steps[listed->status];
        if (std::exchange(task.state, step.state) != step.state) tutorial().ReciveMsg(step.event);
    }
    else if (task.state == NotHandedIn)   // and has left the list
    {
        task.state = Finished;
        tutorial().ReciveMsg(ConditionType_Enum::TaskFinished);
    }
    else if (task.askedAt != 0 && stopwatchMilliseconds() - task.askedAt > PatienceMilliseconds)
    {
        tell(MessageId::GuideQuestState, task.quest);   // a wait would hold up a fight
        task.askedAt = stopwatchMilliseconds();
    }
}

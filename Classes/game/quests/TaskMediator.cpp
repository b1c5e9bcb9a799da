#include "game/quests/TaskMediator.h"

#include "engine/base/Log.h"

const PlayerTaskCounter* TaskMediator::getPlayerTaskCounter(int targetId, GoalKind kind) const
{
    const int type = kind == KilledMonster ? PlayerTaskCounter::Kills : PlayerTaskCounter::Drops;
    for (const auto& [id, task] : m_task.getTaskMap())
    {
        if (task.playerTaskCounterList.empty()) continue;
        const PlayerTaskCounter& counter = task.playerTaskCounterList.front();
        if (counter.targetId == targetId && counter.counterType == type) return &counter;
    }
    return nullptr;
}

void TaskMediator::onAutoTask(int)
{
    NOT_BUILT("the hero's own way to the goal of a quest");
}

void TaskMediator::moveToNpc(int, int)
{
    NOT_BUILT("the hero's own way to the next quest");
}

void TaskMediator::displayTaskNpcIcon()
{
    NOT_BUILT("the marks of quests over NPCs");
}

void TaskMediator::drawNowTask(Label*, Sprite*, const PlayerTask*)
{
    NOT_BUILT("the goal of the tracked quest");
}

#pragma once

#include "game/quests/Task.h"

class Label;
class Sprite;

// Keeps the player's quests as the server tells them, and leads the hero to their goals.
class TaskMediator
{
public:
    enum GoalKind : int
    {
        PickedUpDrop,
        KilledMonster,
    };

    Task* getTask() { return &m_task; }

    // The goal that an item or a kind of monster counts for; null when there is none.
    const PlayerTaskCounter* getPlayerTaskCounter(int targetId, GoalKind kind) const;

    void onAutoTask(int playerTaskId);   // 0: the tracked quest
    void moveToNpc(int npcId, int mapId);
    void displayTaskNpcIcon();
    void drawNowTask(Label* label, Sprite* icon, const PlayerTask* task);   // null: the tracked one

private:
    Task m_task;
};

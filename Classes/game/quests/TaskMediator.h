#pragma once

#include "engine/base/Object.h"
#include "game/quests/Task.h"

class CReadNetData;
class Label;
class Sprite;

// Keeps the player's quests as the server tells them, and leads the hero to their goals.
class TaskMediator : public Object
{
public:
    enum GoalKind : int
    {
        PickedUpDrop,
        KilledMonster,
    };
    static constexpr int DailyTasksADay = 20;

    TaskMediator();

    Task* getTask() { return &m_task; }
    // The goal that an item or a kind of monster counts for; null when there is none.
    const PlayerTaskCounter* getPlayerTaskCounter(int targetId, GoalKind kind) const;

    // The daily tasks, which getTask() doesn't hold. Their panel keeps them up to date.
    std::vector<PlayerTask>& getDailyTaskVec() { return m_vecDailyTask; }
    int getDailyTaskRefreshTime() const { return m_nDailyTaskRefreshTime; }   // seconds, when they came
    int& getDailyTaskFinishTimes() { return m_nDailyTaskFinishTimes; }        // how many may still be done

    void sendGetPlayerTask();   // unused

    void onAutoTask(int playerTaskId);   // 0: the tracked quest
    void moveToNpc(int npcId, int mapId);
    void displayTaskNpcIcon();
    void drawNowTask(Label* label, Sprite* icon, const PlayerTask* task);   // null: the tracked one

private:
    // Requests, with the quest's id
    void uiPickTask(int id);
    void uiCompleteTask(int id);
    void uiGiveUpTask(int id);

    // The server's messages
    void getPlayerTask(const CReadNetData& packet);
    void getPickTask(const CReadNetData& packet);
    void getCompleteTask();
    void getGiveUpTask(const CReadNetData& packet);
    void delTask(const CReadNetData& packet);
    void onStatus(const CReadNetData& packet);
    void onProgress(const CReadNetData& packet);
    void getDailyTask(const CReadNetData& packet);
    void onNewLevel();

    void renewNpcMarks(const PlayerTask& task);

    Task m_task;
    std::vector<PlayerTask> m_vecDailyTask;
    int m_nDailyTaskRefreshTime = 10, m_nDailyTaskFinishTimes = 0;
};

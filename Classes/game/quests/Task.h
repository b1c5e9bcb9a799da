#pragma once

#include "game/quests/PlayerTask.h"

#include <map>

enum class ETaskState : int   // which list of its type a quest stands in
{
    None,   // always empty
    Available,
    Taken,
};

// The player's quests by their ids, and for each type those that can be taken and those that were, in the
// order in which they came. A quest stays in its list when only its status changes.
//
// The server may delete or replace a quest at any time: keep its id, not a pointer.
class Task
{
public:
    void addData(int id, PlayerTask task);   // nothing when the id is taken
    void delData(int id);
    void modifyData(int id, PlayerTask task);   // files it anew; nothing when there is none; unused

    // Null when there is none.
    PlayerTask* getData(int id);
    PlayerTask* getDataTaskId(int baseTaskId);   // the one with the highest id
    PlayerTask* getTaskTargetTracking();         // the one that the player should do next
    const std::map<int, PlayerTask>& getTaskMap() const { return m_mapPlayerTask; }

    bool isTask(int baseTaskId, int status);
    // True while the quest is running, against the function's name.
    bool taskDoNotIs(int baseTaskId) { return isTask(baseTaskId, TaskStatus::Running); }

    // The lists. Those of other types and states read as empty, and take nothing.
    const std::vector<int>& getList(ETaskState state, ETaskType type) const;
    int getVecNum(ETaskState state, ETaskType type) const { return int(getList(state, type).size()); }
    int getTaskVec(int index, ETaskState state, ETaskType type) const;   // 0 outside the list; unused
    static int getVecIndex(int id, const std::vector<int>& list);        // -1 when it is not there; unused
    void addTaskVec(int id, ETaskState state, ETaskType type);
    void delTaskVec(int id, ETaskType type);   // the last one only, should an id stand there twice
    void delTaskIdAllVec(int id);              // unused

    // Of the first type with any quests: 1 when one was taken, otherwise 0. Without quests -1.
    int getgetTaskTargetType() const;   // unused

private:
    void file(const PlayerTask& task);
    PlayerTask* findTracked(ETaskState state, int status, PlayerTask*& tooHard);

    std::map<int, PlayerTask> m_mapPlayerTask;
    std::map<std::pair<ETaskType, ETaskState>, std::vector<int>> m_lists;
};

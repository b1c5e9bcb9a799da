#pragma once

#include "engine/base/Object.h"

#include <cstdint>
#include <vector>

class CReadNetData;

// How far the player is with the quests that guides and features wait for. The player's quest list tells of
// those that are in it, the server of the others.
class GuideTasks : public Object
{
public:
    enum State : int
    {
        Unknown,
        NotOffered,
        Available,
        Accepted,
        NotHandedIn,
        Finished,
    };

    GuideTasks();
    void clear() { m_tasks.clear(); }   // at a login

    State GetTaskState(int quest);    // it is tracked from now on; quest 0 is finished
    void UpdateTaskState();           // from the quest list
    void UpdateTaskByChangeLevel();   // asks the server for those of which nothing is known

private:
    struct TaskStateStructData
    {
        int quest;
        State state = Unknown;
        int64_t askedAt = 0;   // milliseconds; 0 without an open request
    };

    void _NetUpdateTaskState(const CReadNetData& packet);
    void updateFromList(std::size_t index);

    std::vector<TaskStateStructData> m_tasks;   // a report can add one: they are walked by index
};

/*
 * Keeps the quests in a map by id and repeats their ids in one list for each type and state, which
 * preserves the order of arrival. Adding and deleting have to touch both, and a change takes the
 * id out before the record is overwritten and files it again after. The choice of the quest to
 * track walks the lists, looks each id up in the map and compares the status there, because the
 * list alone does not tell it.
 */
#include "game/quests/Task.h"

#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"

#include <algorithm>

namespace
{
constexpr ETaskType ListedTypes[]{ETaskType::Main, ETaskType::Branch, ETaskType::Daily};
constexpr ETaskState LastStateFirst[]{ETaskState::Taken, ETaskState::Available, ETaskState::None};
}

void Task::addData(int id, PlayerTask task)
{
    // An id that is already there keeps its old record. Filing it regardless would put the id in a
    // list twice.
    const auto [entry, isNew] = m_mapPlayerTask.try_emplace(id, std::move(task));
    if (isNew) file(entry->second);
}

void Task::delData(int id)
{
    const auto entry = m_mapPlayerTask.find(id);
    if (entry == m_mapPlayerTask.end()) return;
    // Has to come before the erase, since the type that selects the list is read from the record.
    delTaskVec(id, entry->second.baseTask.type);
    m_mapPlayerTask.erase(entry);
}

void Task::modifyData(int id, PlayerTask task)
{
    PlayerTask* stored = getData(id);
    if (!stored) return;
    // Uses the old type, which the assignment below may change.
    delTaskVec(stored->playerTaskId, stored->baseTask.type);
    *stored = std::move(task);
    file(*stored);
}

void Task::file(const PlayerTask& task)
{
    const bool available = task.status == TaskStatus::Announced || task.status == TaskStatus::Offered;
    addTaskVec(task.playerTaskId, available ? ETaskState::Available : ETaskState::Taken, task.baseTask.type);
}

PlayerTask* Task::getData(int id)
{
    const auto entry = m_mapPlayerTask.find(id);
    return id < 0 || entry == m_mapPlayerTask.end() ? nullptr : &entry->second;
}

PlayerTask* Task::getDataTaskId(int baseTaskId)
{
    PlayerTask* last = nullptr;
    // The map runs in ascending order of ids, so the last match has the highest.
    for (auto& [id, task] : m_mapPlayerTask)
        if (task.baseTask.id == baseTaskId) last = &task;
    return last;
}

bool Task::isTask(int baseTaskId, int status)
{
    const PlayerTask* task = getDataTaskId(baseTaskId);
    return task && task->status == status;
}

PlayerTask* Task::getTaskTargetTracking()
{
    constexpr std::pair<ETaskState, int> MostUrgentFirst[]{
        {ETaskState::Available, TaskStatus::Offered},
        {ETaskState::Taken, TaskStatus::Ready},
        {ETaskState::Taken, TaskStatus::Running}};
    PlayerTask* tooHard = nullptr;
    // The passes share tooHard, and each may overwrite it. It is returned only when none of the
    // three finds a quest within the player's level.
    for (const auto& [state, status] : MostUrgentFirst)
        if (PlayerTask* task = findTracked(state, status, tooHard)) return task;
    return tooHard;
}

// The first main quest of that status, or else the easiest branch. Those above the player's level don't
// count, but the last of them is noted.
PlayerTask* Task::findTracked(ETaskState state, int status, PlayerTask*& tooHard)
{
    const int level = player().level;
    // Branches are only remembered, because a later pass of this loop must not override a main
    // quest, which returns at once. On equal levels the earlier one stays: of 12, 8 and 8 the
    // second is chosen.
    PlayerTask* branch = nullptr;
    for (ETaskType type : {ETaskType::Main, ETaskType::Branch})
        for (int id : getList(state, type))
        {
            PlayerTask* task = getData(id);
            if (!task || task->status != status) continue;
            if (task->lowestLevel > level)
                tooHard = task;
            else if (type == ETaskType::Main)
                return task;
            else if (!branch || task->lowestLevel < branch->lowestLevel)
                branch = task;
        }
    return branch;
}

const std::vector<int>& Task::getList(ETaskState state, ETaskType type) const
{
    // Static, so that the reference returned for a missing list stays valid.
    static const std::vector<int> none;
    const auto list = m_lists.find({type, state});
    return list == m_lists.end() ? none : list->second;
}

int Task::getTaskVec(int index, ETaskState state, ETaskType type) const
{
    return index >= 0 && index < getVecNum(state, type) ? getList(state, type)[index] : 0;
}

int Task::getVecIndex(int id, const std::vector<int>& list)
{
    const auto found = std::ranges::find(list, id);
    return found == list.end() ? -1 : int(found - list.begin());
}

void Task::addTaskVec(int id, ETaskState state, ETaskType type)
{
    if (std::ranges::count(ListedTypes, type) && std::ranges::count(LastStateFirst, state))
        m_lists[{type, state}].push_back(id);
}

void Task::delTaskVec(int id, ETaskType type)
{
    for (ETaskState state : LastStateFirst)
    {
        std::vector<int>& list = m_lists[{type, state}];
        // Searches from the back. The base of a reverse iterator lies one past its element, hence
        // the extra step: in 7, 9, 7 the id 7 is found at index 2, and 7, 9 remains.
        const auto last = std::find(list.rbegin(), list.rend(), id);
        if (last == list.rend()) continue;
        list.erase(std::next(last).base());
        return;
    }
}

void Task::delTaskIdAllVec(int id)
{
    for (auto& [which, list] : m_lists) std::erase(list, id);
}

int Task::getgetTaskTargetType() const
{
    // The type outranks the state: a main quest that can be taken gives 0 even while a branch is
    // already taken.
    for (ETaskType type : ListedTypes)
    {
        if (getVecNum(ETaskState::Taken, type) > 0) return 1;
        if (getVecNum(ETaskState::Available, type) > 0) return 0;
    }
    return -1;
}

#pragma once

#include <algorithm>
#include <memory>
#include <unordered_map>
#include <vector>

// The records of a data table, found by their ids at once and walked in the order of the ids:
//
//     if (SkillData* skill = skills.find(1201)) ...
//     for (auto& [id, skill] : skills) ...
//
// A record stays where it is as long as the table lives.
template <class T>
class Table
{
public:
    T* find(int id) const   // null when there is none
    {
        auto found = m_byId.find(id);
        return found == m_byId.end() ? nullptr : found->second;
    }

    // An empty record to fill, or null when the id is taken: the first one stays.
    T* add(int id)
    {
        auto [entry, isNew] = m_byId.try_emplace(id);
        if (!isNew) return nullptr;
        auto isBefore = [](int id, const auto& other) { return id < other.first; };
        auto place = std::upper_bound(m_records.begin(), m_records.end(), id, isBefore);
        return entry->second = m_records.emplace(place, id, std::make_unique<T>())->second.get();
    }

    auto begin() const { return m_records.begin(); }
    auto end() const { return m_records.end(); }
    std::size_t size() const { return m_records.size(); }

private:
    std::vector<std::pair<int, std::unique_ptr<T>>> m_records;
    std::unordered_map<int, T*> m_byId;
};

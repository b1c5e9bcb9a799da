#pragma once

#include <memory>
#include <unordered_map>
#include <vector>

// Entries in their order of arrival, each found by its owner without a look at all the others. They may come
// and go while the list is walked: a removed one stays, unvisited, until the next `sweep`.
//
// An entry has a pointer `owner` and a flag `removed`.
template <class Entry>
class OwnerList
{
public:
    void add(Entry entry)
    {
        Entry* added = m_entries.emplace_back(std::make_unique<Entry>(std::move(entry))).get();
        m_byOwner[added->owner].push_back(added);
    }
    void remove(Entry& entry)
    {
        if (std::exchange(entry.removed, true)) return;
        auto own = m_byOwner.find(entry.owner);
        std::erase(own->second, &entry);
        if (own->second.empty()) m_byOwner.erase(own);
    }
    std::vector<Entry*> of(const void* owner) const
    {
        auto own = m_byOwner.find(owner);
        return own == m_byOwner.end() ? std::vector<Entry*>() : own->second;
    }
    std::size_t size() const { return m_entries.size(); }

    // Visits those of the first `count` that are not removed.
    template <class Visit>
    void walk(std::size_t count, Visit visit)
    {
        for (std::size_t i = 0; i < count; ++i)
            if (!m_entries[i]->removed) visit(*m_entries[i]);
    }
    void sweep()
    {
        std::erase_if(m_entries, [](auto& entry) { return entry->removed; });
    }

private:
    std::vector<std::unique_ptr<Entry>> m_entries;
    std::unordered_map<const void*, std::vector<Entry*>> m_byOwner;
};

/*
 * Keeps one census per round and lowers its counts to the least seen in repeated looks. `look`
 * opens a round, `settle` goes on lowering the last one while something seems to pile up, and
 * `getPiles` compares the later half of the rounds with the earlier half.
 */
#include "app/tour/Growth.h"

#include "common/MessageSystem.h"
#include "engine/scene/Scheduler.h"

#include <numeric>
#include <span>

namespace
{
constexpr int Pauses = 10, MostPauses = 200;

Census countAll()
{
    Census census = takeCensus();
    census["observers"] = MessageSystem::countObservers();
    census["timers"] = Scheduler::get().countTimers();
    return census;
}

int totalOf(const Census& census)
{
    return std::accumulate(
        census.begin(), census.end(), 0, [](int sum, auto& kind) { return sum + kind.second; });
}

std::string change(int before, int after)
{
    return std::to_string(before) + " to " + std::to_string(after);
}
}

void Growth::look(const std::function<void()>& pause)
{
    m_rounds.push_back(countAll());
    for (int i = 0; i < Pauses; ++i)
    {
        pause();
        lookAgain();
    }
}

void Growth::settle(const std::function<void()>& pause)
{
    for (int i = 0; i < MostPauses && !getPiles().empty(); ++i)
    {
        pause();
        lookAgain();
    }
}

void Growth::lookAgain()
{
    Census now = countAll();
    // A kind that has vanished counts as 0. One that first turns up in a later look isn't added to
    // the round.
    for (auto& [kind, least] : m_rounds.back()) least = std::min(least, now[kind]);
}

std::vector<int> Growth::countsOf(const std::string& kind) const
{
    std::vector<int> counts;
    for (const Census& round : m_rounds) counts.push_back(round.contains(kind) ? round.at(kind) : 0);
    return counts;
}

std::string Growth::getPiles() const
{
    if (m_rounds.size() < 2) return "";
    std::string piles;
    for (const auto& [kind, last] : m_rounds.back())
    {
        const std::vector<int> counts = countsOf(kind);
        // With an odd number the middle round is a later one. Counts of 3, 4, 5, 6, 7 pile up,
        // since the least of 5, 6, 7 exceeds 4; 3, 5, 4, 6, 7 don't, since 4 is below 5.
        const std::span earlier = std::span(counts).first(counts.size() / 2);
        const std::span later = std::span(counts).subspan(earlier.size());
        if (std::ranges::min(later) > std::ranges::max(earlier))
            piles += "\n  " + kind + ": " + change(counts[0], last);
    }
    return piles;
}

std::string Growth::getSummary() const
{
    if (m_rounds.empty()) return "no rounds";
    return "from " + change(totalOf(m_rounds.front()), totalOf(m_rounds.back())) + " in all";
}

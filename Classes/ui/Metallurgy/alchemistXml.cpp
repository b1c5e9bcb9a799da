/*
 * Reads three tables out of one XML tree: daily uses by VIP level, the bound gold price by use,
 * and the silver gained by player level. Each becomes a list of ranges with a value, and the
 * getters look their number up through find. The lists are filled in the constructor and only read
 * afterwards.
 */
#include "ui/Metallurgy/alchemistXml.h"

#include "common/Saturated.h"
#include "common/files/WindowTable.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"

#include <algorithm>

namespace
{
// A row with this price asks 2 for its first use, and 2 more for each further one.
constexpr int RisingPrice = 2;
}

// The table is a temporary that lives until the delegated constructor returns, which is enough
// because the rows are read into plain numbers.
alchemistXml::alchemistXml() : alchemistXml(WindowTable("config/metallurgy.xml", "metallurgies").getRoot()) {}

alchemistXml::alchemistXml(const xmlNode* root)
{
    for (const xmlNode* row : rowsOf(root, "times", "vip"))
    {
        Range& times = m_times.emplace_back();
        readAttributes(row, "lv, time", times.low, times.value);
        // A VIP row names a single level, so its range starts and ends there.
        times.high = times.low;
    }
    for (const xmlNode* row : rowsOf(root, "spendgold", "metallurgies"))
    {
        Range& price = m_prices.emplace_back();
        readAttributes(row, "minTimes, maxTimes, bindgold", price.low, price.high, price.value);
    }
    for (const xmlNode* row : rowsOf(root, "addmoney", "player"))
    {
        Range& gain = m_gains.emplace_back();
        readAttributes(row, "minLevel, maxLevel, money", gain.low, gain.high, gain.value);
    }
}

// The first range that holds the number wins, so the order of the rows matters where they overlap.
const alchemistXml::Range* alchemistXml::find(const Ranges& ranges, int number)
{
    for (const Range& range : ranges)
        if (range.low <= number && number <= range.high) return &range;
    return nullptr;
}

int alchemistXml::GetTimesByViplv(int vipLevel) const
{
    const Range* times = find(m_times, vipLevel);
    return times ? times->value : 0;
}

int alchemistXml::GetMaxFreeTimes() const
{
    // Only the first row with price 0 counts. If it covers uses 1 to 3, the result is 3 - 1 + 1 =
    // 3.
    const auto free = std::ranges::find(m_prices, 0, &Range::value);
    return free == m_prices.end() ? 0 : saturated(int64_t(free->high) - free->low + 1);
}

int64_t alchemistXml::GetUseBindGold(int use) const
{
    const Range* price = find(m_prices, use);
    if (!price) return 0;
    // The rise counts from the start of the row: if that is 4, use 4 costs 2, use 5 costs 4 and
    // use 6 costs 6. Any other price stays the same over its whole row.
    return price->value == RisingPrice ? RisingPrice * (int64_t(use) - price->low + 1) : price->value;
}

int64_t alchemistXml::GetUseBindGold(int first, int last) const
{
    int64_t sum = 0;
    // Both ends are included, and an empty span costs 0. The counter is 64 bits wide so that it
    // can pass the largest int and end the loop.
    for (int64_t use = std::max(first, 1); use <= last; ++use) sum += GetUseBindGold(int(use));
    return sum;
}

int alchemistXml::GetGoldByPlayerLv(int level) const
{
    const Range* gain = find(m_gains, level);
    const double silver = gain ? gain->value * player().alchemistValue : 0;
    // The product may be fractional or beyond an int, hence the double and the saturation. Nothing
    // negative is handed out.
    return silver > 0 ? saturated(silver) : 0;
}

#pragma once

#include <cstdint>
#include <vector>

struct _xmlNode;

// The rules by which bound gold turns into silver. A day's uses count from 1, and what no row covers is 0.
class alchemistXml
{
public:
    alchemistXml();   // reads the game's table
    explicit alchemistXml(const _xmlNode* root);

    int GetTimesByViplv(int vipLevel) const;   // uses a day
    int GetMaxFreeTimes() const;
    int64_t GetUseBindGold(int use) const;
    int64_t GetUseBindGold(int first, int last) const;
    int GetGoldByPlayerLv(int level) const;   // the silver of one use, with the server's multiplier

private:
    struct Range
    {
        int low = 0, high = 0;   // both included
        int value = 0;
    };
    using Ranges = std::vector<Range>;

    static const Range* find(const Ranges& ranges, int number);

    Ranges m_times, m_prices, m_gains;   // by VIP level, by use, by level
};

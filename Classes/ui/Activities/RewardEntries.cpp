/*
 * Cuts a reward text at each # and reads the pieces as item and count: "5,1#7" gives 1 of item 5
 * and 0 of item 7.
 */
#include "ui/Activities/RewardEntries.h"

#include "common/text/Split.h"

_ComRewardInfo readReward(const std::string& entry)
{
    const std::size_t comma = entry.find(',');
    return {std::atoi(entry.c_str()), comma == entry.npos ? 0 : std::atoi(entry.c_str() + comma + 1)};
}

std::vector<_ComRewardInfo> splitRewards(const std::string& text)
{
    std::vector<_ComRewardInfo> rewards;
    for (const std::string& entry : SplitStr(text, "#"))
        if (!entry.empty()) rewards.push_back(readReward(entry));
    return rewards;
}

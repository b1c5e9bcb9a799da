#include "ui/Activities/RewardEntries.h"

#include "common/text/Split.h"
#include "common/text/ToInt.h"

_ComRewardInfo readReward(const std::string& entry)
{
    const std::size_t comma = entry.find(',');
    return {ToInt(entry.substr(0, comma)), comma == entry.npos ? 0 : ToInt(entry.substr(comma + 1))};
}

std::vector<_ComRewardInfo> splitRewards(const std::string& text)
{
    std::vector<_ComRewardInfo> rewards;
    for (const std::string& entry : SplitStr(text, "#"))
        if (!entry.empty()) rewards.push_back(readReward(entry));
    return rewards;
}

/*
 * Works out how far a recharge total has come, how much the next tier still needs, and which
 * rewards fit the player's class.
 */
#include "ui/Recharge/RechargeTiers.h"

#include "common/Texts.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Recharge/RechargeTexts.h"

int getRechargeProgress(const RechargeTiers& tiers, int64_t total)
{
    int progress = 0;
    int64_t previous = 0;
    for (const auto& [id, tier] : tiers)
    {
        const int step = id == 0 ? 70 : 100;
        // With tiers at 100 and 300, a total of 200 gives 70 + 100 * 100 / 200 = 120. The division
        // runs only for a total between the previous tier and this one, so the divisor can't be
        // zero.
        if (total < tier.money)
            return progress +
                   (total > previous ? int((total - previous) * step / (tier.money - previous)) : 0);
        progress += step;
        previous = tier.money;
    }
    return progress;
}

std::string getNextTierHint(const RechargeTiers& tiers, int64_t total)
{
    int reached = -1;
    for (const auto& [id, tier] : tiers)
        if (tier.money <= total) reached = id;
    if (reached < 0) return formatText(RechargeText::FirstHint);

    // Ids without a gap make reached + 1 the next tier.
    const auto next = tiers.find(reached + 1);
    if (next == tiers.end()) return "";
    return formatText(RechargeText::NextTierHint, next->second.money - total, next->second.money);
}

std::vector<_ComRewardInfo> getPlayersRewards(const RechargeStuff& stuff)
{
    std::vector<_ComRewardInfo> rewards;
    const auto own = stuff.rewards.find(player().occupation);
    if (own != stuff.rewards.end())
        for (const StuffReward& reward : own->second) rewards.push_back({reward.itemId, reward.count});
    return rewards;
}

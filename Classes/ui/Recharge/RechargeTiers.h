#pragma once

#include "common/text/NumberText.h"
#include "game/tables/RechargeTable.h"

#include <cstdint>

// The rules of the rewards for recharges. Tier 0 is the first recharge, and the others follow without a gap.
using RechargeTiers = std::map<int, RechargeStuff>;

constexpr int FinestRewardGlow = 166;

// How far a total has come on the bar, on which tier n stands at 70 + 100 n.
int getRechargeProgress(const RechargeTiers& tiers, int64_t total);
std::string getNextTierHint(const RechargeTiers& tiers, int64_t total);   // empty after the last one

std::vector<_ComRewardInfo> getPlayersRewards(const RechargeStuff& stuff);   // those for his class

#pragma once

#include "game/items/AmountItem.h"

#include <optional>
#include <string>
#include <vector>

// One of the goods that a stage gives.
struct RewardItemData
{
    int itemId = 0;
    std::optional<int> itemCount;
};
using StageGoods = std::vector<RewardItemData>;

StageGoods parseStageGoods(const std::string& text);        // "1001,5#1002#1003,3"
int amountOf(const StageGoods& goods, AmountItem::Id id);   // of its last entry; 0 without one

#pragma once

#include <optional>
#include <string>
#include <vector>

// Kinds of items that stand for an amount, and lie in no bag.
namespace AmountItem
{
enum Id : int
{
    Silver = 2990001,
    BoundGold = 2990002,
    Stones = 2990006,
    Experience = 2990007,
    Runes = 2990008,
    Contribution = 2990011,
    Points = 2990015,
};
}

// One of the goods that a stage gives.
struct RewardItemData
{
    int itemId = 0;
    std::optional<int> itemCount;
};
using StageGoods = std::vector<RewardItemData>;

StageGoods parseStageGoods(const std::string& text);        // "1001,5#1002#1003,3"
int amountOf(const StageGoods& goods, AmountItem::Id id);   // of its last entry; 0 without one

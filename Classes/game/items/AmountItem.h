#pragma once

// Kinds of items that stand for an amount, and lie in no bag.
namespace AmountItem
{
enum Id : int
{
    Silver = 2990001,
    BoundGold = 2990002,
    Gold = 2990003,
    Power = 2990004,
    StarStones = 2990005,
    Stones = 2990006,
    Experience = 2990007,
    Runes = 2990008,
    Contribution = 2990011,
    WarPoints = 2990013,
    Points = 2990015,
};
}

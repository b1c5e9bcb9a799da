/*
 * Numbers the texts of the offer to buy gold, as plain int.
 */
#pragma once

namespace PayText
{
enum : int
{
    BoxTitle = 239,
    Gold = 1955,
    Description = 1956,
    Bonus = 1957,
    BonusGold = 1958,
    BuyQuestion = 1959,
    Title = 1960,
    Subtitle = 1961,
    Deposit = 1962,
    NotNow = 1963,
};
}

#pragma once

namespace RechargeText
{
enum : int
{
    FileMissing = 48,
    Title = 2115,
    Recharge = 2116,
    Claim = 2117,
    FirstTier = 2118,
    FirstHint = 2119,
    NextTierHint = 2120,   // what is missing, the threshold
    FirstTitle = 2672,
    BagsTitle = 2692,
    NoneLeftToday = 2693,
    SoldOut = 2694,
    BoughtToday = 2970,   // so many of so many
    DailyTitle = 3225,
};
}

/*
 * Gives the numbers by which the energy purchase looks up its words with text().
 */
#pragma once

namespace EnergyText
{
enum : int
{
    Spend = 2130,
    PurchasesLeft = 2524,
    GoldFor = 2525,
    Energy = 2526,
    VipHint = 2527,
    RaiseVipQuestion = 2528,
    RaiseVip = 2529,
    BecomeVipQuestion = 2530,
    BecomeVip = 2531,
    NotEnoughGold = 2532,
    Full = 2533,
};
}

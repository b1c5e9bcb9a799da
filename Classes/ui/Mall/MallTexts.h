/*
 * Gives names to the numbers by which the mall's windows look up their texts. The enum is unscoped
 * with int beneath it, so a name passes directly as a text id.
 */
#pragma once

namespace MallText
{
enum : int
{
    NotEnoughBoundGold = 334,
    Period = 701,
    Title = 950,
    ChooseACount = 1878,
    PurchaseTitle = 1879,
    Confirm = 1880,
    Total = 1881,
    Price = 1882,
    VipPrice = 1883,
    FullPrice = 1884,
    Recommended = 1885,
    Ranking = 1886,
    Recharge = 1887,
    PropsTab = 1895,
    Bought = 1898,
    BuyForGold = 2236,   // the price, the name
    NeedsVip = 2695,
    LeftForPlayer = 2701,
    LeftToday = 2702,
    Description = 2703,
    VipZoneTab = 2791,
    PurchaseQuestion = 2969,   // a title
};
}

#pragma once

namespace DumplingText
{
enum : int
{
    Gained = 717,   // what follows
    Use = 1013,
    HowManyToUse = 1140,
    UseAll = 1141,
    Redeem = 1608,
    Bought = 1898,
    PaymentTitle = 2869,
    NoGoldForBlessing = 2934,
    Points = 2912,
    Exchange = 2974,
    Begin = 2975,
    BlessFor = 2976,    // its price
    Purchases = 2977,   // turns bought, and still for sale
    BuyFor = 2979,      // the price, and the turns
    GoldKind = 2981,
    SilverKind = 2982,
    CopperKind = 2983,
    WhichKind = 2984,
    HowManyTurns = 2985,
    KindAndAmount = 2986,
    AfterTarget = 2987,
    NoTurnsLeft = 2989,
    TooFewOwned = 2991,
    TooManyTurns = 2992,
    BeforeTarget = 2994,
    Blessing = 2995,
    NothingMade = 3141,
};
}

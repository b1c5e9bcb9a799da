#pragma once

#include "common/Texts.h"

namespace WishText
{
enum : int
{
    NoUsesLeft = 719,
    NotLoaded = 2640,
    AllWished = 2642,
    Resting = 2644,    // wishes made, and of a day
    SkipRest = 2645,   // the price
    Refused = 2646,
    StillResting = 2647,
    NoRoom = 2648,
    LastWish = 2649,
    PlainWish = 2650,
    PlainGain = 2651,
    SilverWish = 2652,
    SilverGain = 2653,
    StarWish = 2654,
    Gain = 2655,
    ThirdWish = 2656,
    EnergyWish = 2657,
    GiftWish = 2658,
    Count = 2659,   // wishes made, and of a day
    Title = 2660,
    Energy = 2661,
    StarStones = 2662,
    Silver = 2663,
    Gift = 2665,
    VipNotice = 2666,
    Notice = 2667,
    RestIsOver = 2669,
    ClearRestFor = 2670,   // the price
    ClearRestHint = 2671,
    VipNoRest = 3219,
    VipNoCost = 3220,
};
}

namespace StarText
{
enum : int
{
    FewStars = 1322,   // up to six; the next three are for seven, eight and nine
    Title = 1326,
    Summon = 1327,
    Collect = 1328,
    Lucky = 1329,
    PaidLuck = 1330,
    StarStones = 1331,
    FreeLuck = 1332,
    SummonsLeft = 1333,
    PayForLuck = 1334,
    TryLuck = 1336,
    Reward = 1337,   // the name of so many stars, and their stones
    AllLit = 1338,
    Gained = 1339,   // stones
    NoneLeft = 1340,
    ToStarSigns = 1341,
    SummonRefused = 1342,
    CollectFirst = 1343,
    NoSummons = 1344,
    SummonFirst = 1345,
    NotOpen = 1346,
    NoMoreLuck = 1347,
    TableMissing = 1348,
};
}

namespace TreasureText
{
enum : int
{
    BagFull = 1686,
    Exchange = 2766,
    OpenOnce = 2767,
    OpenMany = 2768,
    Take = 2769,
    OneDraw = 2770,
    BeforeUses = 2771,
    AfterUses = 2772,
    ManyDraws = 2773,
    ExchangeTitle = 2774,
    Points = 2775,
    ExchangesLeft = 2776,
    Unlimited = 2777,
    Buy = 2779,
    HasDrawn = 2781,
    Taken = 2783,
    Bought = 2784,
    NoDrawsLeft = 2785,
    TakeFirst = 2786,
    NothingToTake = 2787,
    NoSuchThing = 2788,
    TooFewPoints = 2789,
    SoldOut = 2790,
    DrawFor = 2846,   // the price
    BuyFor = 3138,    // the price
    Gold = 3139,
};
}

namespace FestivalText
{
enum : int
{
    TitleGained = 269,
    BagFull = 325,
    PointsShop = 2913,
    BuyTitle = 2923,
    TitleGives = 2928,
    ConfirmTitle = 2930,
    EggsTitle = 2942,
    Points = 2943,
    FirstEgg = 2944,   // of three
    Smashes = 2947,    // towards the title, used, allowed
    FirstRule = 2948,
    SecondRule = 2949,
    BeforeAllowed = 2950,
    AfterAllowed = 2951,
    FourthRule = 2952,
    FifthRule = 2953,
    TitleNeeds = 2954,   // smashes
    TitleCosts = 2955,   // smashes, gold
    NoSmashesLeft = 2956,
    Won = 2957,
    TooFewSmashes = 2958,   // the smashes needed
    TitleOwned = 2962,
    SmashFor = 2963,   // the price
};
}

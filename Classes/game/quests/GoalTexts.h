#pragma once

// What the goals of quests are called.
namespace GoalText
{
enum : int
{
    // Short, for the tracker and for links
    Arena = 999,
    Inlay = 1266,
    Synthesis = 1267,
    Friends = 1627,
    UndergroundCity = 2140,
    AnyDungeon = 2429,
    Alchemy = 2430,
    Enhancement = 2431,
    Reroll = 2432,
    Decomposition = 2433,
    Culture = 2434,
    StarSigns = 2435,
    Runes = 2436,
    Store = 2437,
    TrialLand = 2438,
    PeakDuel = 2439,
    Trader = 2440,
    Inscriptions = 2441,
    Army = 2822,
    SecretShop = 2823,

    // Before a link on the sheet of a quest
    In = 2444,
    Kill = 2445,
    Clear = 2446,
    Collect = 2447,
    Use = 2448,
    Wear = 2449,
    Inscribe = 2450,
    MakeFriends = 2824,
    JoinArmy = 2825,
    BuyInSecretShop = 2826,
    // These take the target and the amount.
    ReachEnhancement = 2827,
    ReachRunes = 2828,
    ReachCulture = 2829,
    ReachStarSigns = 2830,
    ReachJewels = 2831,

    // Of daily tasks. They take how much is done and how much is needed, the first three after a name.
    DailyKills = 1584,
    DailyDrops = 1585,
    DailyDungeon = 1586,
    DailyAnyDungeon = 1587,
    DailyAlchemy = 1588,
    DailyEnhancement = 1589,
    DailyReroll = 1590,
    DailyDecomposition = 1591,
    DailySynthesis = 1592,
    DailyCulture = 1593,
    DailyStarSigns = 1594,
    DailyRunes = 1595,
    DailyArena = 1596,
    DailyUndergroundCity = 1597,
    DailyTrialLand = 1598,
    DailyInlay = 1599,
    DailyPeakDuel = 1600,

    // Around the target and the amount, in the suggestions
    JewelsOfLevel = 193,
    PiecesEnhancedTo = 2814,
    Level = 2815,
    RunesOfLevel = 2816,
    AttributesTrainedTo = 2817,
    SignsLitTo = 2818,
    AfterJewelLevel = 2820,
    Inlaid = 2821,
};
}

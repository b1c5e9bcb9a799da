/*
 * Numbers the texts of the quest window, of the suggestions and of the daily quests, for use with
 * text and formatText. The enums are unscoped with int beneath, so their values pass as plain int,
 * while the namespaces keep equal names apart: Title is 2451 in TaskText but 1562 in DailyText.
 */
#pragma once

namespace TaskText
{
enum : int
{
    // The quest window
    Target = 1567,
    GiveUp = 1572,
    Accept = 1575,
    HandIn = 1578,
    IsComplete = 1932,
    IsRunning = 1934,
    Description = 2418,
    RewardSilver = 2419,
    RewardExperience = 2420,
    Reward = 2421,
    Follow = 2422,
    HandedInTo = 2423,
    GivenBy = 2424,
    // The question asked before a quest is given up; GiveUp is the title of that box.
    ReallyGiveUp = 2425,
    // Takes the lowest level of the quest, as OfferedAtLevel does.
    AnnouncedForLevel = 2426,
    IsOffered = 2427,
    OfferedAtLevel = 2428,
    MainQuests = 2442,
    BranchQuests = 2443,
    Title = 2451,
    Taken = 2452,
    Available = 2453,
    DailyQuests = 2812,
};
}

// When there is no quest to follow
namespace SuggestionText
{
enum : int
{
    Go = 2342,
    Upgrade = 2399,
    HowToLevel = 2400,
    StarGuide = 2401,
    MoneyGuide = 2402,
    DoneToday = 2409,
    WishTree = 2410,
    UndergroundCity = 2411,
    Dungeons = 2412,
    EnergyLeft = 2413,
    Rest = 2414,
    RestIs = 2415,
    Unlimited = 2416,
    HardOnes = 2417,
    HowToGrow = 2813,
    DailyTasks = 3178,
};
}

namespace DailyText
{
enum : int
{
    Spend = 66,
    BoundGoldFirst = 1518,
    Title = 1562,
    ChooseOne = 1563,
    DoneToday = 1564,
    NewOnesIn = 1565,
    Refresh = 1566,
    StarsNote = 1568,
    Reward = 1569,
    Silver = 1570,
    Experience = 1571,
    FinishAtOnce = 1573,
    AddStar = 1574,
    Go = 1576,
    Done = 1577,
    NoneLeftToday = 1579,
    PaidInGold = 1582,
    GoldForStar = 1583,
    StarAdded = 1601,
    StarFailed = 1602,
    AskToFinish = 1603,
    AskToRefresh = 1605,
    ColorsNote = 3187,
};
}

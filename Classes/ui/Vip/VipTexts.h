#pragma once

namespace VipText
{
enum : int
{
    Opened = 2534,
    Renewed = 2535,
    Given = 2536,
    PromptsMissing = 2543,
    Title = 2551,

    // The window of a new level
    AboutVip = 2539,
    Recharge = 2540,
    LevelPrivileges = 2541,
    LevelUpHint = 2542,
    Go = 2544,
    ExpiryStart = 2545,
    ExpiryDays = 2546,
    ExpiryEnd = 2547,

    // Buying a term
    Friends = 866,
    HalfYear = 2548,
    ThreeMonths = 2549,
    OneMonth = 2550,
    LevelUpQuestion = 2552,   // the level, the amount
    HighestLevel = 2553,
    ForMyself = 2554,
    ForAFriend = 2555,
    TermPrice = 2559,
    Introduction = 2576,
    Renew = 2577,
    Open = 2579,
    RenewQuestion = 2616,
    OpenQuestion = 2617,
    NamePlaceholder = 2619,
    Name = 2620,
    NameAgain = 2621,
    Give = 2622,
    GiveQuestion = 2623,
    NamesDiffer = 2624,
    NameMissing = 2625,
    NoGoldToGive = 2626,

    // The introduction
    BackToRenewal = 2562,
    BackToPurchase = 2563,
    IntroductionTab = 2564,
    LevelsTab = 2565,
    FirstSpecial = 2566,   // of four
    Description = 2571,
    PlainDescription = 7862,
    PowersMissing = 2572,

    // The levels and their gifts
    ScoreMissing = 3230,
    ForNextLevel = 3231,
    Privileges = 3232,
    ScoreNeeded = 3233,   // the score, the level
    GiftPrice = 3234,     // the price, the level
    GiftName = 3235,
    GiftOnlyOnce = 3236,
    GiftNeedsLevel = 3237,
    GiftQuestion = 3238,   // the price, the level
};
}

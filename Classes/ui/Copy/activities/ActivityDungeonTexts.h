/*
 * Names the numbers that text() and formatText() take, in a plain enum over int, so that a name
 * passes as a number without a cast. The namespace keeps such short names apart from those of
 * other windows.
 */
#pragma once

// The texts of the activity dungeons, the devil's dungeon, the secret realm and the holiday's menu.
namespace ActivityDungeonText
{
enum : int
{
    PaidInGold = 1582,
    Bought = 1898,
    BuyEntries = 2134,
    SecretRealm = 2761,
    MayBeFound = 2764,
    RealmEntries = 2833,
    CommonBox = 2835,
    // The legend joins this, a quoted question mark and CommonBox into one line.
    BoxWith = 2836,
    BoxesWith = 2840,
    RareBox = 2841,
    RenewedAt = 2842,
    EveryDay = 2843,
    Points = 2912,
    Exchange = 2913,
    DevilTime = 2915,
    FreeEntries = 2916,
    ResetsInAll = 2918,
    ResetsToday = 2919,
    ResetTitle = 2920,
    ResetCosts = 2921,
    NoMoreResets = 2924,
    ResetFor = 2925,
    ResetGold = 2926,
    HolidayTime = 2932,
    HolidayPoints = 2933,
    AfterEntries = 2964,
    ExtraRewards = 2965,
    EntryPrice = 2967,
    BuyEntryFor = 2968,
    Purchase = 2969,
    Beaten = 3116,
    Reset = 3117,
    EntriesLeft = 14422,
    Energy = 14423,
    BuyEntriesFor = 14552,
    NotSold = 14553,
};
}

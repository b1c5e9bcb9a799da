#pragma once

#include "common/Texts.h"

// The texts of the rewards for signing in, for coming back, for the time online and of the first seven days.
namespace DailyRewardText
{
enum : int
{
    ChestReached = 836,
    Days = 2127,
    Sunday = 2275,   // the first of seven
    ChestAt = 2282,
    SignIn = 2290,
    SignInRules = 2292,
    SignedSoFar = 2293,
    SignedIn = 2294,
    BecomeVip = 2295,
    VipGoodsIncluded = 2296,
    VipGoodsLocked = 2297,
    RaiseVip = 3240,

    Take = 837,
    Taken = 1953,
    LoginTitle = 2284,
    LoggedInFor = 2285,
    DaysInARow = 2287,
    BeforeDay = 2288,
    AfterDay = 2289,

    Claim = 694,
    Online = 893,
    BoxReady = 1947,
    BoxMinutes = 1948,
    OnlineTitle = 1949,
    MinutesForThese = 1951,
    NextGiftIn = 1954,   // hours, minutes, seconds

    SevenDaysTitle = 2238,
    FirstDay = 2239,   // the first of seven
    TakeDay = 2246,
    DayTaken = 2247,
    DayTakenAlready = 2248,
    DayNotReached = 2249,
    NoRoomForDay = 2250,
    TableMissing = 2251,
    TableEmpty = 2252,
    TableForeign = 2253,
};
}

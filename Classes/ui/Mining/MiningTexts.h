/*
 * Gives names to the numbers under which the mining windows look up their texts. They are grouped
 * by where they are shown, so the numbers follow no order.
 */
#pragma once

#include "common/Texts.h"

namespace MiningText
{
// Unscoped and based on int, so that a name can be passed straight to text() or stand in a table
// of numbers.
enum : int
{
    // The panel
    MinesLeft = 2684,
    RobberiesLeft = 3270,
    Times = 2686,
    HelpAgainIn = 1906,
    MayHelp = 2688,
    OwnMine = 2685,
    OwnMineEndsIn = 1904,
    HelpedMine = 2687,
    HelpedMineEndsIn = 1909,
    Dig = 2689,
    Invite = 1920,
    InviteEverybody = 1903,
    Invited = 868,
    SpeedUp = 1513,
    BeforeSpeedUpPrice = 1907,
    AfterSpeedUpPrice = 1908,
    OwnMineEnded = 1910,
    HelpedMineEnded = 1911,

    // Somebody's mine
    Level = 741,
    Army = 1921,
    Kind = 1922,
    TimeLeft = 1522,
    Robberies = 3271,
    Helpers = 1923,
    Help = 1924,
    Rob = 3272,

    // Choosing one
    FindTitle = 2680,
    Yield = 2682,
    Description = 2683,
    // Put directly behind the number of the yield, without a space in between.
    YieldUnit = 784,
    FindNote = 3273,
    Occupy = 1914,
    OccupyQuestion = 3274,

    // Refusals
    NoSuchMine = 3275,
    NotOwnMine = 3276,
    MineOver = 3277,
    NothingToHelp = 3278,
    // Serves two refusals, of helping and of robbing.
    Busy = 3279,
    NoRobberyLeft = 3280,
    NothingToRob = 3281,
    RobbingOwnMine = 3282,
    RobbedOut = 3283,
    RobbedBefore = 3284,
    BeingRobbed = 3285,
};
}

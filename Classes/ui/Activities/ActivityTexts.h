#pragma once

#include "common/Texts.h"

// The texts of the activity hub and of the list of activities.
namespace ActivityText
{
enum : int
{
    Over = 981,
    Running = 1142,
    TimeLeft = 1544,
    Hours = 1559,   // from hour and minute to hour and minute
    NotRunning = 1560,
    Available = 1561,

    NoRoom = 688,
    TakenAlready = 689,
    NotEarned = 690,
    HasEnded = 691,
    Received = 692,
    Claim = 694,
    TierEnded = 695,
    TierNotReached = 696,
    TierTaken = 697,
    Rewards = 698,
    Rules = 699,
    Description = 700,
    Period = 701,
    Date = 702,   // year, month, day
    Title = 3258,
};
}

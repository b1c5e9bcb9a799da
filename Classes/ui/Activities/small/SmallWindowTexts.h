/*
 * Numbers of the small windows' texts, with a namespace for each group so that a name such as
 * Title can stand in several of them.
 */
#pragma once

#include "common/Texts.h"

namespace InboxText
{
enum : int
{
    Title = 1824,
    AcceptAll = 1825,
};
}

namespace RewardCodeText
{
enum : int
{
    Title = 1607,
    Send = 1608,
    Hint = 1609,
};
}

namespace StatueText
{
enum : int
{
    TakeReward = 837,
    View = 883,
    Power = 1400,
    WorshipHint = 3293,
    Worship = 3294,
    StatueOf = 3295,     // the name
    Worshipped = 3296,   // how often
    Nobody = 3297,
    Title = 3300,
    Score = 3301,
};
}

namespace ControlsText
{
enum : int
{
    HowToPlay = 2673,
};
}

#pragma once

namespace AssistantText
{
enum : int
{
    InOpeningTime = 978,   // a piece of OpensAt, and of no button's caption
    Unfinished = 979,
    Finished = 980,
    Done = 981,
    Vitality = 982,
    DoMore = 983,
    Claimed = 984,
    Claim = 985,
    Needs = 986,
    Title = 987,
    RewardClaimed = 989,
    OpensAt = 990,
};
}

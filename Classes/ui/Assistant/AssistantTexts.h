#pragma once

namespace AssistantText
{
enum : int
{
    InOpeningTime = 978,   // stands in OpensAt and in no button's caption, which tells them apart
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

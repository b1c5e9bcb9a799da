#pragma once

namespace MetallurgyText
{
enum : int
{
    Question = 704,   // the price, the gain
    Batch20 = 705,
    Batch50 = 706,
    Batch100 = 707,
    BatchAll = 708,
    NoUsesLeft = 709,
    NextUse = 711,
    FreeUse = 712,   // the gain, the free uses left
    PaidUse = 713,   // the gain
    Transmute = 714,
    Batch = 715,
    Hint = 716,
    Gained = 717,
    Silver = 718,
    UsedUp = 719,
    TooMuchSilver = 720,
    BatchNeedsVip = 721,
    BatchRefused = 722,
    TooFewUses = 723,
};
}

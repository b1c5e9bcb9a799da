#pragma once

namespace TrialLandText
{
enum : int
{
    RulesCaption = 2492,
    Rules = 2494,
    StartsLeft = 2495,
    TimeLeft = 2496,   // minutes and seconds
    Start = 2497,
    Drops = 2498,
    AllOver = 2500,
    StartFirst = 2501,
    BeforeStage = 2502,
    AfterStage = 2503,
    RunsAlready = 2505,
    NoStartsLeft = 2506,
    ReallyStart = 2507,
    DroppedIn = 2508,
    Dropped = 2509,
    LeavingIn = 2511,   // the seconds and a closing bracket follow
};
}

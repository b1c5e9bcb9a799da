#pragma once

#include "engine/base/Clock.h"

// For spans of time. Unlike the time of day nobody sets it, and it goes on while the device sleeps.
inline int64_t stopwatchMilliseconds()
{
    return clockTicks() / 1000;
}
inline int64_t stopwatchSeconds()
{
    return clockTicks() / 1'000'000;
}

#pragma once

#include <sys/time.h>

#include <cstdint>
#include <ctime>

// The time of day.
timeval wallClock();
int64_t wallClockSeconds();
int64_t wallClockMilliseconds();
std::tm localTime(std::time_t seconds);

// The processor clock as the game means it: the real time that has passed, 1,000,000 ticks a second.
int64_t clockTicks();

// A tour and the tests put clocks of their own in their place; null: the real one again.
void setWallClock(timeval (*source)());
void setClockTicks(int64_t (*source)());

#pragma once

#include <sys/time.h>

#include <cstdint>
#include <ctime>

// The time of day.
timeval wallClock();
int64_t wallClockSeconds();
int64_t wallClockMilliseconds();
std::tm localTime(std::time_t seconds);

// Microseconds since a fixed moment, the device's sleep included. Setting the time of day doesn't touch them.
int64_t clockTicks();

// A tour and the tests put their own clocks in the place of these; null: the real one again.
void setWallClock(timeval (*source)());
void setClockTicks(int64_t (*source)());

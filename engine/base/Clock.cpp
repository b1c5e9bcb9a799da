/*
 * Reads the time of day and the ticks each through a replaceable function. Seconds and
 * milliseconds both go through wallClock, so a replaced source reaches them too.
 */
#include "engine/base/Clock.h"

#include <atomic>

namespace
{
int64_t passedTicks()
{
    timespec now;
    clock_gettime(CLOCK_BOOTTIME, &now);   // CLOCK_MONOTONIC stops while the device sleeps
    // Widened before it is multiplied, as 32 bits of microseconds run over after 36 minutes. 2 s
    // and 5999 ns give 2,000,005.
    return now.tv_sec * int64_t(1'000'000) + now.tv_nsec / 1000;
}

timeval timeOfDay()
{
    timeval now;
    gettimeofday(&now, nullptr);
    return now;
}

// Atomic, so a source can be replaced while another thread reads the clock.
std::atomic<int64_t (*)()> ticks = passedTicks;
std::atomic<timeval (*)()> wall = timeOfDay;
}

timeval wallClock()
{
    return wall.load()();
}

int64_t wallClockSeconds()
{
    return wallClock().tv_sec;
}

int64_t wallClockMilliseconds()
{
    timeval now = wallClock();
    return int64_t(now.tv_sec) * 1000 + now.tv_usec / 1000;
}

std::tm localTime(std::time_t seconds)
{
    std::tm time{};
    tzset();   // the device may have come into another time zone
    localtime_r(&seconds, &time);
    return time;
}

int64_t clockTicks()
{
    return ticks.load()();
}

void setWallClock(timeval (*source)())
{
    wall = source ? source : timeOfDay;
}

void setClockTicks(int64_t (*source)())
{
    ticks = source ? source : passedTicks;
}

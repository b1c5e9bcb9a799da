#pragma once

#include "engine/base/Clock.h"

#include <utility>

namespace sample
{
// A time to come, of which the client is told how far off it is.
class Deadline
{
public:
    Deadline() = default;   // it has passed
    explicit Deadline(int seconds) { setIn(seconds); }

    void setIn(int seconds) { m_time = wallClockMilliseconds() + 1000 * int64_t(seconds); }
    int secondsLeft() const
    {
        return int(std::max<int64_t>(m_time - wallClockMilliseconds() + 999, 0) / 1000);
    }

private:
    int64_t m_time = 0;
};

// The end of the server's day, after which what may be done so often a day begins anew.
class Midnight
{
public:
    static int secondsLeft() { return int(Day - wallClockSeconds() % Day); }
    static int64_t today() { return wallClockSeconds() / Day; }
    bool hasPassed()   // since it was last asked
    {
        return std::exchange(m_day, today()) != today();
    }

private:
    static constexpr int64_t Day = 24 * 3600;

    int64_t m_day = today();
};
}

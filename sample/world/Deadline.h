#pragma once

#include "engine/base/Clock.h"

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
}

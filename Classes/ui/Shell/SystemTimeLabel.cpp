/*
 * Asks the clock once a second and writes the local time anew only if the second has changed.
 */
#include "ui/Shell/SystemTimeLabel.h"

#include "common/text/TimeText.h"
#include "engine/base/Clock.h"

#include <ctime>

SystemTimeLabel* SystemTimeLabel::create()
{
    return created(new SystemTimeLabel);
}

bool SystemTimeLabel::init()
{
    if (!Label::init("", "Arial", 20, {.outline = 3})) return false;
    setSystemTime();
    schedule(&SystemTimeLabel::setSystemTime, 1);
    return true;
}

void SystemTimeLabel::setSystemTime()
{
    const int64_t now = wallClockSeconds();
    if (std::exchange(m_shown, now) == now) return;   // a rest is made up for second by second
    const std::tm local = localTime(now);
    // Seconds since midnight: 14:05:09 gives (14 * 60 + 5) * 60 + 9 = 50709.
    setText(hoursText((local.tm_hour * 60 + local.tm_min) * 60 + local.tm_sec));
}

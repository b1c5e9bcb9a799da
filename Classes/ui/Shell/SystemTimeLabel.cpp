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
    const std::tm local = localTime(wallClockSeconds());
    setText(hoursText((local.tm_hour * 60 + local.tm_min) * 60 + local.tm_sec));
}

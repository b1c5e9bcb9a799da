#include "common/time/GameTime.h"

#include "engine/base/Clock.h"

#include <cstdio>

GameTime* GameTime::getInstance()
{
    static auto& instance = *new GameTime;
    return &instance;
}

void GameTime::setNativeTimeNow()
{
    m_nativeTime = wallClock().tv_sec;
}

void GameTime::setSystemTime(long seconds)
{
    m_offset = seconds - m_nativeTime;
    m_valid = true;
    std::printf("system:%ld native:%ld system-native:%ld\n", seconds, m_nativeTime, m_offset);
}

long GameTime::getSystemTime() const
{
    return wallClock().tv_sec + m_offset;
}

tm* GameTime::getTM(long seconds) const
{
    const time_t time = seconds;
    return std::localtime(&time);
}

bool GameTime::getFullTime(std::string& text, long seconds) const
{
    if (seconds == 0 && !m_valid) return false;
    const tm* time = getTM(seconds ? seconds : getSystemTime());
    if (!time) return false;
    char written[64];
    text.assign(written, std::strftime(written, sizeof written, "%Y-%m-%d %H:%M", time));
    return true;
}

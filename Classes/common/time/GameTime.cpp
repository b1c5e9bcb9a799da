/*
 * Keeps the server's time by adding the stopwatch seconds since a stored moment to the time the
 * server gave. setNativeTimeNow stores that moment and setSystemTime the time, so a login needs
 * both, the moment first because the log line uses it. Until setSystemTime has run, getSystemTime
 * gives the device's clock.
 */
#include "common/time/GameTime.h"

#include "engine/base/Stopwatch.h"

#include <cstdio>

GameTime* GameTime::getInstance()
{
    static auto& instance = *new GameTime;
    return &instance;
}

void GameTime::setNativeTimeNow()
{
    m_nativeTime = wallClockSeconds();
    m_moment = stopwatchSeconds();
}

void GameTime::setSystemTime(long seconds)
{
    m_systemTime = seconds;
    m_valid = true;
    std::printf("system:%ld native:%ld system-native:%ld\n", seconds, m_nativeTime, seconds - m_nativeTime);
}

long GameTime::getSystemTime() const
{
    return m_valid ? m_systemTime + stopwatchSeconds() - m_moment : wallClockSeconds();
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
    // strftime returns the length without the closing zero, just what assign needs.
    text.assign(written, std::strftime(written, sizeof written, "%Y-%m-%d %H:%M", time));
    return true;
}

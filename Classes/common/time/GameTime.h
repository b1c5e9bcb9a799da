#pragma once

#include <ctime>
#include <string>

// The game server's clock in seconds since 1970, for days, periods and dates. A login sets it; until the next
// one it keeps its distance from the device's clock. Countdowns in fights use Timer.
class GameTime
{
public:
    static GameTime* getInstance();

    void setNativeTimeNow();   // when the server's time was taken
    void setSystemTime(long seconds);
    long getSystemTime() const;   // the device's time before the first login

    // The local time of a moment, which the next call overwrites; null when there is none.
    tm* getTM(long seconds) const;

    // Writes a moment as "2024-02-29 13:05"; 0 is now, which fails before the first login.
    bool getFullTime(std::string& text, long seconds) const;

private:
    long m_nativeTime = 0;
    long m_offset = 0;   // of the server's clock from the device's
    bool m_valid = false;
};

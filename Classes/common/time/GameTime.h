#pragma once

#include <ctime>
#include <string>

// The game server's clock in seconds since 1970, for days, periods and dates. A login sets it; from then on
// it goes by the stopwatch, since the device's clock may be set meanwhile. Countdowns in fights use Timer.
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
    long m_nativeTime = 0;   // the device's, for the log
    long m_systemTime = 0;   // the server's at the login
    long m_moment = 0;       // the stopwatch's, then
    bool m_valid = false;
};

#pragma once

#include "engine/base/Object.h"

#include <map>
#include <string>

class CReadNetData;

// The game server's clock in milliseconds, for movement, fights and countdowns. It goes by the stopwatch, and
// asks the server for the time every five seconds. The fastest answer counts, until the clocks may have
// drifted apart by more than a later one is slower. An answer counts from when it arrived: behind a loading
// screen it waits for seconds.
class Timer : public Object
{
public:
    static Timer* getInstance();
    Timer();

    void run() { m_bRunnig = true; }
    void stop() { m_bRunnig = false; }   // unused
    void setup();                        // the next question follows in five seconds

    double getServerTime() const;                                    // 0 until the server has told it
    double getRunTime() const { return getServerTime(); }            // unused
    double getCurrentDelayTime() const { return m_currDelayTime; }   // of the last answer, there and back
    void resetServerTime();                                          // for a new connection

    // When the server started the session, in seconds, and those in which the game has run since: rests in
    // the background don't count.
    double getInitServerTime() const { return m_initServerTime; }   // unused
    void setInitServerTime(double seconds) { m_initServerTime = seconds; }

    // Asks the server; false when the timer does not run.
    bool synchServerTime();
    void updateTimer(float) { synchServerTime(); }   // unused

    // Named moments, such as the ends of cooldowns: `offset` milliseconds from now. Their delay is negative
    // until they have come; one that was never recorded came at 0.
    void recordTime(const std::string& group, const std::string& key, double offset);
    double getDelayOfRecordTime(const std::string& group, const std::string& key) const;
    void clearRecordTime(const std::string& group) { m_records.erase(group); }

private:
    void updateServerTime(float seconds);
    void onGetServerTime(const CReadNetData& packet);
    double getServerTimeAt(double moment) const;

    bool m_bRunnig = false;
    double m_serverTime = 0;   // at the last answer that was believed
    double m_moment = 0;       // the stopwatch's, then
    double m_currDelayTime = 0;
    double m_bestDelayTime = 0;   // 0: none yet
    double m_initServerTime = 0;
    std::map<std::string, std::map<std::string, double>> m_records;
};

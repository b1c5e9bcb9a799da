#pragma once

#include "engine/base/Handler.h"
#include "engine/base/Object.h"

enum MineTimerEvent : int
{
    MINE_TIMER_START,
    MINE_TIMER_UPDATE,   // there is time left
    MINE_TIMER_STOP,     // also of one that didn't run
    MINE_TIMER_END,      // after the stop, when the time has run out
};

// A countdown of seconds. Its listener gets each event with the time left.
class MineTimer : public Object
{
public:
    template <class Owner, class Function>
    void setMineTimerEvents(Owner* owner, Function function)
    {
        m_listener = {owner, function};
    }
    void setInterval(int seconds) { m_interval = seconds; }   // from the next start on
    void setTime(long long seconds) { m_remaining = float(seconds); }
    long long getTime() const { return static_cast<long long>(m_remaining); }

    void startTimer();
    void stopTimer();
    void refereshTimer(long long seconds);   // stops it, and starts anew if that is any time at all

private:
    void __updateTimer(float elapsed);

    float m_remaining = 0;
    int m_interval = 0;
    Handler<MineTimerEvent, float> m_listener;
};

void getFormatTimeStr(long long seconds, std::string& text);   // appends "02:05", without the hours
std::string mineTimeText(float seconds);

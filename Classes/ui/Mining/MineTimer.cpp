/*
 * Counts seconds down through the scheduler and tells its listener of each stage. A run of 2
 * seconds at an interval of 1 gives START, UPDATE with 2, UPDATE with 1, then STOP and END with 0.
 */
#include "ui/Mining/MineTimer.h"

#include "common/nodes/TimerView.h"
#include "engine/scene/Scheduler.h"

void MineTimer::startTimer()
{
    m_listener(MINE_TIMER_START, m_remaining);
    // Reports the full time at once instead of after the first interval. With no time left it ends
    // the countdown right here, so the check below must not schedule it again.
    __updateTimer(0);
    if (m_remaining > 0) Scheduler::get().schedule({this, &MineTimer::__updateTimer}, float(m_interval));
}

void MineTimer::stopTimer()
{
    Scheduler::get().cancelAll(this);
    m_listener(MINE_TIMER_STOP, m_remaining);
}

void MineTimer::refereshTimer(long long seconds)
{
    stopTimer();
    setTime(std::max(seconds, 0LL));
    // With nothing left the listener gets only the STOP from above, and no END.
    if (seconds > 0) startTimer();
}

void MineTimer::__updateTimer(float elapsed)
{
    m_remaining = std::max(0.f, m_remaining - elapsed);
    if (m_remaining > 0) return m_listener(MINE_TIMER_UPDATE, m_remaining);
    stopTimer();
    m_listener(MINE_TIMER_END, m_remaining);
}

void getFormatTimeStr(long long seconds, std::string& text)
{
    // 3725 seconds leave 125, which is shown as 02:05.
    text += TimerView::formatTimeBySecond(int(seconds % 3600));
}

std::string mineTimeText(float seconds)
{
    std::string text;
    getFormatTimeStr(static_cast<long long>(seconds), text);
    return text;
}

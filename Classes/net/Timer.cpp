/*
 * Estimates the server's clock by adding to the last accepted server time what the stopwatch has
 * advanced since. The scheduler calls updateServerTime, which sends the current estimate if the
 * timer runs. The answer brings that estimate back with the server's time, and onGetServerTime
 * works out the round trip from it and may correct the clock. The recorded moments are measured on
 * the same clock.
 */
#include "net/Timer.h"

#include "common/Notices.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/scene/Scheduler.h"
#include "net/MessageIds.h"
#include "net/NetMediator.h"
#include "net/common/EncoderStandard.h"
#include "net/common/ReadNetData.h"

namespace
{
constexpr double Lifetime = 10 * 60 * 1000;   // of an answer: two clocks may drift apart by seconds in a day

double millisecondsOf(int64_t ticks)
{
    // A tick is a microsecond here: 2500 of them make 2.5.
    return ticks / 1000.0;
}
}

Timer* Timer::getInstance()
{
    static auto& instance = *new Timer;
    return &instance;
}

Timer::Timer()
{
    setup();
    listen(NetNotice::ServerClock, &Timer::onGetServerTime);
}

void Timer::setup()
{
    Scheduler::get().cancel(this, MethodKey(&Timer::updateServerTime));
    Scheduler::get().schedule({this, &Timer::updateServerTime}, 5);
}

double Timer::getServerTime() const
{
    return getServerTimeAt(millisecondsOf(clockTicks()));
}

double Timer::getServerTimeAt(double moment) const
{
    // With a server time of 50000 set at moment 1000, moment 1200 gives 50200.
    return m_serverTime == 0 ? 0 : m_serverTime + moment - m_moment;
}

void Timer::resetServerTime()
{
    m_serverTime = m_bestDelayTime = 0;
}

void Timer::updateServerTime(float seconds)
{
    m_initServerTime += seconds;
    synchServerTime();
}

bool Timer::synchServerTime()
{
    if (!m_bRunnig)
    {
        logLine(" Timer:: m_bRunnig  = false ,timer is stoped");
        return false;
    }
    const double estimate = getServerTime();
    CEncoderStandard body;
    body.write(m_initServerTime);
    body.write(estimate);
    NetMediator::getInstance()->sendPack(MessageId::ServerClock, &body, false, 10, false);
    logLine(
        "<<<<<<<<<<<<<<<<< Timer:: syncServerTime : initServerTime = %f  >>>>>>>>>>>>>>>>>>>>>",
        m_initServerTime);
    logLine("<<<<<<<<<<<<<<<<< Timer:: syncServerTime : lastSendTime = %f  >>>>>>>>>>>>>>>>>>>>>", estimate);
    return true;
}

void Timer::onGetServerTime(const CReadNetData& packet)
{
    int unused;
    double server, asked;   // the estimate with which the question left
    if (!packet.read(unused, unused, server, asked)) return;

    const double arrival = millisecondsOf(packet.getReceiveTicks());
    const auto setServerTime = [&](double time) {
        m_serverTime = time;
        m_moment = arrival;
    };
    // A question sent before the server's time was known carries 0. It has no round trip to
    // measure, so the server's time is taken as it stands.
    if (asked == 0)
        setServerTime(server);
    else
    {
        m_currDelayTime = getServerTimeAt(arrival) - asked;
        // m_moment moves only when an answer is accepted, so this is the age of the clock's last
        // setting. With the best delay back at 0, this answer is accepted however slow it was.
        if (arrival - m_moment > Lifetime) m_bestDelayTime = 0;
        if (m_bestDelayTime <= 0 || m_bestDelayTime > m_currDelayTime)
        {
            m_bestDelayTime = m_currDelayTime;
            // Asked at 1000 and back at 1100, a server time of 1030 leaves 70 for the way back and
            // gives 1100, which is the estimate itself. The clock shifts only when the server's
            // time lies outside that span: 1200 sets 1200, and 900 sets 1000.
            const double wayThere = std::max(0.0, server - asked);
            setServerTime(server + std::max(0.0, m_currDelayTime - wayThere));
        }
    }
    logLine(
        " Timer::m_serverTime = %f, lastSendTime = %f, m_currDelayTime = %f, m_bestDelayTime = %f",
        m_serverTime, asked, m_currDelayTime, m_bestDelayTime);
}

void Timer::recordTime(const std::string& group, const std::string& key, double offset)
{
    m_records[group][key] = getServerTime() + offset;
}

double Timer::getDelayOfRecordTime(const std::string& group, const std::string& key) const
{
    const double now = getServerTime();
    auto records = m_records.find(group);
    if (records == m_records.end()) return now;
    auto moment = records->second.find(key);
    return moment == records->second.end() ? now : now - moment->second;
}

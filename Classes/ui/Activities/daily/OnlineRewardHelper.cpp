/*
 * Keeps the player's place among the online gifts and counts its seconds down between server
 * packets. A packet goes through readTime, which stores range and seconds, and then goOn, which
 * starts the countdown, reports that it stopped, or ends everything after the last range. The
 * windows and labels learn of changes by notices and read the values back through the getters.
 */
#include "ui/Activities/daily/OnlineRewardHelper.h"

#include "engine/scene/Scheduler.h"
#include "game/tables/CParseData.h"
#include "game/world/WorldNotices.h"
#include "net/common/ReadNetData.h"
#include "net/requests/EventRequests.h"
#include "ui/Activities/RewardEntries.h"
#include "ui/Activities/daily/DailyRewardNotices.h"

void OnlineItem::parse(const xmlNode* row)
{
    std::string item;
    logOthers(readAttributes(row, FIELDS(time, item, title)), "Not such onlineReward prop\n");
    rewards = splitRewards(item);
}

OnlineRewardHelper* OnlineRewardHelper::getInstance()
{
    static OnlineRewardHelper* instance = new OnlineRewardHelper;
    return instance;
}

OnlineRewardHelper::OnlineRewardHelper()
{
    listen(UiNotice::OnlineRewardTimer, &OnlineRewardHelper::onTimer);
    listen(UiNotice::OnlineReward, &OnlineRewardHelper::onReward);
    listen(WorldNotice::HeroLeft, &OnlineRewardHelper::forgetHero);
    parseTable("config/timeAward.xml", "times", "count", m_ranges, "timeAward xml file is empty\n");
}

void OnlineRewardHelper::requestOnlineRewardTime()
{
    NET_RequestOnlineReward();
}

void OnlineRewardHelper::getOnlineReward()
{
    NET_GetOnlineReward();
}

// Whole minutes, rounded down: 90 seconds give 1. It is 0 when the current range has no row, as
// after the last gift.
int OnlineRewardHelper::getTimeRangeMinute() const
{
    const OnlineItem* range = getCurrentOnlineItem();
    return range ? range->time / 60 : 0;
}

const OnlineItem* OnlineRewardHelper::getOnlineItemByTimeRange(int range) const
{
    return range >= 0 && range < int(m_ranges.size()) ? &m_ranges[range] : nullptr;
}

void OnlineRewardHelper::onTimer(const CReadNetData& packet)
{
    readTime(packet);
    goOn();
}

void OnlineRewardHelper::onReward(const CReadNetData& packet)
{
    readTime(packet);
    // Sent between readTime and goOn: listeners already find the new range, while a status of
    // counting is set only afterwards.
    notify(DailyRewardNotice::OnlineRewardTaken);
    goOn();
}

void OnlineRewardHelper::readTime(const CReadNetData& packet)
{
    packet.read(m_range, m_seconds);
    // Keeps the range within 0 to 5, where 5 means that no gift is left.
    m_range = std::clamp(m_range, 0, Ranges);
    if (m_range == Ranges)
        setStatus(OnlineRewardStatus::Finished);
    else if (m_seconds <= 0)
        setStatus(OnlineRewardStatus::Ready);
}

void OnlineRewardHelper::goOn()
{
    if (m_range == Ranges)
    {
        Scheduler::get().cancel(this, MethodKey(&OnlineRewardHelper::tick));
        // Both handlers run only here, so a window or label attached to them hears of the end once
        // the final range has been read.
        m_finishLabel();
        m_finishWindow();
    }
    else if (m_seconds > 0)
    {
        setStatus(OnlineRewardStatus::Counting);
        notify(DailyRewardNotice::OnlineStarted);
        Scheduler::get().schedule({this, &OnlineRewardHelper::tick}, 1);
    }
    else
        notify(DailyRewardNotice::OnlineStopped);
}

// Listeners are told before the second is taken off. From 3 they read 3, 2 and 1 on three ticks;
// the fourth finds 0, turns the status to Ready and cancels the schedule.
void OnlineRewardHelper::tick()
{
    if (m_seconds > 0)
    {
        notify(DailyRewardNotice::OnlineSecond);
        --m_seconds;
        return;
    }
    setStatus(OnlineRewardStatus::Ready);
    notify(DailyRewardNotice::OnlineStopped);
    Scheduler::get().cancel(this, MethodKey(&OnlineRewardHelper::tick));
}

// Stops the countdown so that it can't run on for the next hero. The status is set directly,
// without the notice that setStatus would send; the table of ranges stays.
void OnlineRewardHelper::forgetHero()
{
    Scheduler::get().cancelAll(this);
    m_range = m_seconds = 0;
    m_status = OnlineRewardStatus::Unknown;
}

void OnlineRewardHelper::setStatus(OnlineRewardStatus status)
{
    m_status = status;
    notify(UiNotice::DailyRewards);
}

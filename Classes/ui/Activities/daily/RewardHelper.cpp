/*
 * Loads the sign-in and login rewards once from a table and holds what the server says the player
 * has signed or taken. Calendar answers arrive in onSignInRecord, are kept if they concern the
 * current month, and are passed on to listeners for whichever month was asked. Login days come in
 * separately through setLoginDayAndLoginRewardInfo, one bit for each taken day. The questions
 * about today or open rewards are answered from this stored state alone, without asking the
 * server.
 */
#include "ui/Activities/daily/RewardHelper.h"

#include "common/time/GameTime.h"
#include "engine/base/Clock.h"
#include "game/tables/CParseData.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetPlayerSignDetailProto.pb.h"
#include "ui/Activities/RewardEntries.h"
#include "ui/Activities/daily/DailyRewardNotices.h"

namespace
{
using Goods = std::vector<_ComRewardInfo>;

Reward readCumulation(const xmlNode* row)
{
    int day = 0;
    std::string goods, vip;
    logOthers(readAttributes(row, FIELDS(day, goods, vip)), "Not such cumulation prop\n");
    return {day, splitRewards(goods), splitRewards(vip)};
}

_ComRewardInfo readPoolItem(const xmlNode* row)
{
    int id = 0, count = 0;
    logOthers(readAttributes(row, FIELDS(id, count)), "Not such item prop\n");
    return {id, count};
}

// Numbers count from 1, and those outside the pool are skipped: from a pool of three, the numbers
// 1, 3 and 7 pick the first and third items. A repeated number picks its item again.
Goods pick(const Goods& pool, const std::vector<int>& numbers)
{
    Goods picked;
    for (int number : numbers)
        if (number >= 1 && number <= int(pool.size())) picked.push_back(pool[number - 1]);
    return picked;
}

Reward readEveryday(const xmlNode* row, const Goods& pool)
{
    int day = 0;
    std::vector<int> goods, vipgoods;
    logOthers(readAttributes(row, FIELDS(day, goods, vipgoods)), "Not such cumulation prop\n");
    return {day, pick(pool, goods), pick(pool, vipgoods)};
}
}

YearMonth YearMonth::of(long seconds)
{
    // tm counts years from 1900 and months from 0, hence the two additions below.
    const tm time = localTime(seconds);
    return {time.tm_year + 1900, time.tm_mon + 1};
}

YearMonth YearMonth::now()
{
    return of(GameTime::getInstance()->getSystemTime());
}

// Counts in months from year 0, with the month made zero-based for the division. November 2024
// plus 3 is 24301, which gives 2025 and remainder 1, so February 2025. Negative steps work too:
// January 2024 minus 1 is 24287, December 2023.
YearMonth YearMonth::plus(int months) const
{
    const int all = year * 12 + month - 1 + months;
    return {all / 12, all % 12 + 1};
}

int dayOfToday()
{
    return localTime(GameTime::getInstance()->getSystemTime()).tm_mday;
}

RewardHelper* RewardHelper::getInstance()
{
    static RewardHelper* instance = new RewardHelper;
    return instance;
}

RewardHelper::RewardHelper()
{
    readTable();
    listen(UiNotice::SignInCalendar, &RewardHelper::onSignInRecord);
}

void RewardHelper::readTable()
{
    const CParseData file(File, "landing", "signIn xml file is empty\n");
    Goods pool;
    for (const xmlNode* group : childrenOf(file.root, "cumulations"))
        for (const xmlNode* row : childrenOf(group, "cumulation"))
            m_cumulations.push_back(readCumulation(row));
    // The pool has to be complete before the everydays are read, as their rows name goods by their
    // number in it.
    for (const xmlNode* group : childrenOf(file.root, "everydaysgoods"))
        for (const xmlNode* row : childrenOf(group, "item")) pool.push_back(readPoolItem(row));
    for (const xmlNode* group : childrenOf(file.root, "everydays"))
        for (const xmlNode* row : childrenOf(group, "everyday"))
            m_everydays.push_back(readEveryday(row, pool));
}

// Forgets only what belongs to the player. The tables and the notifier stay, since the constructor
// reads the tables just once.
void RewardHelper::clear()
{
    m_thisMonth = {};
    m_loginDay = m_takenBits = 0;
    m_hasLoginDays = false;
}

void RewardHelper::requestNetSignInData(YearMonth month)
{
    tell(MessageId::SignInCalendar, month.year, month.month);
}

void RewardHelper::onSignInRecord(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::getPlayerSignDetail::GetPlayerSignDetail>();
    SignInDetail record{{message.year(), message.month()}, {message.days().begin(), message.days().end()}};
    // Another month must not replace this one, or isTodayAlreadySignIn would answer from the wrong
    // days. It is stored before the notices, so listeners already see the new state.
    if (record.month == YearMonth::now()) m_thisMonth = record;
    notify(UiNotice::DailyRewards);
    notify(DailyRewardNotice::SignInMonth, 0, record);
}

bool RewardHelper::isTodayAlreadySignIn() const
{
    // The month is compared as well, because a record kept past the end of its month could hold
    // the same day number.
    return m_thisMonth.month == YearMonth::now() && std::ranges::count(m_thisMonth.days, dayOfToday()) > 0;
}

// Points into m_cumulations, which is filled only in the constructor, so the pointer stays good.
// If two rows share a day, the first is found.
const Reward* RewardHelper::getCumulationByDay(int day) const
{
    const auto found = std::ranges::find(m_cumulations, day, &Reward::day);
    return found == m_cumulations.end() ? nullptr : &*found;
}

// The values are stored before the notifier is called, so that it can read them back.
void RewardHelper::setLoginDayAndLoginRewardInfo(int day, char takenBits)
{
    m_hasLoginDays = true;
    m_loginDay = day;
    m_takenBits = takenBits;
    m_onLoginDays();
}

// Day 1 is the lowest bit. Bits 00101 mean that days 1 and 3 are taken. Day 7 is treated as day 5
// and looks at the fifth bit; days below 1 are never taken.
bool RewardHelper::isDayGetReward(int day) const
{
    return day >= 1 && (m_takenBits >> (std::min(day, LoginDays) - 1) & 1);
}

// True if a day reached so far is still untaken: on login day 3 with bits 011, day 3 is open.
// Before the server has told the days it is false.
bool RewardHelper::isContinuousLoginHaveReward() const
{
    if (!m_hasLoginDays) return false;
    for (int day = 1; day <= std::min(m_loginDay, LoginDays); ++day)
        if (!isDayGetReward(day)) return true;
    return false;
}

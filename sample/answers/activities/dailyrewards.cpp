/*
 * Handles three separate kinds of daily reward: the sign-in calendar, the rewards for days in a
 * row, and the first seven days. All three keep their progress in DailyRewards, the first as a
 * flag, the second as a bit mask and the third as a string with one character a day. The handlers
 * check a claim, give the goods, record it and answer. After a claim for a login day or one of the
 * seven days, the whole new state follows the reply.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/GetPlayerSignDetailProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Gifts.h"
#include "sample/world/Tables.h"

#include <ctime>
#include <sstream>

// Signing in, the rewards for coming back, and those of the first seven days.
namespace
{
using namespace sample;

constexpr Refusal SignedAlready{MessageId::SignIn, 1};
constexpr Refusal LoginTaken{MessageId::LoginReward, 1}, LoginTooSoon{MessageId::LoginReward, 2},
    LoginUnknown{MessageId::LoginReward, 3}, LoginNoRoom{MessageId::LoginReward, 4};
constexpr Refusal DayTaken{MessageId::SevenDayReward, 1}, DayNotReached{MessageId::SevenDayReward, 2},
    DayNoRoom{MessageId::SevenDayReward, 3};
// The states of a day in sevenDays. Any other character, such as the '2' used here, is treated as
// not reached.
constexpr char Ready = '0', Taken = '1';

struct DailyRewards
{
    explicit DailyRewards(const Hero& hero)
    {
        if (!hero.isVeteran()) return;
        today = 3;
        // Days 1 and 2 are taken, day 3 is ready, which matches today, and the rest are still to
        // come.
        sevenDays = "1102222";
    }

    bool hasSignedToday = false;
    int loginDay = 1;
    // A bit mask with day 1 in the lowest bit.
    char loginsTaken = 1;   // nothing waits, which would open its window at once
    int today = 1;
    std::string sevenDays = "0222222";   // from the first day
};

const std::vector<Row>& rowsOf(const std::string& group)
{
    return table("config/signIn").child(group)->children;
}

tm today()
{
    // time_t counts seconds here, while the clock gives milliseconds.
    const time_t now = wallClockMilliseconds() / 1000;
    tm date;
    return *localtime_r(&now, &date);
}

// The veteran has signed on every second day so far.
std::vector<int> signedDays(int year, int month)
{
    const tm now = today();
    // tm counts years from 1900 and months from 0.
    const bool isThisMonth = year == now.tm_year + 1900 && month == now.tm_mon + 1;
    std::vector<int> days;
    // In the current month the days stop before today: on the 7th they are 2, 4 and 6. In any
    // other month they run up to 28. Today is added below, and only if the hero has really signed.
    for (int day = 2; hero().isVeteran() && day < (isThisMonth ? now.tm_mday : 29); day += 2)
        days.push_back(day);
    if (isThisMonth && hero().state<DailyRewards>().hasSignedToday) days.push_back(now.tm_mday);
    return days;
}

void sendMonth(Connection& client, const std::string& body)
{
    int year = 0, month = 0;
    readTyped(body, year, month);
    proto::getPlayerSignDetail::GetPlayerSignDetail record;
    record.set_year(year);
    record.set_month(month);
    for (int day : signedDays(year, month)) record.add_days(day);
    client.send(MessageId::SignInCalendar, record);
}

void signIn(Connection& client, const std::string&)
{
    // The flag is set and its old value tested in one step. It has to be set before signedDays()
    // runs, so that today is part of the count: a veteran signing on the 7th gets 4.
    if (std::exchange(hero().state<DailyRewards>().hasSignedToday, true)) return client.refuse(SignedAlready);
    const int count = int(signedDays(today().tm_year + 1900, today().tm_mon + 1).size());
    // Chests exist for certain counts only; on other days signing in succeeds without goods.
    if (const Row* chest = table("config/signIn").child("cumulations")->find(count, "day"))
    {
        giveOrMail(client, chest->text("goods"));
        if (hero().base.playervip().level() > 1) giveOrMail(client, chest->text("vip"));
    }
    client.send(MessageId::SignIn);
}

void sendLoginDays(Connection& client)
{
    const DailyRewards& state = hero().state<DailyRewards>();
    client.send(MessageId::LoginDays, typed(state.loginDay, state.loginsTaken));
}

std::string goodsOfLogin(const Row& day)
{
    std::string goods;
    // The day's goods are a comma-separated list of positions, counted from 1, in the
    // "everydaysgoods" rows. The result has the "item,count#" form that giveGifts() takes.
    std::istringstream numbers(day.text("goods"));
    for (std::string number; std::getline(numbers, number, ',');)
    {
        const Row& item = rowsOf("everydaysgoods").at(std::stoi(number) - 1);
        goods += item.text("id") + "," + item.text("count") + "#";
    }
    return goods;
}

void takeLoginReward(Connection& client, const std::string& body)
{
    DailyRewards& state = hero().state<DailyRewards>();
    int day = 0;
    readTyped(body, day);
    const Row* reward = table("config/signIn").child("everydays")->find(day, "day");
    if (!reward) return client.refuse(LoginUnknown);
    if (day > state.loginDay) return client.refuse(LoginTooSoon);
    // Day 3 tests bit 2. The checks above have already made sure that the day has a row and has
    // been reached.
    if (state.loginsTaken >> (day - 1) & 1) return client.refuse(LoginTaken);
    // The day is marked only after the gifts were given, so a full bag does not cost the hero his
    // reward.
    if (!giveGifts(client, goodsOfLogin(*reward))) return client.refuse(LoginNoRoom);
    state.loginsTaken |= 1 << (day - 1);
    client.send(MessageId::LoginReward);
    sendLoginDays(client);
}

// The last day comes first, and today's number at the end.
void sendSevenDays(Connection& client)
{
    const DailyRewards& state = hero().state<DailyRewards>();
    // A new hero's "0222222" on day 1 is sent as "22222201".
    const std::string lastFirst(state.sevenDays.rbegin(), state.sevenDays.rend());
    client.send(MessageId::SevenDayRewards, typed(lastFirst + std::to_string(state.today)));
}

void takeDay(Connection& client, const std::string& body)
{
    std::string& days = hero().state<DailyRewards>().sevenDays;
    int day = 0;
    if (!readTyped(body, day) || day < 1 || day > int(days.size())) return client.refuse(DayNotReached);
    // A reference into the stored string, so writing Taken below changes the hero's state itself.
    char& state = days[day - 1];
    if (state != Ready) return client.refuse(state == Taken ? DayTaken : DayNotReached);
    // The rows must stand in the order of the days, because they are picked by position.
    if (!giveGifts(client, rowsOf("sevendaysgoods").at(day - 1).text("goods")))
        return client.refuse(DayNoRoom);
    state = Taken;
    client.send(MessageId::SevenDayReward);
    sendSevenDays(client);
}

// "login days" N: he has come on so many days in a row.
void stageLoginDays(Connection& client, const Words& words)
{
    // Only the number of days changes; rewards already taken stay marked.
    hero().state<DailyRewards>().loginDay = words.number(0);
    sendLoginDays(client);
}

const OnEnter logins(OnEnter::AnyTime, sendLoginDays);
const OnEnter sevenDays(OnEnter::Data, sendSevenDays);
const Answers answers{
    {MessageId::SignIn, signIn},
    {MessageId::SignInCalendar, sendMonth},
    {MessageId::LoginReward, takeLoginReward},
    {MessageId::SevenDayReward, takeDay}};
const Stagings stagings{{"login days", stageLoginDays}};
}

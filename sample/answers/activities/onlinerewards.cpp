/*
 * Hands out a gift whenever the countdown of the current range has run out, then starts the next
 * range. TimeOnline holds the index into the table's rows and the deadline, and is shared by the
 * timer's answer, the gift's answer and the staging. The gift goes out before the index moves on.
 */
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Deadline.h"
#include "sample/world/Gifts.h"
#include "sample/world/Tables.h"

// The gifts for the time online.
namespace
{
using namespace sample;

constexpr Refusal TooSoon{MessageId::OnlineReward, 1}, NoneLeft{MessageId::OnlineReward, 2},
    NoRoom{MessageId::OnlineReward, 3};

const std::vector<Row>& ranges()
{
    return table("config/timeAward").children;
}

struct TimeOnline
{
    bool isFinished() const { return range >= int(ranges().size()); }
    void begin(int next, int seconds)
    {
        range = next;
        end.setIn(seconds);
    }

    int range = 0;
    // The first countdown starts when the state is made, and needs at least one row in the table.
    Deadline end{ranges().front().number("time")};
};

void sendTime(Connection& client, int messageId)
{
    const TimeOnline& time = hero().state<TimeOnline>();
    client.send(messageId, typed(time.range, time.end.secondsLeft()));
}

void takeGift(Connection& client, const std::string&)
{
    TimeOnline& time = hero().state<TimeOnline>();
    if (time.isFinished()) return client.refuse(NoneLeft);
    if (time.end.secondsLeft() > 0) return client.refuse(TooSoon);
    // When the gifts can't be given the range and its deadline stay as they are, so the client can
    // ask again.
    if (!giveGifts(client, ranges()[time.range].text("item"))) return client.refuse(NoRoom);
    ++time.range;
    // After the last gift there is no row to read: with three rows, range goes from 2 to 3 and the
    // time is 0.
    time.begin(time.range, time.isFinished() ? 0 : ranges()[time.range].number("time"));
    sendTime(client, MessageId::OnlineReward);
}

// "online" RANGE SECONDS: so much is left of that range.
void stageTime(Connection& client, const Words& words)
{
    hero().state<TimeOnline>().begin(words.number(0), words.number(1));
    sendTime(client, MessageId::OnlineRewardTimer);
}

const Answers answers{
    {MessageId::OnlineRewardTimer,
     [](Connection& client, auto&) { sendTime(client, MessageId::OnlineRewardTimer); }},
    {MessageId::OnlineReward, takeGift}};
const Stagings stagings{{"online", stageTime}};
}

/*
 * Tests the estimate of the server's clock, the session time and the recorded periods. The
 * stopwatch is replaced by a variable, so a test moves time by adding to it. An answer carries the
 * server's time and the estimate at which it was asked for; the difference between that and the
 * estimate at arrival is the delay. Answers reach the timer as notices, the way received packets
 * do.
 */
#include "net/Timer.h"

#include "common/Notices.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scheduler.h"
#include "net/common/EncoderStandard.h"
#include "net/common/ReadNetData.h"

#include <gtest/gtest.h>

namespace
{
int64_t now;   // by the stopwatch, in milliseconds

struct TimerTest : testing::Test
{
    TimerTest()
    {
        now = 5'000'000;
        setClockTicks([] { return now * 1000; });
    }
    ~TimerTest() override { setClockTicks(nullptr); }

    // The default arrival is evaluated at each call, so it is the current value of the variable.
    void answer(double server, double asked, int missing = 0, int64_t arrival = now)
    {
        CEncoderStandard body;
        body.write(1);
        body.write(2);
        body.write(server);
        body.write(asked);
        std::string frame = body.getAsString();
        frame.erase(frame.size() - missing);
        // The length counts the four header bytes behind it and the body, already cut if bytes are
        // missing. The packet itself therefore stays readable, and only its last value is
        // incomplete.
        frame.insert(0, {0, char(frame.size() + 4), 0, 0, 0, 7});
        CReadNetData packet;
        packet.readData(frame.data(), arrival * 1000);
        notify(NetNotice::ServerClock, 0, packet);
    }

    Timer timer;
};
}

TEST_F(TimerTest, BelievesTheAnswerThatTookTheShortestWay)
{
    EXPECT_EQ(timer.getServerTime(), 0);
    answer(1'000'000, 0);
    now += 250;
    EXPECT_EQ(timer.getServerTime(), 1'000'250);

    struct
    {
        int delay, ahead;   // of the answer, and of the server's clock in it
        int change;         // of the estimate
    } cases[] = {
        {80, -500, -500},                 // a server that is behind
        {120, 1000, 0},                   // slower
        {80, 1000, 0},                    // no faster
        {60, 25, 0},                      // faster, and the estimate was right
        {70, 1000, 0},    {50, 90, 40},   // faster than its clock allows
    };
    // The true time lies between the server's value and that value plus the delay, and the
    // estimate moves only as far as needed to get into this range. With a delay of 50 and 90 ahead
    // the range is asked + 90 to asked + 140; the estimate stands at asked + 50 and rises by 40.
    // With 60 and 25 it is already inside. An answer no faster than the best so far changes
    // nothing, but its delay is still reported.
    for (auto [delay, ahead, change] : cases)
    {
        const double asked = timer.getServerTime();
        now += delay;
        answer(asked + ahead, asked);
        EXPECT_EQ(timer.getCurrentDelayTime(), delay);
        EXPECT_EQ(timer.getServerTime(), asked + delay + change) << delay << " " << ahead;
    }

    timer.resetServerTime();
    EXPECT_EQ(timer.getServerTime(), 0);
    EXPECT_EQ(timer.getCurrentDelayTime(), 50);
}

TEST_F(TimerTest, FollowsAServerWhoseClockRunsFaster)
{
    answer(1'000'000, 0);
    // The answer that took 120 is slower than the best of 50, yet it counts, because an hour has
    // passed and the old measurement no longer bars it.
    for (int delay : {50, 120})   // the second one comes an hour later
    {
        const double asked = timer.getServerTime();
        now += delay;
        answer(asked + 900, asked);
        EXPECT_EQ(timer.getServerTime(), asked + 900);
        now += 3600'000;
    }
}

TEST_F(TimerTest, AnAnswerCountsFromItsArrivalHoweverLongItWaits)
{
    now += 4000;
    answer(1'000'000, 0, 0, now - 4000);
    EXPECT_EQ(timer.getServerTime(), 1'004'000);
    const double asked = timer.getServerTime();
    now += 9000;
    // It arrived 60 after it was asked for and then waited 8940. Only the 60 are delay; counting
    // the wait would make it look like a slow answer.
    answer(asked + 30, asked, 0, now - 8940);
    EXPECT_EQ(timer.getCurrentDelayTime(), 60);
    EXPECT_EQ(timer.getServerTime(), asked + 9000);
}

TEST_F(TimerTest, IgnoresAnAnswerThatIsCutShort)
{
    answer(1'000'000, 0, 1);
    EXPECT_EQ(timer.getServerTime(), 0);
}

TEST_F(TimerTest, CountsTheSessionInStepsOfFiveSeconds)
{
    timer.setInitServerTime(100);
    // Time before setup does not count. Afterwards 4 seconds are too few for a step, and with 2
    // more the whole 6 are added, not just 5.
    Scheduler::get().tick(3);
    timer.setup();
    Scheduler::get().tick(4);
    EXPECT_EQ(timer.getInitServerTime(), 100);
    Scheduler::get().tick(2);
    EXPECT_EQ(timer.getInitServerTime(), 106);

    EXPECT_FALSE(timer.synchServerTime());
    timer.run();
    EXPECT_TRUE(timer.synchServerTime());
}

TEST_F(TimerTest, RecordsWhenPeriodsEnd)
{
    answer(1'000'000, 0);
    timer.recordTime("skillCd", "7", 3000);
    now += 1000;
    // The period ends at 1'003'000 and the server's clock shows 1'001'000, so a negative result
    // means that it still runs. Without a record the end counts as zero, and the result is the
    // clock itself.
    EXPECT_EQ(timer.getDelayOfRecordTime("skillCd", "7"), -2000);
    EXPECT_EQ(timer.getDelayOfRecordTime("skillCd", "8"), 1'001'000);
    EXPECT_EQ(timer.getDelayOfRecordTime("itemCd", "7"), 1'001'000);
    timer.clearRecordTime("skillCd");
    EXPECT_EQ(timer.getDelayOfRecordTime("skillCd", "7"), 1'001'000);
}

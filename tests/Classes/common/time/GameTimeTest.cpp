#include "common/time/GameTime.h"

#include "engine/base/Clock.h"

#include <gtest/gtest.h>

namespace
{
timeval now;      // by the device's clock
int64_t passed;   // seconds

struct GameTimeTest : testing::Test
{
    GameTimeTest()
    {
        now = {1'000'000'000, 0};   // 2001-09-09 01:46:40
        setWallClock([] { return now; });
        setClockTicks([] { return passed * 1'000'000; });
        setenv("TZ", "EST5", 1);
        tzset();
    }
    ~GameTimeTest() override
    {
        setWallClock(nullptr);
        setClockTicks(nullptr);
        unsetenv("TZ");
        tzset();
    }

    GameTime time;
};
}

TEST_F(GameTimeTest, IsTheServersAfterALoginWhateverTheDeviceIsSetTo)
{
    EXPECT_EQ(time.getSystemTime(), 1'000'000'000);
    time.setNativeTimeNow();
    passed += 2;   // while the login is read
    time.setSystemTime(1'000'003'600);
    EXPECT_EQ(time.getSystemTime(), 1'000'003'602);
    now.tv_sec += 86400 * 365;
    passed += 100;
    EXPECT_EQ(time.getSystemTime(), 1'000'003'702);
}

TEST_F(GameTimeTest, WritesMomentsInLocalTime)
{
    std::string text = "none";
    EXPECT_FALSE(time.getFullTime(text, 0));
    EXPECT_FALSE(time.getFullTime(text, LONG_MAX));
    EXPECT_EQ(text, "none");
    EXPECT_TRUE(time.getFullTime(text, 86400));
    EXPECT_EQ(text, "1970-01-01 19:00");

    time.setNativeTimeNow();
    time.setSystemTime(1'000'003'600);
    EXPECT_TRUE(time.getFullTime(text, 0));
    EXPECT_EQ(text, "2001-09-08 21:46");
}

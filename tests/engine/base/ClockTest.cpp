#include "engine/base/Clock.h"

#include <gtest/gtest.h>

TEST(Clock, FollowsTheDeviceIntoAnotherTimeZone)
{
    for (auto [zone, hour] : {std::pair("EST5", 19), {"UTC0", 0}, {"ICT-7", 7}})
    {
        setenv("TZ", zone, 1);
        EXPECT_EQ(localTime(0).tm_hour, hour) << zone;
    }
    unsetenv("TZ");
}

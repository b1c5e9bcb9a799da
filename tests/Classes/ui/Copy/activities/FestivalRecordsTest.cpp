/*
 * Tests how a festival's message becomes text for display, with its times read in the device's
 * time zone.
 */
#include "ui/Copy/activities/FestivalRecords.h"

#include "proto/GetSystemActivityDetailProto.pb.h"

#include <gtest/gtest.h>

TEST(FestivalRecords, DatesAreThoseOfTheDevice)
{
    setenv("TZ", "UTC-7", 1);   // seven hours ahead
    proto::getSystemActivityDetail::GetSystemChildActivityList message;
    message.set_starttime(1707498000000);   // 17:00 on the 9th of February in Greenwich
    message.set_endtime(1733000000000);
    message.set_integra(-5);
    JieRiHuoDongData festival;
    festival.parser(message);
    // Seven hours after 17:00 it is midnight, so the first date is already the 10th.
    EXPECT_EQ(festival.date, "2024.2.10~2024.12.1");
    EXPECT_EQ(festival.integra, "-5");
    unsetenv("TZ");
}

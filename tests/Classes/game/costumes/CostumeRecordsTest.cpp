/*
 * Counts a costume's remaining time down minute by minute and checks in which minutes it asks.
 */
#include "game/costumes/CostumeRecords.h"

#include <gtest/gtest.h>

TEST(CostumeRecords, ACostumeThatHasRunOutIsAskedAboutAtOnceAndEightTimesLater)
{
    struct Case
    {
        int valid, isForever;
        std::vector<int> minutes;
    };
    // Both 100 and 120 run out at the second call, which fits 60 taken off per call; the eight
    // repeats are minutes 9 to 16.
    const std::vector<int> fromSecond{2, 9, 10, 11, 12, 13, 14, 15, 16};
    for (const auto& [valid, isForever, minutes] :
         {Case{100, 0, fromSecond}, {120, 0, fromSecond}, {0, 0, {}}, {100, 1, {}}})
    {
        FashionDressBaseInfo dress;
        dress.valid = valid;
        dress.isForever = isForever;
        std::vector<int> asked;
        for (int minute = 1; minute <= 30; ++minute)
            if (dress.countDownMinute()) asked.push_back(minute);
        EXPECT_EQ(asked, minutes) << valid;
    }
}

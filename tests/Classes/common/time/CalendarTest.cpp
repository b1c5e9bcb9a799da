#include "common/time/Calendar.h"

#include <gtest/gtest.h>

TEST(Calendar, LaysMonthsOutInWeeks)
{
    for (const DayInMonth& expected : {
             DayInMonth{2024, 2, 0, 4, 4, 4},   // leap years
             DayInMonth{2000, 2, 0, 2, 4, 2},
             DayInMonth{2100, 2, 0, 1, 4, 0},   // and none
             DayInMonth{2026, 2, 0, 0, 3, 6},   // four whole weeks
             DayInMonth{2023, 12, 0, 5, 5, 0},
         })
    {
        DayInMonth grid;
        EXPECT_TRUE(Calendar(expected.year, expected.month, &grid));
        EXPECT_EQ(grid, expected) << expected.year << "-" << expected.month;
    }
}

TEST(Calendar, KnowsTheMonthsOfAThousandYears)
{
    for (auto [year, month] : {std::pair(1999, 5), {3001, 1}, {2013, 0}, {2013, 13}})
    {
        DayInMonth grid{7, 7, 7, 7, 7, 7};
        EXPECT_FALSE(Calendar(year, month, &grid));
        EXPECT_EQ(grid, (DayInMonth{7, 7, 7, 7, 7, 7}));
    }
    EXPECT_TRUE(Calendar(2013, 5, nullptr));
}

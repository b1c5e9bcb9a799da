#include "ui/Backpack/LockFrameHelper.h"
#include "ui/Backpack/LockOpenGridNotify.h"

#include <gtest/gtest.h>

namespace
{
const std::vector<BackpackTime> Cells{{26, 100, 2}, {27, 200, 4}, {28, 400, 8}, {29, 800, 16}};

std::array<int, 3>
toOpen(int position, long now, LockTime told, int limit = 29, const std::vector<BackpackTime>& cells = Cells)
{
    const auto [time, money, count] =
        LockFrameHelper{cells, limit, 25, told}.getOpenTimeMoneyByPosition(position, now);
    return {time, money, count};
}
}

TEST(LockFrameHelper, ReadyCellsAreCountedButCostNothing)
{
    const LockTime told{1, 150, 1000};
    EXPECT_EQ(toOpen(28, 1010, told), (std::array{540, 12, 3}));
    EXPECT_EQ(toOpen(26, 1010, told), (std::array{0, 0, 0}));
    EXPECT_EQ(toOpen(30, 1010, told), (std::array{0, 0, 0}));
    EXPECT_EQ(toOpen(27, 1010, told, 26), (std::array{0, 0, 0}));
}

TEST(LockFrameHelper, HasNoPriceWhereTheTableLacksACell)
{
    const std::vector<BackpackTime> cells{Cells[0], Cells[2], Cells[3]};
    EXPECT_EQ(toOpen(26, 0, {}, 29, cells), (std::array{100, 2, 1}));
    for (int position : {27, 28, 29}) EXPECT_EQ(toOpen(position, 0, {}, 29, cells), (std::array{0, 0, 0}));
}

TEST(LockFrameHelper, TheRunningCellsPriceIsTakenOffOnceAtMost)
{
    EXPECT_EQ(toOpen(27, 1'781'000'000, {}), (std::array{300, 6, 2}));
    EXPECT_EQ(toOpen(27, 1099, {0, 100, 1000})[1], 6);
    EXPECT_EQ(toOpen(27, 1100, {0, 100, 1000})[1], 4);
    EXPECT_EQ(toOpen(27, 90'000, {0, 100, 1000})[1], 4);
}

TEST(LockFrameHelper, ATimeOutsideTheCellsOwnCountsAsItsBeginningOrEnd)
{
    const LockFrameHelper helper{Cells, 29, 25, {}};
    for (const auto& [secondsLeft, percent] : {std::pair{101, 0}, {75, 25}, {-1, 100}})
        EXPECT_EQ(helper.getProgressByTimeAndPosition(secondsLeft, 26), percent);
}

TEST(LockOpenGridNotify, TellsWaitingTimes)
{
    const std::pair<int, const char*> cases[] = {{0, "0:0"},     {60, "0:60"},    {61, "1:1"},
                                                 {3600, "60:0"}, {3661, "1:1:1"}, {86400, "24:0:0"}};
    for (const auto& [seconds, shown] : cases)
        EXPECT_EQ(LockOpenGridNotify::getDescriptionBySecond(seconds), shown);
}

/*
 * Runs a MineTimer by hand-made scheduler ticks and compares the events it tells, joined into one
 * string. Each reading empties the string.
 */
#include "ui/Mining/MineTimer.h"

#include "engine/scene/Scheduler.h"

#include <gtest/gtest.h>

TEST(MineTimer, TellsEachSecondAndStopsBeforeItEnds)
{
    MineTimer timer;
    std::string heard;
    timer.setInterval(1);
    timer.setMineTimerEvents(&timer, [&](MineTimerEvent event, float remaining) {
        const std::string words[] = {"start", mineTimeText(remaining), "stop", "end"};
        heard += words[event] + " ";
    });
    auto after = [&](std::initializer_list<float> frames) {
        for (float seconds : frames) Scheduler::get().tick(seconds);
        return std::exchange(heard, "");
    };

    // 3725 seconds are 1:02:05, and the text leaves the hour out.
    timer.refereshTimer(3725);
    EXPECT_EQ(after({}), "stop start 02:05 ");
    timer.refereshTimer(-1);
    EXPECT_EQ(after({1, 1}), "stop ");
    timer.refereshTimer(5);
    // The frame of 3 seconds still tells each second it covers.
    EXPECT_EQ(after({1, 3, 3, 1}), "stop start 00:05 00:04 00:03 00:02 00:01 stop end ");
    timer.startTimer();
    EXPECT_EQ(after({1, 1}), "start stop end ");
}

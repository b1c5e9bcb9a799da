/*
 * Sends MyMine its timers and finds, then ticks the scheduler to see the times run out and the
 * notices they cause.
 */
#include "ui/Mining/MyMine.h"

#include "common/Notices.h"
#include "engine/scene/Scheduler.h"
#include "tests/Notices.h"
#include "tests/Packets.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

TEST(MyMine, CountsItsTimesDownAndReadsOnAfterOneThatIsMissing)
{
    MyMine mine;
    // Times come in milliseconds and are cut to seconds, so 1999 gives 1. The help wait is missing
    // before the 7: it becomes 0, and 7 is still read as the finds.
    receive(UiNotice::MineTimers, typed(2, 4, 2000.0, 1999.0, 7));
    EXPECT_EQ(
        std::tuple(mine.minesLeft, mine.requestWait, mine.miningTime, mine.helpWait, mine.finds),
        std::tuple(2, 2, 1, 0, 7));

    HeardNotices heard{"UI"};
    Scheduler::get().tick(1);
    EXPECT_THAT(heard.take(), ElementsAre(noticeOf(MyMineNotice::MiningStep)));
    for (int second = 0; second < 3; ++second) Scheduler::get().tick(1);
    EXPECT_THAT(heard.take(), ElementsAre(noticeOf(MyMineNotice::RequestWait)));

    receive(UiNotice::FindMine, typed(5, std::string("3#5")));
    receive(UiNotice::FindMine, typed(1, std::string()));
    EXPECT_EQ(std::pair(mine.foundOreLevel, mine.finds), std::pair(1, 10));

    receive(UiNotice::MineTimers, typed(0, 0, 0.0, 0.0, 0.0, INT_MAX));
    // One more find must not overflow the count.
    receive(UiNotice::FindMine, typed(1, std::string()));
    EXPECT_EQ(mine.finds, INT_MAX);
}

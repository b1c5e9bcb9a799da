/*
 * Covers the helpers of the activity windows, which split rewards, page through months, place the
 * progress bar and work out waiting times, and the list of activities itself. The list tests run
 * on a window stage, where answers from the server are played in and the shown texts are counted.
 */
#include "common/time/GameTime.h"
#include "game/items/ItemAttribute.h"
#include "proto/GetActivityInfoListProto.pb.h"
#include "tests/WindowStage.h"
#include "ui/Activities/RewardEntries.h"
#include "ui/Activities/daily/OnlineReward.h"
#include "ui/Activities/daily/RewardHelper.h"
#include "ui/Activities/hub/ActivityBaseItem.h"
#include "ui/Activities/list/ActivityController.h"
#include "ui/Activities/luck/CWishTree.h"

#include <gtest/gtest.h>

TEST(RewardEntries, AnEntryWithoutACountDoesNotShiftTheNextOne)
{
    std::vector<std::pair<int, int>> read;
    // The text is cut at # first and at the comma after that. Empty entries are skipped, and a
    // part that is missing or no number counts as 0, so 8,x gives {8, 0} and y,4 gives {0, 4}.
    for (const auto& [id, count] : splitRewards("5##7,2#8,x#y,4#")) read.emplace_back(id, count);
    EXPECT_EQ(read, (std::vector<std::pair<int, int>>{{5, 0}, {7, 2}, {8, 0}, {0, 4}}));
}

TEST(YearMonth, PagesOverTheTurnOfAYear)
{
    EXPECT_EQ((YearMonth{2026, 1}.plus(-1)), (YearMonth{2025, 12}));
    EXPECT_EQ((YearMonth{2025, 12}.plus(1)), (YearMonth{2026, 1}));
}

TEST(OnlineReward, TheBarTakesARangeUnderAMinuteAsOne)
{
    EXPECT_EQ(OnlineReward::getProgress(2, 90, 10), 264);
    // With the same times, the next stage lies 106 further along the bar: 17 and 123.
    EXPECT_EQ(OnlineReward::getProgress(0, 30, 0), 17);
    EXPECT_EQ(OnlineReward::getProgress(1, 30, 0), 123);
}

TEST(CWishTree, RestsLongerAfterEachWishButNotAfterTheTenth)
{
    std::vector<int> minutes;
    // From the first to the ninth wish the value is n * (n + 1) / 2, so 3 gives 6 and 9 gives 45.
    for (int wish = -1; wish <= 10; ++wish) minutes.push_back(CWishTree::GetCDSecondByTimes(wish));
    EXPECT_EQ(minutes, (std::vector{0, 0, 1, 3, 6, 10, 15, 21, 28, 36, 45, 0}));
}

struct ActivityList : WindowStage
{
    static void list(std::initializer_list<std::string> names)
    {
        proto::getActivityInfoList::GetActivityInfoList list;
        for (const std::string& name : names)
        {
            auto& activity = *list.add_activityinfo();
            // The first letter is the id, so the same name in two lists means the same activity.
            activity.set_id(name.front());
            activity.set_name(name);
        }
        answer(MessageId::ActivityList, UiNotice::ActivityList, list.SerializeAsString());
    }
};

TEST_F(ActivityList, MayComeInParts)
{
    openInScene(ActivityController::create());
    list({"Spring", "Harvest"});
    tapOn("=Harvest");
    // Comes while Harvest is selected, so the merge must neither drop Spring nor add a second tab
    // for Harvest.
    list({"Harvest", "Yule"});
    EXPECT_EQ(timesShown("Spring"), 1);
    EXPECT_EQ(timesShown("Yule"), 1);
    EXPECT_EQ(timesShown("Harvest"), 3);   // with the heading and both looks of its tab
}

TEST_F(ActivityList, OpeningHoursMayEndAfterMidnight)
{
    const std::pair<int, const char*> cases[] = {
        {9, "10:00 - 12:00"},
        {13, "22:30 - 02:00"},
        {23, "22:30 - 02:00"},
        {1, "22:30 - 02:00"},
        {3, "10:00 - 12:00"}};
    // The nth start belongs to the nth end. At 13 the next range is shown, at 1 the one begun the
    // evening before still runs, and at 3 it is over, so the morning's range is next.
    for (const auto& [hour, shown] : cases)
    {
        std::tm time{};
        time.tm_year = 126;
        time.tm_mday = 1;
        time.tm_hour = hour;
        time.tm_isdst = -1;
        GameTime::getInstance()->setNativeTimeNow();
        GameTime::getInstance()->setSystemTime(std::mktime(&time));
        EXPECT_EQ(ActivityBaseItem::getTimeFormatString("10:00#22:30", "12:00#2:00"), shown) << hour;
    }
}

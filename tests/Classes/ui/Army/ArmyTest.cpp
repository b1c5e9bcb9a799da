/*
 * Covers the army's rules and texts that need no window: who may do what to whom, how event lines
 * are split, how long a member has been away, and how welfare, experience and building stages
 * follow from numbers. Most cases stand in tables of input and expected result, with a trace where
 * the input alone wouldn't tell which one failed.
 */
#include "engine/files/Files.h"
#include "ui/Army/ArmyData.h"
#include "ui/Army/ArmyEventList.h"
#include "ui/Army/ArmyRights.h"
#include "ui/Army/ArmyRules.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/Army/members/ArmyMember.h"
#include "ui/Army/station/ArmyBuildings.h"

#include <gtest/gtest.h>

// The same bit means different things to different posts: 2 lets a vice appoint but a general
// expel. A leader needs no bits, and nobody has a right over an equal post, not even with all of
// them set.
TEST(ArmyRights, EachPostReadsItsOwnBits)
{
    using enum ArmyRight;
    const struct
    {
        int post, mask, otherPost;
        bool expel, appoint, mute;
    } cases[] = {
        {ArmyPost::Leader, 0, ArmyPost::Vice, true, true, true},
        {ArmyPost::Leader, 0, ArmyPost::Leader, false, false, false},
        {ArmyPost::Vice, 2, ArmyPost::General, false, true, false},
        {ArmyPost::Vice, 5, ArmyPost::Member, true, false, true},
        {ArmyPost::General, 2, ArmyPost::Member, true, false, false},
        {ArmyPost::General, 63, ArmyPost::General, false, false, false},
        {ArmyPost::Member, 63, -1, false, false, false},
        {7, 63, ArmyPost::Member, false, false, false}};
    for (const auto& [post, mask, otherPost, expel, appoint, mute] : cases)
    {
        SCOPED_TRACE(testing::Message() << "post " << post << ", mask " << mask);
        ArmyData army;
        // All three masks get the same value, so the results differ by the post and its reading of
        // the bits.
        army.vicePower = army.generalPower = army.memberPower = mask;
        army.playerBaseArmy.armyPosition = post;
        EXPECT_EQ(hasRightOver(army, Expel, otherPost), expel);
        EXPECT_EQ(hasRightOver(army, Appoint, otherPost), appoint);
        EXPECT_EQ(hasRightOver(army, Mute, otherPost), mute);
    }
}

// A name runs from a bracket to the last # before the closing one, so [No#1#3] becomes [No#1]. The
// text after the last name is always added, even when it is empty, whereas an empty text before
// the first name is left out. Without a # or a closing bracket nothing is split off.
TEST(ArmyEvents, NamesLoseTheirMarksAndBrokenOnesStayText)
{
    const std::pair<std::string, std::vector<std::string>> cases[] = {
        {"x[A#1]y[B#23]z", {"x", "[A]", "y", "[B]", "z"}},
        {"[Bob#3]", {"[Bob]", ""}},
        {"[No#1#3]", {"[No#1]", ""}},
        {"No. #1] [Ann#]", {"No. #1] ", "[Ann]", ""}},
        {"[Ann#1", {"[Ann#1"}},
        {"[Ann] came", {"[Ann] came"}}};
    for (const auto& [event, expected] : cases)
    {
        std::vector<std::string> pieces;
        for (const ColorText& piece : splitEventText(event)) pieces.push_back(piece.text);
        EXPECT_EQ(pieces, expected) << event;
    }
}

TEST(ArmyMembers, TheTimeOfflineIsCountedInHours)
{
    Files::get().setAssetsFolder("assets");
    // The expected texts in the table are read from the language files, so these have to be loaded
    // before it is built.
    Multilanguage::getInstance()->loadStrings();
    auto at = [](int year, int month, int day, int hour) {
        std::tm fields{};
        fields.tm_year = year - 1900;
        fields.tm_mon = month - 1;
        fields.tm_mday = day;
        fields.tm_hour = hour;
        // Lets mktime find out whether daylight saving time applies on that day.
        fields.tm_isdst = -1;
        return int(std::mktime(&fields));
    };
    // The clock stands at 8:00 on January 1, 2026. 23:00 the evening before is 9 hours ago, 8:00
    // that day is 24 hours and thus a day, and December 2 is 30 days and thus a month. A time of 0
    // means that the member is online.
    const std::pair<int, std::string> cases[] = {
        {0, text(ArmyText::Online)},
        {at(2026, 1, 1, 9), text(ArmyText::Lately)},   // by a clock that is ahead
        {at(2026, 1, 1, 8), text(ArmyText::Lately)},
        {at(2025, 12, 31, 23), formatText(ArmyText::HoursAgo, 9)},
        {at(2025, 12, 31, 8), text(ArmyText::DayAgo)},
        {at(2025, 12, 30, 8), formatText(ArmyText::DaysAgo, 2)},
        {at(2025, 12, 2, 8), text(ArmyText::MonthAgo)},
        {at(2025, 11, 2, 8), text(ArmyText::MonthsAgo)},
        {at(2024, 12, 31, 23), text(ArmyText::MonthsAgo)}};
    for (const auto& [left, expected] : cases)
    {
        // Were a text missing, both sides could be empty and the comparison would prove nothing.
        ASSERT_FALSE(expected.empty());
        EXPECT_EQ(offlineText(left, at(2026, 1, 1, 8)), expected) << left;
    }
}

// An entry holds for rankings up to its number, so 10 is still top and 11 is middle. Beyond the
// last limit the last entry applies, and a row without entries gives an empty text.
TEST(ArmyRules, TheWelfareIsTheFirstThatReachesTheRanking)
{
    const ArmyBoon row{1, {{10, 0, "top"}, {50, 0, "middle"}, {100, 0, "rest"}}}, empty;
    EXPECT_EQ(chooseWelfare(&row, 10), "top");
    EXPECT_EQ(chooseWelfare(&row, 11), "middle");
    EXPECT_EQ(chooseWelfare(&row, 200), "rest");
    EXPECT_EQ(chooseWelfare(&empty, 1), "");
}

// The share is capped at 100 percent, while the numbers before it are shown as they are. A need of
// 0 is written as a dash and never divided by.
TEST(ArmyRules, ABarIsFullWithoutANeedOrBeyondIt)
{
    EXPECT_EQ(experienceText(120, 500), "120/500(24.00%)");
    EXPECT_EQ(experienceText(600, 500), "600/500(100.00%)");
    EXPECT_EQ(experienceText(800, 0), "800/-(100.00%)");
}

// From level 1 to 10 the stage is (level - 1) / 3 + 1 in whole numbers, so 6 gives 2 and 7 gives
// 3. Lower levels count as stage 1, and 11 has no stage.
TEST(ArmyRules, ABuildingGrowsEveryThirdLevel)
{
    const std::pair<int, int> stages[] = {{-4, 1}, {3, 1}, {4, 2}, {6, 2}, {7, 3}, {9, 3}, {10, 4}, {11, 0}};
    for (const auto& [level, stage] : stages) EXPECT_EQ(getBuildingStage(level), stage) << level;
}

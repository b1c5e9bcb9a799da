/*
 * Checks the text formats of recharge rewards and titles, then the tables made from them. Rewards
 * are grouped by occupation, and a reward without one goes under 0.
 */
#include "game/tables/RechargeTable.h"

#include "game/tables/Tables.h"
#include "tests/Assets.h"

#include <gtest/gtest.h>

TEST(RechargeTable, ReadsRewards)
{
    using Rewards = std::vector<std::pair<int, int>>;
    // Unlike the items' consume text, an empty part gives {0, 0}, so "1,2#" makes two rewards. A
    // lone number serves as both id and count: "7" gives {7, 7}.
    const std::pair<const char*, Rewards> cases[] = {
        {"", {{0, 0}}}, {"1,2#3,4", {{1, 2}, {3, 4}}}, {"1,2#", {{1, 2}, {0, 0}}}, {"7", {{7, 7}}}};
    for (auto& [text, expected] : cases)
    {
        std::vector<StuffReward> rewards;
        parseStrToEquipVector(text, rewards);
        Rewards found;
        for (auto [id, count] : rewards) found.emplace_back(id, count);
        EXPECT_EQ(found, expected) << text;
    }
}

TEST(RechargeTable, ReadsTextsWithTheirSizes)
{
    using Pieces = std::vector<std::pair<int, std::string>>;
    // Text and size names take turns between '#': normal is 24, big is 30, and a missing or empty
    // size is 0. The '#' that ends "a##b#" adds an empty last piece.
    const std::pair<const char*, Pieces> cases[] = {
        {"a#normal#b#big#c", {{0, "a"}, {24, "b"}, {30, "c"}}}, {"a##b#", {{0, "a"}, {0, "b"}, {0, ""}}}};
    for (auto& [text, expected] : cases)
    {
        std::vector<StrBuff> pieces;
        parseStrWithSizeVector(text, pieces);
        Pieces found;
        for (auto& [size, piece] : pieces) found.emplace_back(size, piece);
        EXPECT_EQ(found, expected) << text;
    }
}

TEST(RechargeTable, RewardsDependOnTheClass)
{
    Assets assets;
    assets.write(
        "config/recharge.xm",
        "<recharge><first><title concent='a'/><money number='6'/></first><first><title concent='b'/>"
        "<stuff id='1'><item occupation='2' equip='5,1#6,2'/></stuff></first>"
        "<accumulation><step id='3' value='1' bagvalue='8'/><step id='3' money='4'><i equ='9,1'/></step>"
        "<step id='-1'/></accumulation></recharge>");
    parseTables();
    const RechargeFirst& first = *getRechargeFirstData();
    EXPECT_EQ(first.number, 6);
    // The two first elements are merged into one record with both titles.
    EXPECT_EQ(first.title.size(), 2u);
    EXPECT_EQ(first.stuff.rewards.at(2).at(1).count, 2);
    EXPECT_EQ(getRechargeDailyFirstData()->title.size(), 0u);

    auto& steps = *getRechargeAccumulation();
    // The step with id -1 is left out and the two with id 3 share one entry.
    ASSERT_EQ(steps.size(), 1u);
    EXPECT_EQ(steps[3].money, 4);
    // The later step replaces the earlier one entirely, so its value of 1 is gone.
    EXPECT_EQ(steps[3].value, 0);
    EXPECT_EQ(steps[3].rewards.at(0).at(0).itemId, 9);
}

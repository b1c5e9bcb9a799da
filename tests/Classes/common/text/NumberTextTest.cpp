#include "common/text/NumberText.h"

#include <gtest/gtest.h>

#include <climits>

TEST(NumberTextTest, ReadsRunsOfDigits)
{
    EXPECT_EQ(GetIntInfo("a12,-3|99999999999999999999#0x"), (std::vector{12, 3, INT_MAX, 0}));
    EXPECT_EQ(GetIntInfo("none"), std::vector<int>());
    auto rewards = GetRewardInfo("1001,5#1002,10#7");
    ASSERT_EQ(rewards.size(), 2u);
    EXPECT_EQ(rewards[1].id, 1002);
    EXPECT_EQ(rewards[1].count, 10);

    std::string_view text = "abc123de";
    EXPECT_EQ(GetNumBuff(text), "123");
    EXPECT_EQ(text, "de");
    EXPECT_EQ(GetNumBuff(text), "");
    EXPECT_EQ(text, "de");
}

TEST(NumberTextTest, FindsTextBetweenMarkers)
{
    EXPECT_EQ(GetMidBuffer("x[a]b]", "[", "]"), "a");
    EXPECT_EQ(GetMidBuffer("x[a]b]", "", "]"), "x[a");
    EXPECT_EQ(GetMidBuffer("x[a]b]", "[", ""), "a]b]");
    for (const char* text : {"x[]", "x]a", "x[a", ""}) EXPECT_EQ(GetMidBuffer(text, "[", "]"), "") << text;
}

TEST(NumberTextTest, ReadsHexadecimalNumbers)
{
    const std::pair<const char*, int> cases[] = {{"-0x1F", -31}, {"0Xff", 255},   {"7fG", 127},
                                                 {"0x", 0},      {"", 0},         {"-", 0},
                                                 {"g", 0},       {"ffffffff", -1}};
    for (auto [text, number] : cases) EXPECT_EQ(OxToInt(text), number) << text;
}

TEST(NumberTextTest, RandomNumbersLieInTheirRange)
{
    EXPECT_EQ(ComRandOm(5, 5), 5);
    for (int i = 0; i < 1000; ++i)
    {
        int number = ComRandOm(10, 3);
        ASSERT_TRUE(number >= 3 && number <= 10) << number;
        ASSERT_LE(ComRandOm(1000, INT_MIN), 1000);   // further apart than an int can tell
    }
}

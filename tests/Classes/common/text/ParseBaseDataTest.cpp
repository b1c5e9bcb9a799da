#include "common/text/ParseBaseData.h"

#include <gtest/gtest.h>

TEST(ParseBaseData, SplitsListsAndPairs)
{
    const struct
    {
        std::string text;
        std::vector<int> ids, counts;
    } cases[] = {
        {"", {}, {}},
        {"1001,5#1002,3", {1001, 1002}, {5, 3}},
        {"12#", {12}, {}},
        {"12##x", {12, 0, -1}, {}},
        {"#1,2,3", {0, 1}, {2}},
    };
    for (const auto& [text, ids, counts] : cases)
    {
        std::vector<int> numbers, firsts, seconds;
        parseBaseData(numbers, text);
        parseBaseData(firsts, seconds, text);
        EXPECT_EQ(numbers, ids) << text;
        EXPECT_EQ(firsts, ids) << text;
        EXPECT_EQ(seconds, counts) << text;
    }
}

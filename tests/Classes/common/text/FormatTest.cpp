#include "common/Texts.h"

#include <gtest/gtest.h>

TEST(Format, FillsFieldsAsPrintfWould)
{
    EXPECT_EQ(formatText("%s has %d of %d", std::string("Ann"), 3, 12LL), "Ann has 3 of 12");
    EXPECT_EQ(
        formatText("%02d:%02lld|%5d|%-5d|%05d|%+d", 7, 5, -42, -42, -42, 42), "07:05|  -42|-42  |-0042|+42");
    EXPECT_EQ(
        formatText("%f %0.2f %.0f%% %08.3f", 1.5, 0.125f, 99.6, -3.14159), "1.500000 0.12 100% -003.142");
    EXPECT_EQ(formatText("%6s|%-6s|%.2s", "abc", "abc", "abc"), "   abc|abc   |ab");
    EXPECT_EQ(formatText("%x %u %c %lld", 255, 7u, 'x', INT64_MIN), "ff 7 x -9223372036854775808");
    EXPECT_EQ(formatText("%X %04X", 255, 171), "FF 00AB");
    EXPECT_EQ(formatText("no field", 1), "no field");
    EXPECT_EQ(formatText("100%% sure"), "100% sure");
}

TEST(Format, FieldsMayNumberTheirValues)
{
    EXPECT_EQ(formatText("%2$s: %1$03d of %1$d", 7, "Ann"), "Ann: 007 of 7");
    EXPECT_EQ(formatText("%3$d %1$s %1$", 7, "Ann"), "%3$d %1$s %1$");
}

TEST(Format, LeavesFieldsAloneThatItCannotFill)
{
    EXPECT_EQ(formatText("%s and %d, %f", 1, 2), "%s and 2, %f");
    EXPECT_EQ(formatText("%n %p %*d 100% of 5% %d%", 8), "%n %p %*d 100% of 5% 8%");
    EXPECT_EQ(formatText("%99999999d %.1000f", 1, 1.0), "%99999999d %.1000f");
}

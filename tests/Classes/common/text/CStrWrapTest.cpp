#include "common/text/CStrWrap.h"

#include <gtest/gtest.h>

// Chinese characters are as wide as the font size: 20 points.
TEST(CStrWrapTest, BreaksBeforeTheCharacterThatDoesNotFit)
{
    struct
    {
        float width;
        std::string text, wrapped;
        float lastWidth;
    } cases[] = {
        {60, "", "", 0},
        {60, "一二三", "一二三", 60},
        {60, "一二三四五", "一二三\n四五", 40},
        {60, "一\n二三四五", "一\n二三四\n五", 20},
        {10, "一二", "\n一\n二\n", 0},
        {60, "一二三四\xc3\x41", "一二三四\xc3\x41", 0}};
    for (auto& [width, text, wrapped, lastWidth] : cases)
    {
        std::string string = text;
        CStrWrap wrap(string);
        wrap.setFont("Arial", 20.9f);
        wrap.setWidth(width);
        wrap.doProcess();
        EXPECT_EQ(string, wrapped);
        EXPECT_EQ(wrap.getWrapedWidth(), lastWidth) << text;
    }
}

#include "common/text/TTFHelper.h"

#include "common/text/FontManager.h"
#include "common/text/ToInt.h"
#include "common/text/utf8_utils.h"

#include <gtest/gtest.h>

using namespace utf8_utils;

TEST(Utf8UtilsTest, EncodesAndDecodes)
{
    std::pair<unsigned long, std::string> cases[] = {
        {0x41, "A"}, {0xe9, "\xc3\xa9"}, {0x4e2d, "\xe4\xb8\xad"}, {0x10ffff, "\xf4\x8f\xbf\xbf"}};
    for (auto& [code, text] : cases)
    {
        EXPECT_EQ(utf8FromCodePoint(code), text);
        EXPECT_EQ(utf8_get_char(text.c_str()), int(code));
    }
    for (unsigned long code : {0xfffeul, 0xfffful, 0x110000ul, 0ul}) EXPECT_EQ(utf8FromCodePoint(code), "");
    for (const char* broken : {"\x80", "\xc3", "\xe4\xb8", "\xfe\x80", "\xc3\x41"})
        EXPECT_EQ(utf8_get_char(broken), -1);
}

TEST(ToIntTest, ReadsTheNumberAtTheStart)
{
    std::pair<const char*, int> cases[] = {{"", 0},   {"07", 7},  {" -30x5", -30},
                                           {"x", -1}, {"#5", -1}, {"99999999999", -1}};
    for (auto& [text, number] : cases) EXPECT_EQ(ToInt(text), number) << text;
}

TEST(TTFHelperTest, MeasuresInTheFontThatWasOpenedLast)
{
    TTFHelper& helper = *TTFHelper::getInstance();
    helper.openFont("Arial", 26);
    EXPECT_EQ(helper.getWCharHeight('a'), 26);
    EXPECT_EQ(helper.getWCharWidth(0x4e2d), 26);
    helper.openFont("Thonburi", 13);
    int width = 0, height = 0;
    helper.getWCharRect(0x4e2d, &width, nullptr);
    helper.getWCharRect(0x4e2d, nullptr, &height);
    EXPECT_EQ(width, 13);
    EXPECT_EQ(height, 13);
    EXPECT_EQ(helper.getWCharWidth('\n'), 0);
    EXPECT_EQ(helper.getWCharHeight(0xffff), 0);
}

TEST(FontManagerTest, KeepsTheFirstMappingOfAName)
{
    FontManager& fonts = *FontManager::getInstance();
    EXPECT_EQ(fonts.getMapName("Fresh"), "Fresh");
    fonts.addFont("Fresh", "Other");
    EXPECT_EQ(fonts.getMapName("Fresh"), "Fresh");
    fonts.addFont("Mapped", "Other");
    EXPECT_EQ(fonts.getMapName("Mapped"), "Other");
}

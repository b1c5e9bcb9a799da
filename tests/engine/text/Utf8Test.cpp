/*
 * Checks that letters written with separate accents are read as single characters, and that
 * invisible characters take no width.
 */
#include "engine/text/Utf8.h"

#include "engine/text/Font.h"

#include <gtest/gtest.h>

TEST(Utf8Test, AVietnameseLetterIsOneCharacterHoweverItIsWritten)
{
    constexpr std::pair<std::u32string_view, std::u32string_view> Cases[] = {
        {U"Tie\u0302\u0301ng Vie\u0323\u0302t", U"Tiếng Việt"},   // shape or tone first
        {U"ê\u0301 U\u031b\u0300 a\u0306\u0309 y\u0303", U"ế Ừ ẳ ỹ"},
        {U"n\u0303 \u0301 ế\u0301", U"n\u0303 \u0301 ế\u0301"}};   // no letters of its own
    for (const auto& [written, expected] : Cases)
    {
        std::string text;
        for (const char32_t character : written) appendCharacter(text, character);
        std::u32string read;
        // takeCharacter() shortens the rest with each call, and its zero at the end stops the
        // loop.
        for (std::string_view rest = text; const char32_t character = takeCharacter(rest);) read += character;
        EXPECT_EQ(read, expected) << text;
    }
}

TEST(Utf8Test, WhatHasNoPictureTakesNoRoom)
{
    EXPECT_EQ(measureText("a\u200b\u202e\u2066\ufeffb", "Arial", 20), measureText("ab", "Arial", 20));
    // The joiners, the variation selectors and the skin tone drop out.
    EXPECT_EQ(measureText("👩‍❤️‍👩👍🏽", "Arial", 20), measureText("👩❤👩👍", "Arial", 20));
    EXPECT_TRUE(Font::get().draw(U'\u200d', 20).coverage.empty());
}

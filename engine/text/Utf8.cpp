/*
 * Reads UTF-8 a character at a time, writes characters back and sorts them by code ranges.
 * takeCharacter decodes with takeCodePoint and joins the accents that follow with compose.
 */
#include "engine/text/Utf8.h"

#include "engine/text/Vietnamese.h"

#include <algorithm>
#include <bit>
#include <iterator>

namespace
{
struct Range
{
    char32_t first, last;
};

template <std::size_t Count>
bool isIn(const Range (&ranges)[Count], char32_t character)
{
    return std::ranges::any_of(
        ranges, [=](Range range) { return character >= range.first && character <= range.last; });
}

char32_t takeCodePoint(std::string_view& text)
{
    while (!text.empty())
    {
        unsigned char lead = text[0];
        // The leading ones of the first byte give the length, and the mask removes them: 0xc3
        // means 2 bytes and leaves 3, which with 0xa9 makes 3 << 6 | 0x29 = 0xe9. A lone tail byte
        // counts as length 1 and is refused below.
        std::size_t length = lead < 0x80 ? 1 : std::countl_one(lead);
        char32_t character = lead < 0x80 ? lead : lead & (0x7f >> length);
        bool whole = length <= 4 && length <= text.size() && (lead < 0x80 || length > 1);
        for (std::size_t i = 1; whole && i < length; ++i)
        {
            whole = (text[i] & 0xc0) == 0x80;
            character = character << 6 | (text[i] & 0x3f);
        }
        // After a broken sequence only one byte goes, so a good character right behind it isn't
        // lost.
        text.remove_prefix(whole ? length : 1);
        if (whole) return character;
    }
    return 0;
}
}

char32_t takeCharacter(std::string_view& text)
{
    // The first byte of 0x300 to 0x33f, where all the accents that compose knows lie.
    constexpr char AccentLead = '\xcc';
    char32_t character = takeCodePoint(text);
    while (text.starts_with(AccentLead))
    {
        // Decoded from a copy, so an accent that doesn't join stays in the text as the next
        // character.
        std::string_view rest = text;
        const char32_t whole = compose(character, takeCodePoint(rest));
        if (!whole) break;
        character = whole;
        text = rest;
    }
    return character;
}

void appendCharacter(std::string& text, char32_t character)
{
    if (character < 0x80)
    {
        text += char(character);
        return;
    }
    const int tails = character < 0x800 ? 1 : character < 0x10000 ? 2 : 3;
    // The low byte of the shifted 0xff00 is the length mark: 0xc0, 0xe0 or 0xf0 for 1, 2 or 3
    // tails. 0xe9 becomes 0xc3 0xa9.
    text += char(0xff00 >> (tails + 1) | character >> 6 * tails);
    for (int shift = 6 * (tails - 1); shift >= 0; shift -= 6)
        text += char(0x80 | (character >> shift & 0x3f));
}

bool isMark(char32_t character)
{
    static constexpr Range Marks[] = {
        {0x300, 0x36f},   {0x1ab0, 0x1aff}, {0x1dc0, 0x1dff},   {0x200d, 0x200d},   {0x20d0, 0x20ff},
        {0xfe00, 0xfe0f}, {0xfe20, 0xfe2f}, {0x1f3fb, 0x1f3ff}, {0xe0020, 0xe007f}, {0xe0100, 0xe01ef}};
    return isIn(Marks, character);
}

bool isInvisible(char32_t character)
{
    static constexpr Range Invisible[] = {{0, 0x1f},        {0x7f, 0x9f},     {0xad, 0xad},
                                          {0x200b, 0x200f}, {0x2028, 0x202e}, {0x2060, 0x206f},
                                          {0xfe00, 0xfe0f}, {0xfeff, 0xfeff}, {0xe0000, 0xe0fff}};
    return isIn(Invisible, character);
}

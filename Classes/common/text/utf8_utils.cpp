/*
 * Converts between code points and UTF-8, taking a character's length from the leading one bits of
 * its first byte.
 */
#include "common/text/utf8_utils.h"

#include "engine/text/Utf8.h"

#include <bit>

std::string utf8_utils::utf8FromCodePoint(unsigned long code)
{
    std::string text;
    if (code != 0 && code != 0xfffe && code != 0xffff && code <= 0x10ffff)
        appendCharacter(text, char32_t(code));
    return text;
}

int utf8_utils::utf8_length(char lead)
{
    int ones = std::countl_one(uint8_t(lead));
    if (ones == 0) return 1;
    return ones == 1 || ones > 6 ? 0 : ones;
}

int utf8_utils::utf8_get_char(const char* p)
{
    int length = utf8_length(*p);
    if (length == 0) return -1;
    if (length == 1) return *p;
    // Drops the length bits: for three bytes the mask is 0x0f, so E2 82 AC gives 2, then 0x82,
    // then 0x20AC.
    int code = *p & (0x7f >> length);
    for (int i = 1; i < length; ++i)
    {
        // A terminating zero fails this test too, which stops the reading there.
        if ((p[i] & 0xc0) != 0x80) return -1;
        code = code << 6 | (p[i] & 0x3f);
    }
    return code;
}

#include "engine/text/Utf8.h"

#include <bit>

char32_t takeCharacter(std::string_view& text)
{
    while (!text.empty())
    {
        unsigned char lead = text[0];
        std::size_t length = lead < 0x80 ? 1 : std::countl_one(lead);
        char32_t character = lead < 0x80 ? lead : lead & (0x7f >> length);
        bool whole = length <= 4 && length <= text.size() && (lead < 0x80 || length > 1);
        for (std::size_t i = 1; whole && i < length; ++i)
        {
            whole = (text[i] & 0xc0) == 0x80;
            character = character << 6 | (text[i] & 0x3f);
        }
        text.remove_prefix(whole ? length : 1);
        if (whole) return character;
    }
    return 0;
}

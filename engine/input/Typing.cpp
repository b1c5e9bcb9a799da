#include "engine/input/Typing.h"

#include "engine/text/Utf8.h"

namespace
{
constexpr char Joiner[] = "\u200d";   // of emoji

bool isBlank(char32_t character)
{
    return character == '\t' || character == 0xa0 || (character >= 0x2000 && character <= 0x200a) ||
           character == 0x202f || character == 0x3000;
}

bool isHalfFlag(char32_t character)
{
    return character >= 0x1f1e6 && character <= 0x1f1ff;
}

// Invisible marks stay: they join emoji, and have them drawn in colour.
bool isKept(char32_t character)
{
    return character == '\n' || isMark(character) || !isInvisible(character);
}

char32_t takeLast(std::string& text)
{
    std::size_t start = text.size();
    while (start > 0 && (text[--start] & 0xc0) == 0x80) {}
    std::string_view last = std::string_view(text).substr(start);
    const char32_t character = takeCharacter(last);
    text.resize(start);
    return character;
}
}

std::string tidied(std::string_view typed)
{
    std::string text;
    while (const char32_t character = takeCharacter(typed))
        if (isBlank(character))
            text += ' ';
        else if (isKept(character))
            appendCharacter(text, character);
    return text;
}

void removeLastLetter(std::string& text)
{
    char32_t last = takeLast(text);
    while (isMark(last) || text.ends_with(Joiner)) last = takeLast(text);
    int halves = 0;
    if (isHalfFlag(last))
        for (std::string rest = text; isHalfFlag(takeLast(rest));) ++halves;
    if (halves % 2 == 1) takeLast(text);
}

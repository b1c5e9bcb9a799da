#pragma once

#include <string_view>

// Takes the first character off a UTF-8 text; 0 at its end. Bytes that make no character are passed over.
char32_t takeCharacter(std::string_view& text);

// Chinese and its like may break between any two characters.
inline bool isIdeograph(char32_t character)
{
    return character >= 0x2e80;
}

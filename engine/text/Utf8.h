#pragma once

#include <string>
#include <string_view>

// Takes the first character off a UTF-8 text; 0 at its end. Bytes that make no character are passed over, and
// a Vietnamese letter is one character, also where its accents stand behind it.
char32_t takeCharacter(std::string_view& text);

void appendCharacter(std::string& text, char32_t character);

// Chinese and its like may break between any two characters.
inline bool isIdeograph(char32_t character)
{
    return character >= 0x2e80;
}

// Changes the letter before it, as an accent or a skin tone does.
bool isMark(char32_t character);

// Has no picture: a control character, for instance.
bool isInvisible(char32_t character);

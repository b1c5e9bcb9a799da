#pragma once

#include <string>
#include <string_view>

// What keyboards and clipboards send, as the game's texts have it: each Vietnamese letter is one character,
// blanks are plain ones, and invisible characters are left out, but for line ends and those that change the
// letter before them.
std::string tidied(std::string_view typed);

// Takes away what the eye sees as one letter: with its accents, all of a joined emoji, or a whole flag.
void removeLastLetter(std::string& text);

#pragma once

#include <string>

namespace utf8_utils
{
// Empty for 0, U+FFFE, U+FFFF and what lies above U+10FFFF.
std::string utf8FromCodePoint(unsigned long code);

// How many bytes a character has by its first one, 1 to 6; 0 when none begins like this.
int utf8_length(char lead);

// The code of the character at p, or -1 when the bytes there make none. Never reads past a terminating zero.
int utf8_get_char(const char* p);
}

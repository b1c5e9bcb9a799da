#pragma once

#include <string_view>

// The decimal number at the start of a text: 0 for an empty text, -1 for one that begins with no number.
int ToInt(std::string_view text);

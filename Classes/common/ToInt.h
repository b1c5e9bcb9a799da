#pragma once

#include <string>

// The decimal number at the start of a text: 0 for an empty text, -1 for one that begins with no number.
int ToInt(const std::string& text);

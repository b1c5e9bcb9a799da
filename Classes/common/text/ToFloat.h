#pragma once

#include <string_view>

float ToFloat(std::string_view text);   // the number at the start of a text, or 0
bool ToBool(std::string_view text);     // only "true", "True" and "TRUE" are

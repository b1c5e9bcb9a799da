#pragma once

#include <string>

float ToFloat(const std::string& text);   // the number at the start of a text, or 0
bool ToBool(const std::string& text);     // only "true", "True" and "TRUE" are

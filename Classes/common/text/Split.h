#pragma once

#include <string>
#include <vector>

// The pieces between separators, empty ones included; none of an empty text.
std::vector<std::string> SplitStr(const std::string& text, const std::string& separator);

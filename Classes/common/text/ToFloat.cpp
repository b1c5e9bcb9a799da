#include "common/text/ToFloat.h"

#include <sstream>

float ToFloat(const std::string& text)
{
    float number = 0;
    std::istringstream(text) >> number;
    return number;
}

bool ToBool(const std::string& text)
{
    return text == "true" || text == "True" || text == "TRUE";
}

/*
 * Reads floats and flags from texts; from_chars makes the float independent of the locale.
 */
#include "common/text/ToFloat.h"

#include <charconv>
#include <cmath>

float ToFloat(std::string_view text)
{
    float number = 0;
    // from_chars skips neither blanks nor a plus. When nothing else is there, the text becomes
    // empty and number stays 0.
    text.remove_prefix(std::min(text.find_first_not_of(" \t\r\n+"), text.size()));
    std::from_chars(text.begin(), text.end(), number);
    return std::isfinite(number) ? number : 0;   // "inf" and "nan" are no numbers
}

bool ToBool(std::string_view text)
{
    return text == "true" || text == "True" || text == "TRUE";
}

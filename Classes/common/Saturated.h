#pragma once

#include <climits>

// The nearest int, for what is reckoned in a wider type from outside numbers: saturated(int64_t(a) - b).
constexpr int saturated(auto value)
{
    if (value >= INT_MAX) return INT_MAX;
    return value > INT_MIN ? int(value) : INT_MIN;
}

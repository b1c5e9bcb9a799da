#pragma once

#include <algorithm>
#include <climits>
#include <cstdint>

// For sums and products of numbers from outside: the nearest that an int holds.
constexpr int saturated(int64_t number)
{
    return int(std::clamp<int64_t>(number, INT_MIN, INT_MAX));
}

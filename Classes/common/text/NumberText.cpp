/*
 * Scans texts for runs of digits and hands them on as ints or pairs, and also parses hexadecimal
 * and draws a random number from a range. GetRewardInfo builds on GetIntInfo, which calls
 * GetNumBuff until that gives an empty view. The views returned point into the caller's characters
 * and last no longer than those.
 */
#include "common/text/NumberText.h"

#include <charconv>
#include <climits>
#include <cstdlib>

namespace
{
constexpr std::string_view Digits = "0123456789";
}

std::string_view GetNumBuff(std::string_view& text)
{
    std::size_t first = text.find_first_of(Digits);
    if (first == text.npos) return {};
    // Digits that run to the end give npos; min cuts it to the size, which remove_prefix needs.
    std::size_t end = std::min(text.find_first_not_of(Digits, first), text.size());
    std::string_view number = text.substr(first, end - first);
    text.remove_prefix(end);
    return number;
}

std::vector<int> GetIntInfo(std::string_view text)
{
    std::vector<int> numbers;
    // Each call shortens text, so the loop ends; "10,-3" gives 10 and 3.
    for (std::string_view digits; !(digits = GetNumBuff(text)).empty();)
    {
        int number = INT_MAX;   // stays when it is too large
        std::from_chars(digits.begin(), digits.end(), number);
        numbers.push_back(number);
    }
    return numbers;
}

std::vector<_ComRewardInfo> GetRewardInfo(std::string_view text)
{
    std::vector<_ComRewardInfo> rewards;
    std::vector<int> numbers = GetIntInfo(text);
    for (std::size_t i = 1; i < numbers.size(); i += 2) rewards.push_back({numbers[i - 1], numbers[i]});
    return rewards;
}

std::string_view GetMidBuffer(std::string_view text, std::string_view start, std::string_view end)
{
    std::size_t first = text.find(start);
    if (first == text.npos) return {};
    text.remove_prefix(first + start.size());
    if (end.empty()) return text;
    std::size_t last = text.find(end);
    return text.substr(0, last == text.npos ? 0 : last);
}

int OxToInt(std::string_view text)
{
    bool negative = text.starts_with('-');
    if (negative) text.remove_prefix(1);
    if (text.size() > 2 && (text.starts_with("0x") || text.starts_with("0X"))) text.remove_prefix(2);
    unsigned value = 0;
    std::from_chars(text.begin(), text.end(), value, 16);
    // Negated as unsigned, so "-80000000" becomes INT_MIN without a signed overflow.
    return int(negative ? -value : value);
}

int ComRandOm(int low, int high)
{
    const float part = float(lrand48()) / 2147483648.0f;
    // Taken in 64 bits, since the distance between two ints can exceed an int.
    const int64_t span = std::abs(int64_t(high) - low);
    // A large span may round up as a float, and min keeps the result within the range.
    return int(std::min(low, high) + std::min(int64_t(part * float(span)), span));
}

#pragma once

#include <string>
#include <string_view>
#include <vector>

// Numbers in texts of the server and the tables. A number is a run of digits; whatever else stands there only
// separates, signs included. One that is too large for an int becomes the largest.

struct _ComRewardInfo
{
    int id, count;
};

std::vector<int> GetIntInfo(std::string_view text);
// Each takes two numbers; a last odd one is lost.
std::vector<_ComRewardInfo> GetRewardInfo(std::string_view text);

// Takes the text's beginning away, up to the end of the next run of digits, and gives those. Empty, and all
// is left as it was, when there are none.
std::string_view GetNumBuff(std::string_view& text);

// What stands between two markers; empty when one is missing. Without a marker from the start, or to the end.
// Unused.
std::string_view GetMidBuffer(std::string_view text, std::string_view start, std::string_view end);

int OxToInt(std::string_view text);   // hexadecimal, with or without a sign and 0x; otherwise 0; unused

int ComRandOm(int low, int high);   // between the two

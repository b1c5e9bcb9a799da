#pragma once

#include <vector>

// A repeated field of a message takes the place of what the list held. Records read themselves by `parser`.
template <class Record>
void readList(std::vector<Record>& records, const auto& messages)
{
    records.clear();
    for (const auto& message : messages) records.emplace_back().parser(message);
}

void readList(std::vector<int>& numbers, const auto& list)
{
    numbers.assign(list.begin(), list.end());
}

#pragma once

#include <string>
#include <vector>

// Lists in the texts of the server and the tables. What is read is added to what the vectors hold. An empty
// piece is 0, one that is no number -1, and a # at the very end begins none.

void parseBaseData(std::vector<int>& numbers, const std::string& text);   // "10#20#40"

// "1001,5#1002,3". A piece without a comma adds no count, so there may be fewer counts than ids.
void parseBaseData(std::vector<int>& ids, std::vector<int>& counts, const std::string& text);

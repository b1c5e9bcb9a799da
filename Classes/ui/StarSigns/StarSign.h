#pragma once

#include <vector>

// How one of the twelve signs is drawn and named.
struct StarSign
{
    const char* layout;
    int stripText, tipText;
    std::vector<int> lines;   // from how many lit stars on each of them is lit

    static const StarSign* find(int type);   // null outside 1 to 12
};

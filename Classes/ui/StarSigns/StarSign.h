#pragma once

#include <vector>

// How one of the twelve signs is drawn and named.
struct StarSign
{
    const char* layout;
    int stripText, tipText;
    std::vector<int> lines;   // for each line between the stars, how many lit ones it takes

    static const StarSign* find(int type);   // null outside 1 to 12
};

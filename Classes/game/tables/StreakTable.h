#pragma once

#include <string>
#include <vector>

struct LianShengRewardData
{
    int id = 0, count = 0;
};

struct LianShengData   // what so many wins in a row bring in the arena
{
    static constexpr int Step = 3;   // only every third win is rewarded

    int id = 0;   // the wins
    std::string reward;
    std::vector<LianShengRewardData> rewards;
};

void parseLianShengData(std::vector<LianShengData>& streaks);   // anew

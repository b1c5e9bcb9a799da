#pragma once

#include "game/tables/CJunTuanXmlData.h"

constexpr int TopArmyLevel = 10;   // of the buildings too

const CJunTuanXmlData& armyRules();

// The row of a list that begins with level 1; null when there is none.
template <class Rows>
auto* rowOfLevel(Rows& rows, int64_t level)
{
    return level >= 1 && level <= std::ssize(rows) ? &rows[level - 1] : nullptr;
}

// Both are 0 for a level without a row.
int getMemberLimit(int armyLevel);
int getNeededExp(const ArmyEXP& rules, int level);

// What a row of the welfare pays for a place in the ranking of contributions: "id,count#id,count".
std::string chooseWelfare(const ArmyBoon* row, int ranking);

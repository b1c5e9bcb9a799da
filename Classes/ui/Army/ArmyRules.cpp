/*
 * Looks up values in the army tables, with a fallback for a missing row.
 */
#include "ui/Army/ArmyRules.h"

#include "game/world/World.h"

#include <algorithm>

const CJunTuanXmlData& armyRules()
{
    return World::getCJunTuanXmlData();
}

int getMemberLimit(int armyLevel)
{
    const ArmyExpData* row = rowOfLevel(armyRules().junTuan.levels, armyLevel);
    return row ? row->menberUp : 0;
}

int getNeededExp(const ArmyEXP& rules, int level)
{
    const ArmyExpData* row = rowOfLevel(rules.levels, level);
    return row ? row->levNeedEXP : 0;
}

// Takes the first entry whose num reaches the ranking: with 1, 3 and 10, place 2 gets the entry of
// 3. Place 50 gets the last one.
std::string chooseWelfare(const ArmyBoon* row, int ranking)
{
    if (!row || row->values.empty()) return "";
    auto entry =
        std::ranges::find_if(row->values, [=](const ArmyBoonData& one) { return one.num >= ranking; });
    return entry == row->values.end() ? row->values.back().item : entry->item;
}

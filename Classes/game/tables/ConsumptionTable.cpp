/*
 * Holds the kinds of spending and tells from the player's saved flags whether the question before
 * spending is switched off.
 */
#include "game/tables/ConsumptionTable.h"

#include "game/tables/CParseData.h"
#include "game/world/SystemSetData.h"
#include "game/world/World.h"

std::vector<ConsumptionSet>& World::getConsumptionSetVec()
{
    static std::vector<ConsumptionSet> kinds;
    return kinds;
}

ConsumptionSet* getConsumptionSet(int index)
{
    std::vector<ConsumptionSet>& kinds = World::getConsumptionSetVec();
    // A negative index turns into a huge unsigned number and fails the same test.
    return std::size_t(index) < kinds.size() ? &kinds[index] : nullptr;
}

bool consumptionTipsIs(int index)
{
    const auto& flags = World::getInstance()->getSystemSetData().consumptionTips;
    if (index != -1) return std::size_t(index) < std::size(flags) && flags[index] == '1';
    // Only flags that have a kind count: with 3 kinds, "1110" gives true and "1100" false.
    const std::size_t count = std::min(World::getConsumptionSetVec().size(), std::size(flags));
    return std::find(flags, flags + count, '0') == flags + count;
}

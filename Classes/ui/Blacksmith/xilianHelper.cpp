/*
 * Turns the drill factor of an extra property into the percentage that the player sees.
 */
#include "ui/Blacksmith/xilianHelper.h"

#include "game/items/ItemAttribute.h"

xilianHelper* xilianHelper::getInstance()
{
    static auto& instance = *new xilianHelper;
    return &instance;
}

int xilianHelper::getXilianDisplayPercent(const PlayerEquipViceProp& extra) const
{
    // A factor of 100 gives 0, 300 gives 50 and 500 gives 100; fractions are cut off.
    return int((extra.drillFactor - 100.0) / 4);
}

#include "ui/Backpack/BackpackHelper.h"

#include "game/Enumerations.h"
#include "game/PlayerData.h"
#include "game/World.h"

BackpackHelper* BackpackHelper::getInstance()
{
    static auto& instance = *new BackpackHelper;
    return &instance;
}

int BackpackHelper::getEmptySlotNum() const
{
    World::Items items;
    World::getInstance()->getItemsByPlace(EItemPlace::Bag, items);
    return World::getInstance()->getPlayerData().bagNumber - int(items.size());
}

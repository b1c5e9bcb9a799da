/*
 * Works out the free cells of the bag afresh on each call, as the player's bagNumber less the
 * number of items that World lists there.
 */
#include "ui/Backpack/BackpackHelper.h"

#include "common/Saturated.h"
#include "game/records/Enumerations.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"

BackpackHelper* BackpackHelper::getInstance()
{
    static auto& instance = *new BackpackHelper;
    return &instance;
}

int BackpackHelper::getEmptySlotNum() const
{
    World::Items items;
    World::getInstance()->getItemsByPlace(EItemPlace::Bag, items);
    return saturated(player().bagNumber - std::ssize(items));
}

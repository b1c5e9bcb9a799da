#pragma once

#include "game/records/PlayerData.h"
#include "game/world/World.h"

inline PlayerData& player()   // who plays here
{
    return World::getInstance()->getPlayerData();
}

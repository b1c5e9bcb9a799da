#pragma once

#include "game/actors/Actor.h"

// The enemy whom all players of a server fight together.
class WorldBoss : public Actor
{
public:
    explicit WorldBoss(int id) : Actor(WorldBossType, id) {}

    float getHurtRatio(int skillId) const   // of the hero's most HP
    {
        NOT_BUILT("the world boss's blows");
        return 0;
    }
};

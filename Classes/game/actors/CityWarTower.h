#pragma once

#include "game/actors/Actor.h"

// A tower of the city under siege.
class CityWarTower : public Actor
{
public:
    explicit CityWarTower(int id) : Actor(TowerType, id) {}

    bool isFriend() const   // it is on the hero's side
    {
        NOT_BUILT("the towers of a siege");
        return false;
    }
};

#pragma once

#include "game/actors/Actor.h"

#include <algorithm>

class Player;

// What those who think for themselves see of the others.

Player* livingHero();   // null when he is dead, or there is none

inline bool isAlive(const Actor* actor)
{
    return actor && !actor->isDeath();
}

bool isAnyAlive(const auto& table)   // one of the game mediator's
{
    return std::ranges::any_of(table, [](const auto& entry) { return isAlive(entry.second.get()); });
}

inline float squaredDistance(Point a, Point b)
{
    const Point way = a - b;
    return way.x * way.x + way.y * way.y;
}

inline float squaredDistance(const Actor* a, const Actor* b)
{
    return squaredDistance(a->getPosition(), b->getPosition());
}

inline bool isWithin(const Actor* a, const Actor* b, float range)
{
    return squaredDistance(a, b) <= range * range;
}

inline Avatar::EDirection facingTowards(const Actor* target, const Actor* from)
{
    return from->getPositionX() < target->getPositionX() ? Avatar::Right : Avatar::Left;
}

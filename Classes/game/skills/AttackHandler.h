#pragma once

#include "engine/base/Geometry.h"

#include <vector>

class Actor;
class BaseSkill;

// Finds everybody whom a hit touches, hurts them and tells the server.
class AttackHandler
{
public:
    static AttackHandler* getInstance();

    // Those who were hit are added to the list, if there is one.
    void handleAttack(Actor* attacker, BaseSkill* skill, Point origin, std::vector<Actor*>* hurtList);

    // A tower picks its target itself. Unused.
    void _onTowerAttackPlayer(Actor* tower, BaseSkill* skill, Actor* player, std::vector<Actor*>* hurtList);
};

#pragma once

#include "game/actors/Actor.h"

#include <vector>

class Monster : public Actor
{
public:
    Monster(int id, const std::vector<int>& parts, const std::vector<int>& effects);

    Avatar* getAvatar() override { return nullptr; }
};

#pragma once

#include "game/actors/Avatar.h"

// A hero as windows show him: large, from models of their own, standing.
class UIAvatar : public Avatar
{
public:
    static UIAvatar* create();   // the local one; null outside the scenes
    static UIAvatar* create(const std::vector<int>& parts, const std::vector<int>& effects);
    bool init(std::vector<int> parts, const std::vector<int>& effects);

    void onEnter() override;
};

#pragma once

#include "engine/scene/Layer.h"

// The hero's portrait in the upper left corner.
class PlayerHeadWithBattle : public Layer
{
public:
    static PlayerHeadWithBattle* create(int touchPriority);
};

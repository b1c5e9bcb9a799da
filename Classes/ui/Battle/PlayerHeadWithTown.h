#pragma once

#include "engine/scene/Layer.h"

// The hero's portrait in the upper left corner.
class PlayerHeadWithTown : public Layer
{
public:
    static PlayerHeadWithTown* create(int touchPriority);
};

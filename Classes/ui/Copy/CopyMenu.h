#pragma once

#include "engine/scene/Layer.h"

// The buttons that hang from the hero's portrait in a battle.
class CopyMenu : public Layer
{
public:
    static CopyMenu* create();
};

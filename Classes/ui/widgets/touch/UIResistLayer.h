#pragma once

#include "engine/scene/Layer.h"

// Unused.
// Keeps every touch from what stands behind it.
class UIResistLayer : public Layer
{
public:
    static UIResistLayer* create(int priority);
    bool touchBegan(Touch* touch) override { return true; }
};

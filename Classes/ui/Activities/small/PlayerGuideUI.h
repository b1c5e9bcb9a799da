#pragma once

#include "engine/scene/Layer.h"

// Unused.
// Explains the controls. When it is closed, the monsters think again.
class PlayerGuideUI : public Layer
{
public:
    static PlayerGuideUI* create();   // null without its layout
    bool init() override;

private:
    void exitMenuCallback();
};

#pragma once

#include "engine/scene/Node.h"
#include "ui/widgets/touch/UITouchable.h"

// The base of widgets that are held at the same time as others, each by a finger of its own: the joystick and
// the skill buttons, say. Its manager doesn't ask isEnableTouch: a widget that can be disabled has to do that
// itself.
class UIMTObject : public Node, public UITouchable
{
public:
    void setLevelTouchPriority(int priority) override;
    void onEnter() override;
    void onExit() override;
};

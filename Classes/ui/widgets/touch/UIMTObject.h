#pragma once

#include "engine/scene/Node.h"
#include "ui/widgets/touch/UITouchable.h"

// The base of widgets that are held at the same time as others, each by a finger of its own: the joystick and
// the skill buttons, say. Whether it takes touches while they are disabled is its own matter.
class UIMTObject : public Node, public UITouchable
{
public:
    void setLevelTouchPriority(int priority) override;
    void onEnter() override;
    void onExit() override;
};

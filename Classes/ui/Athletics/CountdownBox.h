#pragma once

#include "ui/widgets/frames/GameWindow.h"

// A window that counts down to 0 in large digits in its middle, and whose time is up soon after.
class CountdownBox : public GameWindow
{
protected:
    bool init(Node* background, int seconds);
    virtual void onTimeUp() = 0;
};

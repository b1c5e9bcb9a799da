#pragma once

#include "ui/widgets/frames/GameWindow.h"

// The frame of the festival's choosers, with two buttons at its foot.
class DumplingDialog : public GameWindow
{
protected:
    struct Answer
    {
        int caption;
        Handler<UIGButton*> click;
    };

    bool init(Size size, int title, Point titleAt, Point closeAt, const Rect& innerBox);
    void addButtons(const Rect& leftButton, float rightX, Answer left, Answer right);
};

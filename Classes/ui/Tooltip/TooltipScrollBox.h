#pragma once

#include "ui/widgets/lists/ScrollBox.h"

class ItemFrame;
class Tooltip;

// Holds one tooltip or two side by side, which scroll together above their buttons.
class TooltipScrollBox : public ScrollBox
{
public:
    static TooltipScrollBox* create(Point touch, const std::vector<Tooltip*>& columns);
    bool init(Point touch, const std::vector<Tooltip*>& columns);

    void associationFrame(ItemFrame* frame);   // its selection mark goes when the box does
    void onExit() override;

private:
    float addButtons(const std::vector<Tooltip*>& columns);   // gives their height
};

#pragma once

#include "engine/text/Label.h"

// What the pages of the settings have in common: framed sections, one above the other.
class SystemSetPage : public Node
{
public:
    static constexpr Size PageSize{650, 557};

    bool init() override;

protected:
    static constexpr Rect Upper{22, 317, 606, 145}, Middle{22, 171, 606, 145}, Lower{22, 25, 606, 145};

    // Gives the box of the heading, which stands `margin` below the section's top.
    Rect addSection(const Rect& section, int heading, float margin);
};

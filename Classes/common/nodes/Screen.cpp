/*
 * Derives the design area and its margins from the director's visible size and the view's offsets,
 * and converts rectangles to pixels through the view.
 */
#include "common/nodes/Screen.h"

#include "engine/scene/Director.h"
#include "engine/scene/View.h"

namespace
{
float margin(float offset, float scale)
{
    if (!View::IsOpenViewExternMode()) return 0;
    // NoBorder takes the scale of the offset's own axis, the other policies one scale for both.
    return offset / (View::Getlocal()->getPolicy() == View::NoBorder ? scale : View::GetViewScale());
}
}

float getScreenWidth()
{
    return Director::get().getVisibleSize().width;
}

float getScreenHeight()
{
    return Director::get().getVisibleSize().height;
}

float getScreenOffsetX()
{
    return margin(View::GetXoffset(), View::GetViewXScale());
}

float getScreenOffsetY()
{
    return margin(View::GetYoffset(), View::GetViewYScale());
}

Size getScreenSize()
{
    return Director::get().getVisibleSize();
}

Point getScreenMiddle()
{
    return getScreenSize().middle();
}

Rect getWholeScreen()
{
    const float x = getScreenOffsetX(), y = getScreenOffsetY();
    // Margins of 80 and 0 around 960 x 640 give {-80, 0, 1120, 640}.
    return {-x, -y, getScreenWidth() + 2 * x, getScreenHeight() + 2 * y};
}

void displayPosCorrect(Rect& rect)
{
    rect = View::get().toPixels(rect);
}

#include "ui/widgets/frames/Backdrop.h"

#include "common/nodes/Screen.h"
#include "engine/scene/Layer.h"

void putBlackBehind(Node* window)
{
    const float x = getScreenOffsetX(), y = getScreenOffsetY();
    put(window, ColorLayer::create({0, 0, 0, 255}, getScreenWidth() + 2 * x, getScreenHeight() + 2 * y))
        .at(-x, -y)
        .z(-1);
}

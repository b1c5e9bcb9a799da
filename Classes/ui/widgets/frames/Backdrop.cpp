#include "ui/widgets/frames/Backdrop.h"

#include "common/nodes/Screen.h"
#include "engine/scene/Layer.h"

Node* putBackdrop(Node* window, int opacity)
{
    // A window that shakes must not bare the screen's edges.
    const float x = getScreenOffsetX() + 20, y = getScreenOffsetY() + 20;
    const Color4 color{Black, uint8_t(opacity)};
    return put(window, ColorLayer::create(color, getScreenWidth() + 2 * x, getScreenHeight() + 2 * y))
        .at(-x, -y)
        .z(-10);
}

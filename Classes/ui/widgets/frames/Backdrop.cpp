#include "ui/widgets/frames/Backdrop.h"

#include "common/nodes/Screen.h"
#include "engine/scene/Layer.h"

Node* putBackdrop(Node* window, int opacity)
{
    // A window that shakes must not bare the screen's edges.
    constexpr float Shake = 20;
    const Rect screen = getWholeScreen();
    const Color4 color{Black, uint8_t(opacity)};
    return put(window, ColorLayer::create(color, screen.width + 2 * Shake, screen.height + 2 * Shake))
        .at(screen.x - Shake, screen.y - Shake)
        .z(-10);
}

/*
 * Makes a layer that is registered for touches at the given priority.
 */
#include "ui/widgets/UIResistLayer.h"

UIResistLayer* UIResistLayer::create(int priority)
{
    UIResistLayer* layer = created(new UIResistLayer);
    layer->takeTouches(priority);
    return layer;
}

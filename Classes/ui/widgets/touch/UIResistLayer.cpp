/*
 * Builds the layer and has it take touches at the given priority before handing it out.
 */
#include "ui/widgets/touch/UIResistLayer.h"

UIResistLayer* UIResistLayer::create(int priority)
{
    UIResistLayer* layer = created(new UIResistLayer);
    layer->takeTouches(priority);
    return layer;
}

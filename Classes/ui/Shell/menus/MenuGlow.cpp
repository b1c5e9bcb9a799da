/*
 * Puts the menu highlight effect on a button, at a given point or just off the middle.
 */
#include "ui/Shell/menus/MenuGlow.h"

#include "game/Effect/EffectIds.h"
#include "ui/widgets/Effects.h"

Node* addMenuGlow(Node* button, Point at)
{
    return putEffect(button, EffectId::MenuHighlight, at);
}

Node* addMenuGlow(Node* picture)
{
    return addMenuGlow(picture, picture->getContentSize().middle() - Point{0, 2});
}

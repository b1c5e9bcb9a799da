#include "ui/Shell/menus/MenuGlow.h"

#include "game/Effect/EffectFactory.h"
#include "game/Effect/EffectIds.h"

Node* addMenuGlow(Node* button, Point at)
{
    return EffectFactory::GetInstance()->CreateEffect(EffectOnWindow, button, EffectId::MenuHighlight, at);
}

Node* addMenuGlow(Node* picture)
{
    const Size size = picture->getContentSize();
    return addMenuGlow(picture, {size.width / 2, size.height / 2 - 2});
}

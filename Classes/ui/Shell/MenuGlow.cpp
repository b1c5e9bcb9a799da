/*
 * Lays the same glow effect over a menu button or picture; without a given point it sits two units
 * below the centre.
 */
#include "ui/Shell/MenuGlow.h"

#include "game/Effect/EffectFactory.h"

namespace
{
constexpr int GlowEffect = 155;
}

Node* addMenuGlow(Node* button, Point at)
{
    return EffectFactory::GetInstance()->CreateEffect(EffectOnWindow, button, GlowEffect, at);
}

Node* addMenuGlow(Node* picture)
{
    const Size size = picture->getContentSize();
    return addMenuGlow(picture, {size.width / 2, size.height / 2 - 2});
}

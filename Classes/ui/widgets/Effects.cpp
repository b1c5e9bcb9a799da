/*
 * Passes the request on to the shared effect factory, marked as an effect on a window.
 */
#include "ui/widgets/Effects.h"

#include "game/Effect/EffectFactory.h"

Effect* putEffect(Node* parent, int effectId, Point place, int z)
{
    return EffectFactory::GetInstance()->CreateEffect(EffectOnWindow, parent, effectId, place, z);
}

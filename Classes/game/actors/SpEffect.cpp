/*
 * Builds an effect around one animation and lets it hear when another effect's animation reaches a
 * chosen frame.
 */
#include "game/actors/SpEffect.h"

#include "game/Effect/HighAnimation.h"

SpEffect* SpEffect::create(HighAnimation* animation)
{
    return created(new SpEffect, animation);
}

bool SpEffect::init(HighAnimation* animation)
{
    m_animation = put(this, animation);
    return m_animation != nullptr;
}

void SpEffect::bindEffect(SpEffect* other, int frame)
{
    other->getAnimation()->addEventHandler(frame, {this, &SpEffect::onExecuteEffect});
    m_bound.push_back(other);
}

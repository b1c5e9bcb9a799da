#include "game/Effect/EffectFactory.h"

#include "engine/base/Log.h"

EffectFactory* EffectFactory::GetInstance()
{
    static auto& instance = *new EffectFactory;
    return &instance;
}

Node* EffectFactory::CreateEffect(EffectChildType, Node*, int, Point, int, Actor*, BaseSkill*)
{
    NOT_BUILT("effects");
    return nullptr;
}

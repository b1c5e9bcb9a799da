#include "game/Effect/EffectFactory.h"

EffectFactory* EffectFactory::GetInstance()
{
    static auto& instance = *new EffectFactory;
    return &instance;
}

Effect* EffectFactory::CreateEffect(EffectChildType, Node*, int, Point, int, Actor*, BaseSkill*)
{
    NOT_BUILT("effects");
    return nullptr;
}

Effect* EffectFactory::CreateEffect(EffectChildType, Actor*, int, Point, int, Actor*, BaseSkill*)
{
    NOT_BUILT("effects");
    return nullptr;
}

void EffectFactory::Init()
{
    NOT_BUILT("effects");
}

void EffectFactory::CreateUattackEffect(const std::vector<Actor*>&, BaseSkill*, int, Actor*)
{
    NOT_BUILT("effects");
}

void EffectFactory::AddImageCache(int, int)
{
    NOT_BUILT("effects");
}

void EffectFactory::AddSkillEffectImageCacheByID(int)
{
    NOT_BUILT("effects");
}

void EffectFactory::AddSkillEffectImageCache(const SkillInfo&)
{
    NOT_BUILT("effects");
}

void EffectFactory::AddSceneCommonEffect()
{
    NOT_BUILT("effects");
}

void EffectFactory::RemoveEffectCopy()
{
    NOT_BUILT("effects");
}

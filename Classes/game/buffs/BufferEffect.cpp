#include "game/buffs/BufferEffect.h"

#include "engine/base/Log.h"

BufferEffect* createBuffFromJson(const Json::Value&)
{
    NOT_BUILT("what buffs do");
    return nullptr;
}

int BufferEffect::getCoolDownTime() const
{
    return 0;
}
int BufferEffect::getSkillId() const
{
    return 0;
}
int BufferEffect::getAttrType() const
{
    return 0;
}
int BufferEffect::getEffectValue() const
{
    return 0;
}

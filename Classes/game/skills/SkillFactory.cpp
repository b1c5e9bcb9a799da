#include "game/skills/SkillFactory.h"

#include "engine/base/Log.h"

SkillFactory* SkillFactory::getInstance()
{
    static SkillFactory instance;
    return &instance;
}

BaseSkill* SkillFactory::create(const SkillInfo*, Actor*, Avatar*)
{
    NOT_BUILT("skills that can be cast");
    return nullptr;
}

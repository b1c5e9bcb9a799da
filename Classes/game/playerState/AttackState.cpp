#include "game/playerState/AttackState.h"

#include "game/skills/BaseSkill.h"

BaseSkill* AttackState::getSkill(int id) const
{
    for (BaseSkill* skill : m_skills)
        if (skill->getId() == id) return skill;
    return nullptr;
}

#include "game/skills/SustainedSkill.h"

void SustainedSkill::onEnter()
{
    AnimatedSkill::onEnter();
    if (isRunning()) reachHitPoint();
}

void SustainedSkill::strikeIfEnabled()
{
    if (m_hitEnabled) strike();
}

#include "game/skills/SustainedSkill.h"

#include "game/actors/Player.h"
#include "game/scene/GameMediator.h"

void SustainedSkill::preToPlayCallBack()
{
    m_hitEnabled = !needWaitForSync();
    m_owed.reset();
}

void SustainedSkill::onEnter()
{
    AnimatedSkill::onEnter();
    if (isRunning()) reachHitPoint();
}

void SustainedSkill::strikeIfEnabled()
{
    if (m_hitEnabled) return strike();
    if (!m_owed) m_owed.emplace();
    for (const auto& [id, player] : GameMediator::getInstance()->getPlayers())
        if (player && isInAttackZoom(getActor()->getPosition(), player.get()))
            m_owed->emplace_back(player.get());
}

void SustainedSkill::onHit()
{
    m_hitEnabled = true;
    if (m_owed) strike();
    m_owed.reset();
}

bool SustainedSkill::isInAttackZoom(Point attackPoint, Actor* target) const
{
    if (!m_hitEnabled || !m_owed) return AnimatedSkill::isInAttackZoom(attackPoint, target);
    return target->isHurtable() && std::ranges::count(*m_owed, target, &WeakPtr<Actor>::get);
}

/*
 * Strikes at those near a moving caster, holding the blows back while the server's echo is
 * awaited. Until then strikeIfEnabled notes in m_owed whom each blow reaches; onHit strikes them
 * and drops the list. m_struckFrom marks how far the caster's way has been struck, and
 * strikeOnTheWay moves it on.
 */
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
    m_struckFrom = getActor()->getPosition();
    AnimatedSkill::onEnter();
    if (isRunning()) reachHitPoint();
}

void SustainedSkill::onCorrected()
{
    getActor()->stopActionByTag(RushTag);   // it would take him back to its line
    m_struckFrom = getActor()->getPosition();
}

void SustainedSkill::strikeIfEnabled()
{
    if (m_hitEnabled) return strike();
    if (!m_owed) m_owed.emplace();
    for (const auto& [id, player] : GameMediator::getInstance()->getPlayers())
        if (player && isInAttackZoom(getActor()->getPosition(), player.get()))
            m_owed->emplace_back(player.get());
}

bool SustainedSkill::hasMovedOn() const
{
    return getActor()->getPosition() != m_struckFrom;
}

void SustainedSkill::strikeOnTheWay()
{
    constexpr float Stride = 40;   // less than anybody's reach
    Actor* caster = getActor();
    const Point from = m_struckFrom, to = caster->getPosition();
    const int strides = int(distance(from, to) / Stride);
    for (int i = 1; i <= strides && isRunning(); ++i)
    {
        // Over 100 units there are 2 strides, at 33 and 67, and the blow at the end makes the
        // third, so the gaps stay under 40.
        caster->setPosition(from + (to - from) * (float(i) / (strides + 1)));
        strikeIfEnabled();
    }
    if (!isRunning()) return;   // what he has struck may have struck back
    caster->setPosition(to);
    m_struckFrom = to;
    strikeIfEnabled();
}

void SustainedSkill::onHit()
{
    // Set before the strike, because isInAttackZoom goes by the list instead of by distance only
    // when the flag is set.
    m_hitEnabled = true;
    if (m_owed) strike();
    m_owed.reset();
}

bool SustainedSkill::isInAttackZoom(Point attackPoint, Actor* target) const
{
    if (!m_hitEnabled || !m_owed) return AnimatedSkill::isInAttackZoom(attackPoint, target);
    return target->isHurtable() && std::ranges::count(*m_owed, target, &WeakPtr<Actor>::get);
}

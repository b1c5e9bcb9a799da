/*
 * Holds the actor in the lying frame of the hurt animation from onEnter() on. While update() runs,
 * it keeps note of the last walkable place, and onExit() sets the actor there. Where fades()
 * allows it, the opacity also falls over FadeTime before the state finishes.
 */
#include "game/playerState/Death.h"

#include "game/actors/Actor.h"
#include "game/playerState/HurtParams.h"
#include "game/scene/Map.h"

namespace
{
constexpr float FadeTime = 2;
}

Death::Death(int id, FSMMachine* machine, Actor* actor, Avatar* avatar)
    : BaseState(id, machine, actor, avatar)
{
    avatar->loadAnimation(Avatar::Hurt, false);
}

void Death::onEnter()
{
    getAvatar()->setPositionY(0);
    getAvatar()->playAnimate(Avatar::Hurt, HurtFrame::Lying);
    getAvatar()->pause();
    m_elapsed = 0;
    m_lastWalkable = getActor()->getPosition();
    getActor()->adjustHeadLabel(false);
}

void Death::update(float seconds)
{
    noteIfWalkable(m_lastWalkable);
    if (!fades()) return;
    // Half a second in, this is 255 - 0.5 * 255 / 2, cut to 191.
    const int opacity = 255 - m_elapsed * 255 / FadeTime;
    getAvatar()->setOpacity(opacity);
    if (Node* shadow = getActor()->getShadow()) shadow->setOpacity(opacity);
    m_elapsed += seconds;
    if (m_elapsed > FadeTime) finish();
}

void Death::onExit()
{
    getActor()->setPosition(m_lastWalkable);
}

// In a duel a monster stands in for a player.
bool Death::fades() const
{
    return getActor()->getActorType() == Actor::MonsterType && !isOnMap(Map::PlainDuel);
}

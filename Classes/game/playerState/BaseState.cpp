/*
 * Helpers that the states of an actor share: questions to the running map, the end of a state,
 * reports to the server and a walk that goes on smoothly.
 */
#include "game/playerState/BaseState.h"

#include "game/actors/Actor.h"
#include "game/scene/Map.h"
#include "net/FightSync.h"

bool BaseState::isInBattle()
{
    const Map* map = Map::getRunningInstance();
    return map && map->isBattleMode();
}

bool BaseState::isWalkable(Point place)
{
    const Map* map = Map::getRunningInstance();
    return map && map->isWalkable(place);
}

void BaseState::finish()
{
    // A late call from a state already replaced must not end its successor.
    if (getFSMMachine()->getCurrentState() == getId()) getFSMMachine()->transformState();
}

void BaseState::noteIfWalkable(Point& lastWalkable) const
{
    // On blocked ground, or without a map, the old place is kept.
    if (isWalkable(m_actor->getPosition())) lastWalkable = m_actor->getPosition();
}

void BaseState::reportStop() const
{
    net_walkSynchWithTime(m_actor, m_actor->getPosition(), true, false);
}

void BaseState::walkOn(int direction)
{
    const HighAnimation* walk = m_avatar->getAnimation(Avatar::Walk, 0);
    m_avatar->playAnimate(Avatar::Walk, Avatar::EDirection(direction), walk ? walk->getFrameIndex() : 0);
}

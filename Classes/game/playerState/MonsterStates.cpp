/*
 * Lets a monster stand in its battle pose or walk along m_path. The walk takes one point after
 * another and, when none is left, calls transformState() on the machine to leave the state. Both
 * states start an animation only if it isn't already playing, so that it doesn't jump back to its
 * beginning.
 */
#include "game/playerState/MonsterStates.h"

#include "common/nodes/NodeGeometry.h"
#include "game/actors/Actor.h"

MonsterIdle::MonsterIdle(int id, FSMMachine* machine, Actor* actor, Avatar* avatar)
    : BaseState(id, machine, actor, avatar)
{
    avatar->loadAnimation(Avatar::BattleStand, true);
}

void MonsterIdle::onEnter()
{
    getAvatar()->setPositionY(0);
    if (getAvatar()->getAnimType() != Avatar::BattleStand) getAvatar()->playAnimate(Avatar::BattleStand);
    getAvatar()->resume();   // a cast without an animation has left it standing still
}

MonsterWalk::MonsterWalk(int id, FSMMachine* machine, Actor* actor, Avatar* avatar)
    : BaseState(id, machine, actor, avatar)
{
    avatar->loadAnimation(Avatar::Walk, true);
}

void MonsterWalk::onEnter()
{
    const Point from = getActor()->getPosition();
    const Point to = m_path.empty() ? from : m_path.front();
    // An empty path has from as its target too, so it also leaves here, before the walk animation
    // starts.
    if (int(from.x) == int(to.x) && int(from.y) == int(to.y)) return getFSMMachine()->transformState();

    getAvatar()->setPositionY(0);
    if (from.x == to.x)
        walkFacing(getAvatar()->getDirection());
    else
        walkFacing(from.x > to.x ? Avatar::Left : Avatar::Right);
}

void MonsterWalk::update(float seconds)
{
    if (m_path.empty()) return getFSMMachine()->transformState();
    const Point target = m_path.front();
    if (!updateMoveTo(getActor(), target, getActor()->getSpeed(), seconds)) return;

    // The monster is set right on the point, so the next leg starts from there. A next point with
    // the same x turns it right.
    getActor()->setPosition(target);
    m_path.pop_front();
    if (!m_path.empty()) walkFacing(target.x > m_path.front().x ? Avatar::Left : Avatar::Right);
}

void MonsterWalk::walkFacing(Avatar::EDirection direction)
{
    Avatar* avatar = getAvatar();
    if (avatar->getAnimType() != Avatar::Walk || avatar->getDirection() != direction)
        avatar->playAnimate(Avatar::Walk, direction);
}

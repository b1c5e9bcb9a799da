/*
 * Moves the hero from point to point of m_path, turns the figure to suit and sends the walk to the
 * server. The path has to be set before the state is entered, as onEnter() takes direction and
 * messages from it. update() drops each point that is reached, and the update after the last one
 * calls arrive(), which opens the dialog, runs the callback and finishes. A stop is reported on
 * exit only if onEnter() found a way to go.
 */
#include "game/playerState/LocalPlayerWalk.h"

#include "common/nodes/NodeEffects.h"
#include "engine/render/SpriteSheets.h"
#include "game/actors/Actor.h"
#include "game/scene/Map.h"
#include "game/scene/Npc.h"
#include "net/FightSync.h"

#include <cmath>

namespace
{
constexpr float DepthSlowness = 1.414f;   // up and down he walks slower by this
}

LocalPlayerWalk::LocalPlayerWalk(int id, FSMMachine* machine, Actor* actor, Avatar* avatar)
    : BaseState(id, machine, actor, avatar)
{
    avatar->loadAnimation(Avatar::Walk, true);
    createCursor();
}

LocalPlayerWalk::~LocalPlayerWalk()
{
    if (m_cursor && m_cursor->isRunning()) m_cursor->removeFromParent();
}

void LocalPlayerWalk::createCursor()
{
    Map* map = Map::getRunningInstance();
    if (!map) return;
    SpriteSheets::get().load("cursor.plist");
    Sprite* cursor = createAnimWithFrameFile("cursor_%d.png", 1, 15, 15, true);
    SpriteSheets::get().remove("cursor.plist");
    put(map, cursor).anchor(0.5, 0.3).visible(false);
    m_cursor = cursor;
}

Point LocalPlayerWalk::getTargetPoint() const
{
    return m_path.empty() ? getActor()->getPosition() : m_path.back();
}

void LocalPlayerWalk::setPath(const std::list<Point>& path)
{
    m_path = path;
    m_npc = nullptr;
}

void LocalPlayerWalk::setNpc(Npc* npc)
{
    // Without a map the path stays empty, so the next update counts as the arrival.
    m_npc = npc;
    m_path.clear();
    if (Map* map = Map::getRunningInstance())
        map->findPath(getActor()->getPosition(), npc->getPosition(), m_path);
}

void LocalPlayerWalk::takeOver(const LocalPlayerWalk& former)
{
    m_path = former.m_path;
    m_npc = former.m_npc;
    m_done = former.m_done;
}

void LocalPlayerWalk::onEnter()
{
    m_reportsStop = false;
    if (m_path.empty()) return;
    const Point from = getActor()->getPosition(), to = m_path.front();
    // Whole units are compared, so a first point at 100.9 is no move from 100.2.
    m_reportsStop = int(from.x) != int(to.x) || int(from.y) != int(to.y);

    Avatar* avatar = getAvatar();
    const auto direction = from.x == to.x  ? avatar->getDirection()
                           : from.x > to.x ? Avatar::Left
                                           : Avatar::Right;
    avatar->setPositionY(0);
    if (avatar->getAnimType() != Avatar::Walk || avatar->getDirection() != direction) walkOn(direction);

    // A battle gets the end of the path at once; elsewhere the first point is sent, and in town
    // takeNextLeg() sends the later ones.
    if (isInBattle()) return net_walkSynchWithTime(getActor(), m_path.back(), false, false);
    if (m_cursor)
    {
        m_cursor->setPosition(m_path.back());
        m_cursor->setVisible(true);
    }
    net_walkSynch(getActor(), to);
}

void LocalPlayerWalk::update(float seconds)
{
    if (m_path.empty()) return arrive();
    if (!_updateMoveTo(m_path.front(), seconds)) return;
    m_path.pop_front();
    if (!m_path.empty()) takeNextLeg();
}

// Answers whether he has arrived.
bool LocalPlayerWalk::_updateMoveTo(Point target, float seconds)
{
    Actor* hero = getActor();
    const Point way = target - hero->getPosition();
    const float length = distance({}, way);
    const Point unit = length > 0 ? way * (1 / length) : Point{};
    // At a speed of 200 he goes 200 sideways but about 141 straight up or down.
    const float speed = hero->getSpeed() * std::hypot(unit.x, unit.y / DepthSlowness);
    const Point step = unit * (speed * seconds);
    // Within a step and one unit on both axes he is put right on the target, so he can't overshoot
    // it.
    const bool arrives = std::abs(way.x) < std::abs(step.x) + 1 && std::abs(way.y) < std::abs(step.y) + 1;
    hero->setPosition(arrives ? target : hero->getPosition() + step);
    return arrives;
}

void LocalPlayerWalk::takeNextLeg()
{
    const Point target = m_path.front();
    if (isOnMap(Map::Town)) net_walkSynch(getActor(), target);
    const auto direction = getActor()->getPositionX() <= target.x ? Avatar::Right : Avatar::Left;
    if (direction != getAvatar()->getDirection()) getAvatar()->playAnimate(Avatar::Walk, direction);
}

void LocalPlayerWalk::arrive()
{
    // Both are cleared before they are used, so each runs once, and a new target or callback set
    // meanwhile is not wiped out.
    if (const WeakPtr<Npc> npc = std::exchange(m_npc, nullptr)) npc->showDialog();
    if (const RefPtr<CallAction> done = std::exchange(m_done, nullptr)) done->run();
    if (m_path.empty()) finish();   // unless they have sent him on
}

void LocalPlayerWalk::onExit()
{
    if (m_cursor) m_cursor->setVisible(false);
    if (!m_reportsStop) return;
    if (isInBattle())
        reportStop();
    else
        net_walkSynch(getActor(), getActor()->getPosition());
}

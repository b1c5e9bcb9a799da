/*
 * Moves an actor through a queue of points, one after the other. Entering drops the points that
 * are already reached and sets speed and facing for the next; update moves towards it and, on
 * arrival, enters again until the queue is empty. The queue has to be filled before the state is
 * entered, since an empty one finishes it at once.
 */
#include "game/playerState/PlayerWalk.h"

#include "common/nodes/NodeGeometry.h"
#include "game/actors/Player.h"
#include "game/records/SyncRecords.h"
#include "net/Timer.h"

#include <cmath>

namespace
{
constexpr float HurriedSpeed = 576, LateSpeed = 2160;
// Measured by distanceTo, so 9 units sideways are skipped, while 6 units of depth count as 12 and
// are walked.
constexpr float NearEnough = 10;
}

PlayerWalk::PlayerWalk(int id, FSMMachine* machine, Actor* actor, Avatar* avatar)
    : BaseState(id, machine, actor, avatar)
{
    avatar->loadAnimation(Avatar::Walk, true);
}

void PlayerWalk::setUnsynchMove(const UnsynchTargetMove& move)
{
    m_queue = {{Point(move.x, move.y), move.direction, true, 0}};
}

// The last walk was cut short where this one starts.
void PlayerWalk::setSynchMove(const SynchTargetMove& move)
{
    // The old end gives way to the new start: A, B becomes A, start, end. If B was all that was
    // left, the new end alone is queued.
    if (!m_queue.empty()) m_queue.pop_back();
    const bool stop = move.stop;
    if (!m_queue.empty())
        m_queue.push_back({Point(move.startX, move.startY), move.direction, stop, move.startTime});
    m_queue.push_back({Point(move.endX, move.endY), move.direction, stop, move.endTime});
}

void PlayerWalk::onEnter()
{
    for (; !m_queue.empty(); m_queue.pop_front())
    {
        const SynchPoint& next = m_queue.front();
        if (next.place.x < 0 && next.place.y < 0) break;
        m_direction = next.direction;
        if (distanceTo(next) < NearEnough) continue;
        getActor()->setSpeed(speedFor(next));
        getAvatar()->setPositionY(0);
        return walkOn(next.place.x <= getActor()->getPositionX() ? Avatar::Left : Avatar::Right);
    }
    finish();
}

// Depth counts twice.
float PlayerWalk::distanceTo(const SynchPoint& point) const
{
    const Point way = point.place - getActor()->getPosition();
    return std::hypot(way.x, 2 * way.y);
}

float PlayerWalk::speedFor(const SynchPoint& point) const
{
    if (point.time <= 0) return Player::WalkSpeed;
    // With 500 ms left and a stop, 300 units get 0.6 s and a speed of 500, before the limits
    // apply. The floor of 0.001 s keeps the division from meeting zero.
    const double millisecondsLeft =
        point.time - Timer::getInstance()->getServerTime() + (point.stop ? 100 : 500);
    if (millisecondsLeft < 0) return LateSpeed;
    const float speed = distanceTo(point) / std::max(0.001, millisecondsLeft / 1000);
    return std::clamp(speed, Player::WalkSpeed, HurriedSpeed);
}

void PlayerWalk::update(float seconds)
{
    if (m_queue.empty()) return finish();
    const Point target = m_queue.front().place;
    if (!updateMoveTo(getActor(), target, getActor()->getSpeed(), seconds)) return;
    getActor()->setPosition(target);
    m_queue.pop_front();
    onEnter();
}

void PlayerWalk::onExit()
{
    if (m_direction == Avatar::Left || m_direction == Avatar::Right)
        getAvatar()->playAnimate(Avatar::EDirection(m_direction));
    getActor()->setSpeed(Player::WalkSpeed);
    m_queue.clear();
}

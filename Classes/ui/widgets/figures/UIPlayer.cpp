/*
 * Walks an avatar along a queue of points at a fixed speed. Calling move fills the queue and picks
 * the side to face, then update drops each point as it is reached. After the last one the figure
 * stands and the arrival handler runs once.
 */
#include "ui/widgets/figures/UIPlayer.h"

#include "common/nodes/NodeGeometry.h"
#include "game/actors/Player.h"

namespace
{
constexpr float Speed = 360;
}

UIPlayer* UIPlayer::create()
{
    const Player* hero = Player::getLocalPlayer();
    return hero ? create(hero->getPartList()) : nullptr;
}

UIPlayer* UIPlayer::create(const std::vector<int>& parts)
{
    return created(new UIPlayer, parts);
}

bool UIPlayer::init(const std::vector<int>& parts)
{
    m_avatar = put(this, Avatar::create(parts));
    m_avatar->loadAnimation(Avatar::Stand, true);
    m_avatar->loadAnimation(Avatar::Walk, true);
    scheduleUpdate();
    return true;
}

void UIPlayer::onEnter()
{
    Node::onEnter();
    // A walk may have been ordered before the figure entered the scene.
    m_avatar->playAnimate(m_path.empty() ? Avatar::Stand : Avatar::Walk);
    setContentSize(m_avatar->getContentSize());
}

void UIPlayer::move(const std::vector<Point>& path, Handler<> onArrival)
{
    m_path.assign(path.begin(), path.end());
    // An empty path becomes a walk to the present place, so the arrival is still reported through
    // update.
    if (m_path.empty()) m_path.push_back(getPosition());
    setCallBack(std::move(onArrival));

    Avatar::EDirection facing = m_avatar->getDirection();
    // A first point straight above or below keeps the present facing.
    if (m_path.front().x != getPositionX())
        facing = m_path.front().x < getPositionX() ? Avatar::Left : Avatar::Right;
    if (m_avatar->getAnimType() != Avatar::Walk || m_avatar->getDirection() != facing)
        m_avatar->playAnimate(Avatar::Walk, facing);
}

void UIPlayer::update(float seconds)
{
    if (m_path.empty() || !updateMoveTo(this, m_path.front(), Speed, seconds)) return;
    m_path.pop_front();
    if (!m_path.empty()) return;
    m_avatar->playAnimate(Avatar::Stand);
    // The member is emptied before the call, so the handler can start another walk with its own
    // arrival handler without losing it.
    std::exchange(m_onArrival, {})();
}

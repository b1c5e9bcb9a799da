/*
 * Turns a finger's drag into an offset that a handler is told of every frame. isTouchValidZoom
 * brings the stick to a finger on the left half of the screen, onTouchBegan notes the start, and
 * onTouchMoved lets the finger steer once it has gone far enough. Lifting the steering finger
 * resets the stick and reports the cancel.
 */
#include "ui/Battle/JoyStick.h"

#include "common/nodes/Screen.h"
#include "engine/scene/Sprite.h"

#include <cmath>

namespace
{
constexpr float HeldZoom = 1.1f;
constexpr float RestingReach = 10;   // a finger that only rests on the stick trembles so far
}

JoyStick* JoyStick::create(Sprite* knob, Sprite* background, float travelRadius, float dragRadius)
{
    return created(new JoyStick(knob, background, travelRadius, dragRadius));
}

JoyStick::JoyStick(Sprite* knob, Sprite* background, float travelRadius, float dragRadius)
    : m_knob(knob),
      m_background(background),
      m_travelRadius(travelRadius),
      m_dragRadius(dragRadius)
{
    put(this, background).anchor(0.5, 0.5);
    put(this, knob).anchor(0.5, 0.5).opacity(128);
}

// Upward offsets give negative angles, downward ones positive: (0, 5) gives minus half pi and (0,
// -5) plus half pi.
float JoyStick::getAngle() const
{
    const float angle = std::abs(std::atan2(m_offset.y, m_offset.x));
    return m_offset.y > 0 ? -angle : angle;
}

void JoyStick::setAngle(float angle)
{
    setOffset(Point{std::cos(angle), std::sin(angle)} * m_travelRadius);
}

void JoyStick::reset()
{
    setOffset({});
}

Point JoyStick::getDirection() const
{
    const float length = distance({}, m_offset);
    // A centred knob has no direction, and the check avoids a division by zero.
    return length > 0 ? m_offset * (1 / length) : Point{};
}

float JoyStick::getOffsetRatio() const
{
    // May exceed 1, because a drag is limited by the drag radius and the zoom: with both radii at
    // 50 it reaches 1.1.
    return distance({}, m_offset) / m_travelRadius;
}

void JoyStick::update(float)
{
    if (m_steering) operate();
}

void JoyStick::operate()
{
    m_reported = true;
    call(m_handler, &IJoyStickHandler::onJoyStickOperate, this);
}

void JoyStick::onEnter()
{
    UIMTObject::onEnter();
    scheduleUpdate();
}

void JoyStick::onExit()
{
    // The handler may not outlive the scene, so it has to be set again after the stick re-enters.
    m_handler = nullptr;
    unscheduleUpdate();
    UIMTObject::onExit();
}

bool JoyStick::isTouchValidZoom(Touch* touch)
{
    if (touch->getLocation().x > getScreenWidth() / 2) return false;
    // The stick stays with the steering finger when a second one comes down.
    if (m_steering) return true;
    setPosition(getParent()->toNodeSpace(touch));
    setVisible(true);
    return true;
}

bool JoyStick::onTouchBegan(Touch* touch)
{
    if (!isVisible() || !getParent()->isVisible()) return false;
    if (m_steering) return true;   // it may steer once that one has lifted
    setOffset(toNodeSpaceFromAnchor(touch->getLocation()));
    setZoom(HeldZoom);
    if (m_background) m_background->setVisible(true);
    m_starts[touch] = getPosition();
    return true;
}

bool JoyStick::onTouchMoved(Touch* touch)
{
    if (!m_steering)
    {
        const Point place = getParent()->toNodeSpace(touch);
        // A finger that came down while another steered has no start yet, so the place of its
        // first move counts as one.
        const Point start = m_starts.try_emplace(touch, place).first->second;
        if (distance(start, place) <= RestingReach) return true;
        setPosition(start);
        m_steering = touch;
        m_reported = false;
    }
    if (touch != m_steering) return true;
    const Point finger = toNodeSpaceFromAnchor(touch->getLocation());
    // The pictures are enlarged while held, so the reach grows with them.
    const float length = distance({}, finger), reach = m_dragRadius * HeldZoom;
    setOffset(length > reach ? finger * (reach / length) : finger);
    // Pulls the stick after a finger that goes beyond the reach. With a drag radius of 50 the
    // reach is 55; a finger 80 to the right sets the offset to 55 and moves the stick by 25.
    // Within the reach the difference is zero.
    setPosition(getPosition() + finger - m_offset);
    return true;
}

bool JoyStick::onTouchEnded(Touch* touch)
{
    m_starts.erase(touch);
    // Lifting another finger must not stop the one that steers.
    if (m_steering && touch != m_steering) return true;
    if (m_steering && !m_reported) operate();   // a flick may begin and end between two frames
    onTouchLost();
    return true;
}

void JoyStick::onTouchLost()
{
    reset();
    setZoom(1);
    // Fingers still on the screen lose their starts too, and must move away from a new one before
    // they steer.
    m_starts.clear();
    m_steering = nullptr;
    call(m_handler, &IJoyStickHandler::onJoyStickCanel, this);
}

void JoyStick::setOffset(Point offset)
{
    m_offset = offset;
    if (m_knob) m_knob->setPosition(offset);
}

void JoyStick::setZoom(float zoom)
{
    // Scales the pictures and not the node, so that finger positions measured in the node keep
    // their scale.
    for (Sprite* picture : {m_knob, m_background})
        if (picture) picture->setScale(zoom);
}

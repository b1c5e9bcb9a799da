/*
 * Sorts the touches of a finger into taps, double taps and drags by the state in m_finger. It is
 * Down when a touch begins, Rested once allowDrag has run, and Drags from the next move on. Taps
 * are counted apart from that and reported by checkTaps, unless a drag or a lost touch has cleared
 * the count. The begin and end of a drag reach the listener through scheduled calls, not from
 * within the touch handlers.
 */
#include "ui/widgets/buttons/UIDragButton.h"

#include "game/world/Music.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/frames/WindowScene.h"

namespace
{
constexpr float TapSeconds = 0.4f, HoldSeconds = 0.2f;
}

UIDragButton* UIDragButton::create(Sprite* sprite)
{
    UIDragButton* button = created(new UIDragButton);
    button->setNormalSpr(sprite);
    return button;
}

void UIDragButton::setNormalSpr(Sprite* sprite)
{
    if (m_normal) m_normal->removeFromParent();
    m_normal = sprite;
    if (!sprite) return setContentSize({});

    setAnchorPoint({0.5f, 0.5f});
    setContentSize(sprite->getContentSize());
    put(this, sprite).center();
    // The shadow takes over the picture and its scale, so that it looks the same when it is
    // dragged.
    m_shadow->setPictureOf(sprite);
    m_shadow->setScaleX(sprite->getScaleX());
    m_shadow->setScaleY(sprite->getScaleY());
}

void UIDragButton::setNormalSprOpacity(unsigned char opacity)
{
    if (m_normal) m_normal->setOpacity(opacity);
}

void UIDragButton::setAnchorPoint(Point anchor)
{
    UIObject::setAnchorPoint(anchor);
    m_shadow->setAnchorPoint(anchor);
}

void UIDragButton::onExit()
{
    UIObject::onExit();
    onTouchLost();
    // The shadow hangs in the window scene, not under this button, so it wouldn't leave with it.
    m_shadow->removeFromParent();
}

bool UIDragButton::onTouchBegan(Touch* touch)
{
    m_lastPoint = touch->getLocation();
    m_finger = Down;
    // The time to rest starts anew with each touch, while that for the taps runs on from the
    // first.
    unschedule(&UIDragButton::allowDrag);
    scheduleOnce(&UIDragButton::allowDrag, HoldSeconds);
    if (m_tapsAtOnce) return true;
    ++m_taps;
    scheduleOnce(&UIDragButton::checkTaps, TapSeconds);   // counts from the first tap
    return true;
}

void UIDragButton::checkTaps()
{
    // A second tap that has begun in time may still end.
    if (m_finger == Down && m_taps > 1) return scheduleOnce(&UIDragButton::checkTaps, 0);
    int taps = std::exchange(m_taps, 0);
    // A finger lifted after 0.1 seconds is told as a click at 0.4; one that is still down by then
    // is no tap.
    if (m_finger != Up || !isShown()) return;
    call(
        m_listener,
        taps == 1 ? &IDragButtonListener::onDragButtonClick : &IDragButtonListener::onDragButtonDoubleClick,
        this);
}

bool UIDragButton::onTouchMoved(Touch* touch)
{
    if (!m_dragEnabled) return false;
    Point point = touch->getLocation();
    logLine("UIDragButton onTouchMoved %f %f", point.x, point.y);
    // Relies on the order of Finger: Up and Down come before Rested.
    if (m_finger < Rested) return false;
    m_shadow->setPosition(m_shadow->getPosition() + point - m_lastPoint);
    m_lastPoint = point;
    // Only the first move of a drag gets past this line, so the drag is begun once.
    if (std::exchange(m_finger, Drags) == Drags) return true;
    m_taps = 0;   // however soon it is dropped
    unschedule(&UIDragButton::checkTaps);
    openExclusiveMode();
    scheduleOnce(&UIDragButton::beginDrag, 0);
    return true;
}

void UIDragButton::beginDrag()
{
    m_shadow->setPosition(m_lastPoint);
    put(windowScene(), m_shadow.get()).z(SceneZ::DraggedPicture);
    call(m_listener, &IDragButtonListener::onDragButtonDragBegin, this);
}

bool UIDragButton::onTouchEnded(Touch* touch)
{
    if (std::exchange(m_finger, Up) == Drags)
    {
        Point point = touch->getLocation();
        logLine("UIDragButton onTouchEnded %f %f", point.x, point.y);
        letGo();
    }
    else if (!isTapped(this, touch))
        onTouchLost();
    else if (m_tapsAtOnce)
    {
        if (!m_dragEnabled) playSound(Sound::Click);   // like any button
        call(m_listener, &IDragButtonListener::onDragButtonClick, this);
    }
    else
        call(m_listener, &IDragButtonListener::onDragButtonTouched, this);
    return true;
}

void UIDragButton::onTouchLost()
{
    m_taps = 0;
    unschedule(&UIDragButton::checkTaps);
    // The exchange lets a drag end once: after onTouchEnded has dropped it, a later call from
    // onExit stops here.
    if (std::exchange(m_finger, Up) != Drags) return;
    m_shadow->setPosition(toWorldSpace(getAnchorPointInPoints()));   // dropped where it was taken
    letGo();
}

void UIDragButton::letGo()
{
    closeExclusiveMode();
    scheduleOnce(&UIDragButton::endDrag, 0);
}

void UIDragButton::endDrag()
{
    // The listener comes first, since it may read from the shadow where it was dropped.
    call(m_listener, &IDragButtonListener::onDragButtonDragEnd, this);
    m_shadow->removeFromParent();
}

/*
 * Counts the touches that begin until a timer runs out, then reports them to the listener as one
 * click or a double click.
 */
#include "ui/widgets/buttons/UIDCButton.h"

namespace
{
constexpr float TapSeconds = 0.4f;
}

UIDCButton* UIDCButton::create(Node* sprite)
{
    return created(new UIDCButton, sprite);
}

bool UIDCButton::init(Node* sprite)
{
    if (!sprite) return false;
    put(this, sprite).anchor(0, 0).at(0, 0);
    setAnchorPoint({0.5f, 0.5f});
    setContentSize(sprite->getContentSize());
    return true;
}

void UIDCButton::onExit()
{
    // Drops the pending count, so the listener isn't called for a button that has left the scene.
    onTouchLost();
    UIObject::onExit();
}

void UIDCButton::onTouchLost()
{
    m_taps = 0;
    unschedule(&UIDCButton::checkTaps);
}

bool UIDCButton::onTouchBegan(Touch* touch)
{
    m_touchPoint = touch->getLocation();
    m_pressed = true;
    ++m_taps;
    scheduleOnce(&UIDCButton::checkTaps, TapSeconds);   // counts from the first tap
    return true;
}

bool UIDCButton::onTouchEnded(Touch* touch)
{
    m_pressed = false;
    return true;
}

void UIDCButton::checkTaps()
{
    int taps = std::exchange(m_taps, 0);
    // A finger still down at this moment voids the whole count, and nobody is told.
    if (m_pressed) return;
    // Three or more taps count as a double click, too.
    call(m_listener, taps == 1 ? &IButtonListener::onButtonClick : &IButtonListener::onButtonDBClick, this);
}

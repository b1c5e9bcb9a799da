/*
 * Shows a two-sided switch and reports each change of side to its owner. A touch on the knob
 * starts a drag, which touchMoved follows and touchEnded settles on the nearer side; a touch
 * elsewhere on or near the box turns the switch at once. Both ways go through turn, which alone
 * reports a change, and m_dragging holds the touch that moves the knob.
 */
#include "ui/SystemSet/SoundSwitch.h"

#include "engine/scene/Sprite.h"
#include "ui/SystemSet/SystemSetPage.h"
#include "ui/SystemSet/SystemSetTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"

SoundSwitch* SoundSwitch::create(bool isOff)
{
    return created(new SoundSwitch, isOff);
}

bool SoundSwitch::init(bool isOff)
{
    constexpr Size Knob{60, 40};
    const Node* box = putPicture(this, "SystemSet/onOffBox.png", {130, 48});
    const auto [width, height] = box->getContentSize();
    setIgnoreAnchorForPosition(false);
    setContentSize({width, height});
    m_track = {5, 0, width - 10, height};

    // The knob lies where the other word would be.
    m_off = put(this, label(text(SettingsText::Off), 20, Cream)).anchor(0, 0.5f).at(15, height / 2);
    m_on = put(this, label(text(SettingsText::On), 20, Cream)).anchor(1, 0.5f).at(width - 15, height / 2);
    m_pressed = putPicture(this, "SystemSet/onOffButtonDown.png", Knob);
    m_released = putPicture(this, "SystemSet/onOffButtonUp.png", Knob);
    for (Node* knob : {m_pressed, m_released})
        knob->setPositionY((height - m_pressed->getContentSize().height) / 2);

    // Set directly rather than through turn, so that building the switch reports no change.
    m_isOff = isOff;
    moveKnob(getEnd(m_pressed, isOff));
    takeTouches(0);
    return true;
}

bool SoundSwitch::touchBegan(Touch* touch)
{
    if (m_dragging) return false;
    const Point finger = toNodeSpace(touch);
    if (touch->isOn(m_pressed))
    {
        m_dragging = touch;
        m_fingerX = finger.x;
        showPressed(true);
        return true;
    }
    const Rect around{m_track.x - 30, m_track.y - 20, m_track.width + 60, m_track.height + 40};
    if (!around.contains(finger)) return false;
    // m_dragging stays empty here, so the later moves and the end of this touch are ignored.
    turn(isNearerToOff(finger.x - 20));
    return true;
}

void SoundSwitch::touchMoved(Touch* touch)
{
    if (m_dragging != touch) return;
    const float fingerX = toNodeSpace(touch).x;
    // Adds the finger's step to the knob's place, so the knob doesn't jump to the finger. When a
    // step goes past an end, turn holds the knob there and reports the change before the finger
    // lifts.
    const float x = m_released->getPosition().x + fingerX - std::exchange(m_fingerX, fingerX);
    if (x < getEnd(m_released, false))
        turn(false);
    else if (x > getEnd(m_released, true))
        turn(true);
    else
        moveKnob(x);
}

void SoundSwitch::touchEnded(Touch* touch)
{
    if (m_dragging != touch) return;
    m_dragging = nullptr;
    showPressed(false);
    turn(isNearerToOff(m_released->getPosition().x));
}

float SoundSwitch::getEnd(const Node* knob, bool off) const
{
    return off ? m_track.right() - knob->getContentSize().width : m_track.x;
}

// With a box 130 wide and a knob 60 wide the ends are 5 and 65, so 35 and above count as off.
bool SoundSwitch::isNearerToOff(float x) const
{
    return x >= (getEnd(m_released, false) + getEnd(m_released, true)) / 2;
}

void SoundSwitch::showPressed(bool pressed)
{
    m_pressed->setVisible(pressed);
    m_released->setVisible(!pressed);
}

void SoundSwitch::moveKnob(float x)
{
    m_pressed->setPositionX(x);
    m_released->setPositionX(x);
    showWord(isNearerToOff(x));
}

void SoundSwitch::showWord(bool off)
{
    m_on->setVisible(!off);
    m_off->setVisible(off);
}

void SoundSwitch::turn(bool off)
{
    for (Node* knob : {m_pressed, m_released}) knob->setPositionX(getEnd(knob, off));
    showWord(off);
    // m_isOff is new before the report goes out, so a listener can ask isOff().
    if (std::exchange(m_isOff, off) != off) sendValueChanged();
}

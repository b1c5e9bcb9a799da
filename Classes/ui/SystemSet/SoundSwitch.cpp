#include "ui/SystemSet/SoundSwitch.h"

#include "engine/scene/Sprite.h"
#include "ui/SystemSet/SystemSetPage.h"
#include "ui/SystemSet/SystemSetTexts.h"
#include "ui/widgets/texts/Caption.h"

SoundSwitch* SoundSwitch::create(bool isOff)
{
    return created(new SoundSwitch, isOff);
}

bool SoundSwitch::init(bool isOff)
{
    const Node* box = put(this, Sprite::create("SystemSet/onOffBox.png")).anchor(0, 0);
    if (!box) return false;
    const auto [width, height] = box->getContentSize();
    setIgnoreAnchorForPosition(false);
    setContentSize({width, height});
    m_track = {5, 0, width - 10, height};

    // The knob hides the word that doesn't hold.
    put(this, label(text(SettingsText::Off), 20, SettingsHeadingColor)).anchor(0, 0.5f).at(15, height / 2);
    put(this, label(text(SettingsText::On), 20, SettingsHeadingColor))
        .anchor(1, 0.5f)
        .at(width - 15, height / 2);
    m_knob = put(this, Sprite::create("SystemSet/onOffButtonDown.png")).anchor(0, 0.5f);
    if (!m_knob) return false;
    m_released = put(m_knob, Sprite::create("SystemSet/onOffButtonUp.png")).anchor(0, 0);

    m_isOff = isOff;
    moveKnob(getEnd(isOff));
    takeTouches(0);
    return true;
}

bool SoundSwitch::touchBegan(Touch* touch)
{
    if (m_dragging) return false;
    const Point finger = toNodeSpace(touch);
    if (touch->isOn(m_knob))
    {
        m_dragging = touch;
        m_fingerX = finger.x;
        Placed(m_released).visible(false);
        return true;
    }
    const Rect around{m_track.x - 30, m_track.y - 20, m_track.width + 60, m_track.height + 40};
    if (!around.contains(finger)) return false;
    turn(isNearerToOff(finger.x - 20));
    return true;
}

void SoundSwitch::touchMoved(Touch* touch)
{
    if (m_dragging != touch) return;
    const float fingerX = toNodeSpace(touch).x;
    const float x = m_knob->getPosition().x + fingerX - std::exchange(m_fingerX, fingerX);
    if (x < getEnd(false))
        turn(false);
    else if (x > getEnd(true))
        turn(true);
    else
        moveKnob(x);
}

void SoundSwitch::touchEnded(Touch* touch)
{
    if (m_dragging != touch) return;
    m_dragging = nullptr;
    Placed(m_released).visible(true);
    turn(isNearerToOff(m_knob->getPosition().x));
}

float SoundSwitch::getEnd(bool off) const
{
    return off ? m_track.right() - m_knob->getContentSize().width : m_track.x;
}

bool SoundSwitch::isNearerToOff(float knobX) const
{
    return knobX >= (getEnd(false) + getEnd(true)) / 2;
}

void SoundSwitch::moveKnob(float x)
{
    m_knob->setPosition(x, m_track.height / 2);
}

void SoundSwitch::turn(bool off)
{
    moveKnob(getEnd(off));
    if (std::exchange(m_isOff, off) != off) sendValueChanged();
}

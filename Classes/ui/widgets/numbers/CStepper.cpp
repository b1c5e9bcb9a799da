/*
 * Turns touches on two stacked sprites into changes of one number. Touch events find the sprite
 * under the finger and hand it to press, which colours it and runs the repeat timer. Taps and
 * beats meet in setValue, which keeps the range, colours the signs and tells the listeners.
 */
#include "ui/widgets/numbers/CStepper.h"

#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/touch/UITouchable.h"

namespace
{
constexpr int LabelSize = 40;
constexpr Color3 EnabledColor{55, 55, 55}, DisabledColor{147, 147, 147}, PressedColor{166, 166, 166};

// A finger that stays changes the value at every third beat, and after some time at every one.
constexpr float FirstBeat = 0.45f, Beat = 0.15f;
constexpr int SlowBeats = 12;
}

CStepper* CStepper::create(Sprite* minusSprite, Sprite* plusSprite)
{
    return created(new CStepper, minusSprite, plusSprite);
}

bool CStepper::init(Sprite* minusSprite, Sprite* plusSprite)
{
    if (!minusSprite || !plusSprite) return false;
    m_minus = minusSprite;
    m_plus = plusSprite;
    Size minus = m_minus->getContentSize(), plus = m_plus->getContentSize();
    setIgnoreAnchorForPosition(false);
    setContentSize({minus.width + plus.height, minus.height + plus.height});
    put(this, m_minus).at(minus.width / 2, minus.height / 2);
    put(this, m_plus).at(plus.width / 2, minus.height + plus.height / 2);
    m_minusLabel = caption(m_minus, "-", LabelSize);
    m_plusLabel = caption(m_plus, "+", LabelSize);
    takeTouches(-128);
    // Gives the signs their first colours, so both labels must exist.
    setValue(0);
    return true;
}

void CStepper::setValue(double value)
{
    // In a range of 0 to 100 a step up from 100 gives 101, which becomes 0 with wrapping and 100
    // without.
    if (value < m_minimum)
        value = m_wraps ? m_maximum : m_minimum;
    else if (value > m_maximum)
        value = m_wraps ? m_minimum : m_maximum;
    m_value = value;
    m_minusLabel->setColor(m_wraps || m_value > m_minimum ? EnabledColor : DisabledColor);
    m_plusLabel->setColor(m_wraps || m_value < m_maximum ? EnabledColor : DisabledColor);
    sendValueChanged();
}

void CStepper::setMinimumValue(double value)
{
    m_minimum = value;
    // Brings the value into the new range; the listeners are told even when it stays the same.
    setValue(m_value);
}

void CStepper::setMaximumValue(double value)
{
    m_maximum = value;
    setValue(m_value);
}

void CStepper::setWraps(bool wraps)
{
    m_wraps = wraps;
    setValue(m_value);
}

Sprite* CStepper::getSpriteAt(const Touch* touch) const
{
    if (!isEnabled() || !isTapped(this, touch)) return nullptr;
    // y grows upwards, so the lower part is the minus.
    return toNodeSpace(touch).y < m_minus->getContentSize().height ? m_minus : m_plus;
}

void CStepper::press(Sprite* sprite)
{
    bool atEnd = sprite == m_minus ? m_value <= m_minimum : m_value >= m_maximum;
    // At an end no part counts as pressed, so the beats change nothing, but the touch is still
    // claimed.
    m_pressed = atEnd ? nullptr : sprite;
    for (Sprite* part : {m_minus, m_plus}) part->setColor(part == m_pressed ? PressedColor : White);
    if (sprite) return schedule(&CStepper::repeat, Beat, Scheduler::Forever, FirstBeat);
    unschedule(&CStepper::repeat);
    m_beats = 0;
}

void CStepper::repeat()
{
    // Beats 0, 3, 6 and 9 count, then each one from 12 on.
    bool counts = m_beats >= SlowBeats || m_beats % 3 == 0;
    ++m_beats;
    if (counts && m_pressed) change(m_pressed);
}

bool CStepper::touchBegan(Touch* touch)
{
    Sprite* sprite = getSpriteAt(touch);
    press(sprite);
    return sprite;
}

void CStepper::touchMoved(Touch* touch)
{
    press(getSpriteAt(touch));
}

void CStepper::touchEnded(Touch* touch)
{
    // Stops the timer first. A lift over a sprite then makes one more change, which is the whole
    // effect of a short tap.
    press(nullptr);
    if (Sprite* sprite = getSpriteAt(touch)) change(sprite);
}

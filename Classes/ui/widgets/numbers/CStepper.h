#pragma once

#include "engine/scene/Sprite.h"
#include "engine/widgets/Control.h"

// Unused.
// A number with a plus above a minus. A tap changes it by a step, and a finger that stays goes on, slowly at
// first:
//
//     CStepper* count = put(this, CStepper::create(Sprite::create("minus.png"), Sprite::create("plus.png")));
//     count->onValueChanged({this, &ShopPanel::onCount});
class CStepper : public Control
{
public:
    static CStepper* create(Sprite* minusSprite, Sprite* plusSprite);   // null without both
    bool init(Sprite* minusSprite, Sprite* plusSprite);

    void setValue(double value);   // kept in the range; tells the listeners
    double getValue() const { return m_value; }
    void setMinimumValue(double value);                 // 0 at first
    void setMaximumValue(double value);                 // 100 at first
    void setStepValue(double step) { m_step = step; }   // unused
    void setWraps(bool wraps);                          // each end of the range leads to the other one

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override { press(nullptr); }

private:
    Sprite* getSpriteAt(const Touch* touch) const;   // null beside the stepper
    void press(Sprite* sprite);                      // null when the finger leaves
    void repeat();
    void change(const Sprite* sprite) { setValue(m_value + (sprite == m_plus ? m_step : -m_step)); }

    double m_value = 0, m_minimum = 0, m_maximum = 100, m_step = 1;
    bool m_wraps = false;
    Sprite *m_minus = nullptr, *m_plus = nullptr;
    Node *m_minusLabel = nullptr, *m_plusLabel = nullptr;
    Sprite* m_pressed = nullptr;   // null also at the end of the range
    int m_beats = 0;
};

#pragma once

#include "engine/widgets/Control.h"

// A knob in a box, on the left for "on" and on the right for "off". It is dragged there, or jumps to the side
// that is touched.
class SoundSwitch : public Control
{
public:
    static SoundSwitch* create(bool isOff);
    bool init(bool isOff);

    bool isOff() const { return m_isOff; }

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override { touchEnded(touch); }

private:
    float getEnd(const Node* knob, bool off) const;   // where the knob's left edge then stands
    bool isNearerToOff(float x) const;
    void showPressed(bool pressed);
    void moveKnob(float x);
    void turn(bool off);
    void showWord(bool off);

    Node *m_pressed = nullptr, *m_released = nullptr;   // the knob's two looks
    Node *m_on = nullptr, *m_off = nullptr;             // the words
    Rect m_track;
    bool m_isOff = false;
    WeakPtr<Touch> m_dragging;
    float m_fingerX = 0;
};

#pragma once

#include "engine/scene/Sprite.h"
#include "engine/widgets/Control.h"

// A thumb that a finger moves along a track, for a value between two limits. It has the track's size, and the
// progress is seen over the track as far as the thumb stands.
class Slider : public Control
{
public:
    static Slider* create(Sprite* track, Sprite* progress, Sprite* thumb);   // null without all three
    bool init(Sprite* track, Sprite* progress, Sprite* thumb);

    void setRange(float lowest, float highest);   // 0 to 1 at first
    void setValue(float value);                   // within the range; tells nobody
    float getValue() const { return m_value; }
    // Called when the touch is over, for what is too slow to be done at each move.
    void onLetGo(Handler<> handler) { m_letGo = std::move(handler); }
    void onExit() override;

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override;

private:
    void follow(const Touch* touch);
    void letGo();

    Sprite *m_progress = nullptr, *m_thumb = nullptr;
    Rect m_wholeProgress;   // in its texture
    float m_lowest = 0, m_highest = 1, m_value = 0;
    WeakPtr<Touch> m_touch;   // the last finger that came
    Handler<> m_letGo;
};

#pragma once

#include "engine/scene/Sprite.h"
#include "ui/widgets/touch/UIObject.h"

class UIDragButton;

class IDragButtonListener
{
public:
    virtual ~IDragButtonListener() = default;
    virtual void onDragButtonTouched(UIDragButton* button) {}   // tapped; whether once or twice is told later
    virtual void onDragButtonClick(UIDragButton* button) = 0;
    virtual void onDragButtonDoubleClick(UIDragButton* button) = 0;
    virtual void onDragButtonDragBegin(UIDragButton* button) = 0;
    virtual void onDragButtonDragEnd(UIDragButton* button) = 0;   // its shadow is where it was dropped
};

// A picture that can be tapped, tapped twice, or held and then dragged. What is dragged is its shadow, a copy
// over the whole scene. A finger that moves at once is left to the widgets below: it turns a page, say. A tap
// is told when no second one has followed it; a finger that rests makes none.
class UIDragButton : public UIObject
{
public:
    static UIDragButton* create(Sprite* sprite);
    void setListener(IDragButtonListener* listener) { m_listener = listener; }
    void setDragEnable(bool enable) { m_dragEnabled = enable; }
    // Where two taps mean no more than one: each is told as soon as the finger lifts, however long it rested.
    void setTapsAtOnce(bool atOnce) { m_tapsAtOnce = atOnce; }

    Point getTouchPoint() const { return m_lastPoint; }   // where the finger is, or was last
    void setNormalSpr(Sprite* sprite);                    // null: nothing to see or to touch
    Sprite* getNormalSpr() const { return m_normal; }
    Sprite* getShadowSpr() const { return m_shadow; }
    void setNormalSprOpacity(unsigned char opacity);   // unused
    void setAnchorPoint(Point anchor) override;

    void onExit() override;
    bool isTouchValidZoom(Touch* touch) override { return isHit(this, touch); }
    bool onTouchBegan(Touch* touch) override;
    bool onTouchMoved(Touch* touch) override;
    bool onTouchEnded(Touch* touch) override;
    void onTouchLost() override;

private:
    enum Finger
    {
        Up,
        Down,
        Rested,   // long enough for a drag
        Drags
    };

    void checkTaps();
    void allowDrag()
    {
        if (m_finger == Down) m_finger = Rested;
    }
    void beginDrag();
    void letGo();
    void endDrag();

    WeakPtr<IDragButtonListener> m_listener;
    RefPtr<Sprite> m_normal, m_shadow = Sprite::create();
    Point m_lastPoint;
    bool m_dragEnabled = true, m_tapsAtOnce = false;
    Finger m_finger = Up;
    int m_taps = 0;
};

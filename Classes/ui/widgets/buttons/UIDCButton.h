#pragma once

#include "ui/widgets/touch/UIObject.h"

class UIDCButton;

class IButtonListener
{
public:
    virtual ~IButtonListener() = default;
    virtual void onButtonClick(UIDCButton* button) = 0;
    virtual void onButtonDBClick(UIDCButton* button) = 0;
};

// Unused.
// Tells one tap from two, a moment after the first one began.
class UIDCButton : public UIObject
{
public:
    static UIDCButton* create(Node* sprite);   // null without a picture
    bool init(Node* sprite);
    void setListener(IButtonListener* listener) { m_listener = listener; }
    Point getTouchPoint() const { return m_touchPoint; }   // where the finger came down

    void onExit() override;
    bool isTouchValidZoom(Touch* touch) override { return isHit(this, touch); }
    bool onTouchBegan(Touch* touch) override;
    bool onTouchEnded(Touch* touch) override;
    void onTouchLost() override;

private:
    void checkTaps();

    WeakPtr<IButtonListener> m_listener;
    bool m_pressed = false;
    int m_taps = 0;
    Point m_touchPoint;
};

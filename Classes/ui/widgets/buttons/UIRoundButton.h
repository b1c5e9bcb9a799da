#pragma once

#include "ui/widgets/touch/UIObject.h"

class UIRoundButton;

class IRoundButtonHandler
{
public:
    virtual ~IRoundButtonHandler() = default;
    virtual void onRoundButtonClick(UIRoundButton* button) {}   // the finger comes down
    virtual void onRoundButtonUp(UIRoundButton* button) {}      // the finger goes up on the button
};

// A picture around the button's place that takes touches within a radius.
class UIRoundButton : public UIObject
{
public:
    static UIRoundButton* create(Node* sprite, float radius);   // null without a picture
    bool init(Node* sprite, float radius);
    void setHandler(IRoundButtonHandler* handler) { m_handler = handler; }

    bool isTouchValidZoom(Touch* touch) override;
    bool onTouchBegan(Touch* touch) override;
    bool onTouchEnded(Touch* touch) override;
    void onTouchLost() override { setScale(1); }

private:
    float m_radius = 0;
    WeakPtr<IRoundButtonHandler> m_handler;
};

#pragma once

#include "engine/base/Handler.h"
#include "game/world/Music.h"
#include "ui/widgets/touch/UIObject.h"

enum ButtonEvent
{
    ButtonDown,
    ButtonClick,   // released on the button, and not at the end of a scroll
};

// The button of nearly every window. While it is pressed it shows its second picture, or grows without one;
// disabled it shows the third one, or turns grey. Any nodes will do as pictures, and other children are drawn
// over them:
//
//     put(this, button("buy.png", "buyDown.png", this, &ShopPanel::onBuy)).at(480, 60).priority(-3);
class UIGButton : public UIObject
{
public:
    static UIGButton* create(Node* normal, Node* select = nullptr, Node* disable = nullptr);
    bool init(Node* normal, Node* select, Node* disable);

    void replaceNormal(Node* picture) { replace(m_normal, picture); }   // its size becomes the button's
    void replaceSelect(Node* picture) { replace(m_select, picture); }
    void replaceDisable(Node* picture) { replace(m_disable, picture); }

    template <class Owner, class Function>
    void setEventHandler(ButtonEvent event, Owner* owner, Function function)
    {
        m_handlers[event] = {owner, function};
    }
    void setClick(Handler<UIGButton*> click) { m_handlers[ButtonClick] = std::move(click); }

    using UIObject::setEnableTouch;   // leaves the look as it is
    void setEnableTouch(bool enable, bool grey);
    void setTouchScale(float scale) { m_touchScale = scale; }
    void setSound(int sound) { m_sound = sound; }   // of a click
    Point getLastTouchPoint() const { return m_lastTouchPoint; }

    bool isTouchValidZoom(Touch* touch) override { return isHit(this, touch); }
    bool onTouchBegan(Touch* touch) override;
    bool onTouchEnded(Touch* touch) override;
    void onTouchLost() override { setPressed(false); }

private:
    void replace(RefPtr<Node>& place, Node* picture);
    void setPressed(bool pressed);
    void showState();

    RefPtr<Node> m_normal, m_select, m_disable;
    Handler<UIGButton*> m_handlers[2];
    float m_touchScale = 1.1f;
    int m_sound = Sound::Click;
    bool m_pressed = false, m_greyed = false;
    Point m_lastTouchPoint;
};

// Buttons with the pictures of these names and their click handler.
UIGButton* createButton(const std::string& normal, const std::string& select, Handler<UIGButton*> click);
UIGButton* stillButton(const std::string& normal, Handler<UIGButton*> click);   // doesn't grow under a finger

template <class Owner, class Function>
UIGButton* button(const std::string& normal, Owner* owner, Function click)
{
    return createButton(normal, "", {owner, click});
}
template <class Owner, class Function>
UIGButton* button(const std::string& normal, const std::string& select, Owner* owner, Function click)
{
    return createButton(normal, select, {owner, click});
}

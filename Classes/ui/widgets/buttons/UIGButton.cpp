/*
 * Holds up to three pictures as children and shows one of them, chosen by showState from m_pressed
 * and m_greyed. A touch presses the button and calls the ButtonDown handler; its end releases the
 * button and calls the ButtonClick handler, unless the finger has scrolled a list or left the
 * button. Whatever changes a picture or one of the two flags must end in showState, or the wrong
 * picture stays visible.
 */
#include "ui/widgets/buttons/UIGButton.h"

#include "common/nodes/NodeEffects.h"
#include "engine/widgets/ScrollView.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"

namespace
{
constexpr float ScrollDistance = 20;   // from here on a finger in a list scrolls and doesn't click

bool isInScrollView(const Node* node)
{
    while ((node = node->getParent()))
        if (dynamic_cast<const ScrollView*>(node)) return true;
    return false;
}
}

UIGButton* createButton(const std::string& normal, const std::string& select, Handler<UIGButton*> click)
{
    UIGButton* button = UIGButton::create(Sprite::create(normal), optionalSprite(select));
    button->setClick(std::move(click));
    return button;
}

UIGButton* stillButton(const std::string& normal, Handler<UIGButton*> click)
{
    UIGButton* button = createButton(normal, "", std::move(click));
    button->setTouchScale(1);
    return button;
}

UIGButton* UIGButton::create(Node* normal, Node* select, Node* disable)
{
    return created(new UIGButton, normal, select, disable);
}

bool UIGButton::init(Node* normal, Node* select, Node* disable)
{
    ASSERT(normal, "a button must have a picture");
    replaceNormal(lookAtRest({normal, select, disable}));
    // When the look at rest is one of these nodes itself, it must not be added as a child a second
    // time.
    if (select != m_normal) replaceSelect(select);
    if (disable != m_normal) replaceDisable(disable);
    return true;
}

void UIGButton::replace(RefPtr<Node>& place, Node* picture)
{
    // Null keeps the picture that is there.
    if (!picture) return;
    if (place) place->removeFromParent();
    place = picture;
    picture->setAnchorPoint({0, 0});
    picture->setPosition(0, 0);
    addChild(picture, -1);   // below the caption, whenever that came
    // place refers to the member, so m_normal is already the new picture if that is the one
    // replaced.
    if (picture == m_normal) setContentSize(picture->getContentSize());
    showState();
}

void UIGButton::showState()
{
    // Grey goes before pressed: a greyed button without a third picture shows the normal one even
    // under a finger.
    Node* shown = m_greyed && m_disable                ? m_disable
                  : m_pressed && !m_greyed && m_select ? m_select
                                                       : m_normal;
    for (Node* picture : {m_normal.get(), m_select.get(), m_disable.get()})
        if (picture) picture->setVisible(picture == shown);
}

void UIGButton::setPressed(bool pressed)
{
    m_pressed = pressed;
    // With its anchor at 0, 0 the picture grows to the right and upwards: at 1.1 one 100 wide
    // reaches 110.
    if (!m_select) m_normal->setScale(pressed ? m_touchScale : 1);
    showState();
}

void UIGButton::setEnableTouch(bool enable, bool grey)
{
    setEnableTouch(enable);
    // Disabling without grey leaves the look alone, but enabling takes the grey away whatever the
    // second argument is.
    if ((!enable && !grey) || m_greyed == !enable) return;
    m_greyed = !enable;
    if (!m_greyed)
        clearShader(m_normal);
    else if (!m_disable)
        setShader_Gray(m_normal);
    if (Node* text = getChildByTag(ButtonTextTag)) m_greyed ? setShader_Gray(text) : clearShader(text);
    showState();
}

bool UIGButton::onTouchBegan(Touch* touch)
{
    m_lastTouchPoint = touch->getLocation();
    setPressed(true);
    m_handlers[ButtonDown](this);
    return true;
}

bool UIGButton::onTouchEnded(Touch* touch)
{
    setPressed(false);
    Point way = touch->getLocation() - m_lastTouchPoint;
    // A way of 5 across and 25 up is a scroll in a list, as 25 exceeds 20; outside a list it still
    // clicks if it ends on the button.
    bool scrolled = std::max(std::abs(way.x), std::abs(way.y)) > ScrollDistance && isInScrollView(this);
    if (scrolled || !m_handlers[ButtonClick] || !isTouchValidZoom(touch)) return true;
    playSound(m_sound);
    // Nothing of the button is used after its handler has run.
    m_handlers[ButtonClick](this);
    return true;
}

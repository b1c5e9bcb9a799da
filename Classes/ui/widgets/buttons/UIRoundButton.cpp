/*
 * Takes touches within a circle around its place, grows a little while held, and reports to a
 * handler. The press is reported at once, the release only if it's still within the radius.
 * Without a picture init fails.
 */
#include "ui/widgets/buttons/UIRoundButton.h"

UIRoundButton* UIRoundButton::create(Node* sprite, float radius)
{
    return created(new UIRoundButton, sprite, radius);
}

bool UIRoundButton::init(Node* sprite, float radius)
{
    if (!sprite) return false;
    m_radius = radius;
    put(this, sprite).anchor(0.5f, 0.5f).at(0, 0);
    setContentSize(sprite->getContentSize());
    return true;
}

bool UIRoundButton::isTouchValidZoom(Touch* touch)
{
    return isShown() && distance(toNodeSpaceFromAnchor(touch->getLocation()), {}) <= m_radius;
}

bool UIRoundButton::onTouchBegan(Touch* touch)
{
    setScale(1.1f);
    call(m_handler, &IRoundButtonHandler::onRoundButtonClick, this);
    return true;
}

bool UIRoundButton::onTouchEnded(Touch* touch)
{
    setScale(1);
    // The scale is reset first, so the release is measured at normal size.
    if (isTouchValidZoom(touch)) call(m_handler, &IRoundButtonHandler::onRoundButtonUp, this);
    return true;
}

/*
 * Switches between three pictures: normal, pressed and cooling down. A touch on the normal one
 * shows the pressed one, and its end starts the cooldown, whose sequence brings the normal one
 * back. Since touchBegan accepts only a visible normal picture, no second cooldown can start
 * during the first.
 */
#include "ui/widgets/buttons/VirtualButton.h"

#include "engine/actions/Actions.h"
#include "ui/widgets/touch/UITouchable.h"

VirtualButton* VirtualButton::createVirtualButton(
    float seconds, Sprite* cooldownPicture, Sprite* normalPicture, Sprite* pressedPicture)
{
    return created(new VirtualButton, seconds, cooldownPicture, normalPicture, pressedPicture);
}

bool VirtualButton::init(
    float seconds, Sprite* cooldownPicture, Sprite* normalPicture, Sprite* pressedPicture)
{
    if (!cooldownPicture || !normalPicture || !pressedPicture) return false;
    m_seconds = seconds;
    put(this, m_normal = normalPicture);
    put(this, m_pressed = pressedPicture);
    put(this, m_cooldown = cooldownPicture);
    // The sweep is added last, so it fills with the normal picture on top of the cooldown picture.
    put(this, m_sweep = RadialProgress::create(normalPicture));
    show(m_normal);
    takeTouches(0);
    return true;
}

void VirtualButton::onEnter()
{
    int above = 0;
    // Counts the ancestors: a button in a layer in a scene has two and gets priority -2.
    for (Node* node = getParent(); node; node = node->getParent()) ++above;
    setTouchPriority(-above);
    Layer::onEnter();
}

void VirtualButton::show(const Node* picture)
{
    for (Node* each : {m_normal, m_pressed, m_cooldown}) each->setVisible(each == picture);
    m_sweep->setVisible(picture == m_cooldown);
}

bool VirtualButton::touchBegan(Touch* touch)
{
    if (!isTapped(m_normal, touch)) return false;   // nor while it is hidden
    show(m_pressed);
    return true;
}

void VirtualButton::touchEnded(Touch* touch)
{
    // The cooldown starts wherever the finger is lifted, even off the button.
    show(m_cooldown);
    m_sweep->setPercentage(0);
    m_sweep->runAction(
        act::sequence({act::progressTo(m_seconds, 100), act::call(this, [this] { show(m_normal); })}));
}

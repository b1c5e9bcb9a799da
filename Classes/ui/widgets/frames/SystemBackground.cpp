/*
 * Shows a background with a close button made of two pictures in the same place, the pressed one
 * hidden until a finger is on it. A touch closes the frame only if it both begins and ends on the
 * button; m_closePressed carries the first half of this from touchBegan() to touchEnded().
 */
#include "ui/widgets/frames/SystemBackground.h"

#include "engine/scene/Sprite.h"
#include "ui/Backpack/BackpackView.h"
#include "ui/widgets/frames/Backdrop.h"
#include "ui/widgets/texts/Caption.h"

SystemBackground* SystemBackground::create()
{
    return created(new SystemBackground);
}

bool SystemBackground::init()
{
    Sprite* background = Sprite::create("SystemBackground.jpg");
    Sprite* close = Sprite::create("CloseButtonNormal.png");
    m_pressedPicture = Sprite::create("CloseButtonDown.png");
    // All pictures are checked before the first is added, so the code below needs no checks.
    if (!background || !close || !m_pressedPicture) return false;
    setAnchorPoint({0, 0});
    setContentSize(background->getContentSize());
    putBackdrop(this);
    put(this, background).anchor(0, 0);
    put(this, close).anchor(0, 0).at(881, 550);
    put(this, m_pressedPicture).anchor(0, 0).at(881, 550).visible(false);
    takeTouches(0);
    setTouchEnabled(false);   // until its creator wants them
    return true;
}

void SystemBackground::setTitle(const std::string& text, Point point)
{
    put(this, label(text, 30, Yellow)).anchor(0, 0).at(point).z(400);
}

void SystemBackground::closeFrame(Object*)
{
    // Removal comes last, as it may end the life of this layer.
    BackpackView::closeBackpackView();
    removeFromParent();
}

bool SystemBackground::touchBegan(Touch* touch)
{
    if (!isShown()) return false;
    m_closePressed = touch->isOn(m_pressedPicture);
    m_pressedPicture->setVisible(m_closePressed);
    return true;
}

void SystemBackground::touchMoved(Touch* touch)
{
    m_pressedPicture->setVisible(touch->isOn(m_pressedPicture));
}

void SystemBackground::touchEnded(Touch* touch)
{
    // Must be worked out before touchCancelled() resets m_closePressed.
    bool closes = m_closePressed && touch->isOn(m_pressedPicture);
    touchCancelled(touch);
    if (closes) closeFrame();
}

void SystemBackground::touchCancelled(Touch*)
{
    m_closePressed = false;
    m_pressedPicture->setVisible(false);
}

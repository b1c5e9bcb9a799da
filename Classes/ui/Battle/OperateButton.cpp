/*
 * Turns touches on a round button into calls to its handler. A touch is tested against the circle
 * and the enabled state, then `onTouchBegan` lets the handler refuse it; once accepted, `update`
 * counts the held time and calls the handler again at intervals until the touch ends or is lost.
 * Grey and cooling block the button independently, so `enableWhenReady` weighs both when either
 * changes.
 */
#include "ui/Battle/OperateButton.h"

#include "common/nodes/NodeEffects.h"
#include "engine/scene/Sprite.h"
#include "game/scene/BattleNotices.h"
#include "ui/Battle/Cooldown.h"

OperateButton* OperateButton::create(Sprite* frame, Sprite* icon, float radius)
{
    return created(new OperateButton, frame, icon, radius);
}

bool OperateButton::init(Sprite* frame, Sprite* icon, float radius)
{
    m_radius = radius;
    m_pictures = {put(this, frame), put(this, icon).z(-1)};
    // Missing pictures go before the cooldown gets the list, and the loops over it need no null
    // check.
    std::erase(m_pictures, nullptr);
    m_cooldown =
        put(this, Cooldown::create({80, 80, 80}, m_pictures, {this, &OperateButton::onCooldownOver})).z(1);
    scheduleUpdate();
    return true;
}

void OperateButton::onExit()
{
    m_handler = nullptr;
    UIMTObject::onExit();
}

void OperateButton::startCD(int seconds)
{
    if (seconds < 1) return setGlay(false);
    m_cooldown->start(seconds);
    enableWhenReady();
}

void OperateButton::enableWhenReady()
{
    setEnableTouch(!m_grey && !m_cooldown->isCooling());
}

void OperateButton::onCooldownOver()
{
    enableWhenReady();
    notify(BattleNotice::SkillCooldownOver);
}

void OperateButton::setGlay(bool grey)
{
    if (grey == m_grey) return;
    // Set before `enableWhenReady`, which reads it.
    m_grey = grey;
    enableWhenReady();
    for (Node* picture : m_pictures) grey ? setShader_Gray(picture) : clearShader(picture);
}

bool OperateButton::isTouchValidZoom(Touch* touch)
{
    if (distance(toNodeSpace(touch), {}) > m_radius) return false;
    if (!isEnableTouch()) call(m_handler, &IOperateButtonHandler::onOperateButtonDisable, this);
    return isEnableTouch();
}

bool OperateButton::onTouchBegan(Touch*)
{
    if (!isShown()) return false;
    if (m_handler && !m_handler->onOperateButtonClick(this)) return false;
    setPressed(true);
    return true;
}

void OperateButton::update(float seconds)
{
    if (!m_pressed) return;
    m_heldSeconds += seconds;
    // The remainder is dropped: with frames of 0.06 s the handler hears after the fourth, at 0.24
    // s, and counting starts from zero.
    if (m_heldSeconds <= RepeatSeconds) return;
    m_heldSeconds = 0;
    call(m_handler, &IOperateButtonHandler::onOperateButtonDown, this);
}

bool OperateButton::onTouchEnded(Touch*)
{
    call(m_handler, &IOperateButtonHandler::onOperateButtonUp, this);
    setPressed(false);
    return true;
}

void OperateButton::setPressed(bool pressed)
{
    m_pressed = pressed;
    m_heldSeconds = 0;
    for (Node* picture : m_pictures) picture->setScale(pressed ? 1.2f : 1);
}

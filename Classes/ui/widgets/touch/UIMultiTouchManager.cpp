/*
 * Gives each finger to one widget at most. touchesBegan() asks the widgets until one accepts,
 * m_holders keeps the pair, and later events go straight to that widget, wherever the finger is.
 * The dispatcher is listened to only while a widget is registered.
 */
#include "ui/widgets/touch/UIMultiTouchManager.h"

#include "engine/input/TouchDispatcher.h"

UIMultiTouchManager* UIMultiTouchManager::get()
{
    static auto* manager = new UIMultiTouchManager;
    return manager;
}

void UIMultiTouchManager::addTouchable(UITouchable* widget)
{
    if (m_widgets.isEmpty()) TouchDispatcher::get().addUntargeted(this, -1);
    m_widgets.add(widget);
}

void UIMultiTouchManager::removeTouchable(UITouchable* widget)
{
    m_widgets.remove(widget);
    if (m_widgets.isEmpty()) TouchDispatcher::get().remove(this);
    // The entries go before the call, which comes once even if two fingers held the widget.
    if (std::erase_if(m_holders, [widget](auto& entry) { return entry.second == widget; }))
        widget->onTouchLost();
}

void UIMultiTouchManager::touchesBegan(Touch* touch)
{
    for (UITouchable* widget : m_widgets.getAll())
    {
        if (!m_widgets.has(widget)) continue;   // it has left meanwhile
        CallGuard guard(widget);
        if (!widget->isTouchValidZoom(touch) || !widget->onTouchBegan(touch)) continue;
        // onTouchBegan() may have taken the widget out; then nothing is kept for it, but the
        // finger is still used up.
        if (m_widgets.has(widget)) m_holders[touch] = widget;
        return;
    }
}

void UIMultiTouchManager::touchesMoved(Touch* touch)
{
    if (auto held = m_holders.find(touch); held != m_holders.end())
        call(WeakPtr(held->second), &UITouchable::onTouchMoved, touch);
}

void UIMultiTouchManager::touchesEnded(Touch* touch)
{
    // Taken out before the call, so that the widget no longer counts as held while it answers.
    if (auto held = m_holders.extract(touch)) call(WeakPtr(held.mapped()), &UITouchable::onTouchEnded, touch);
}

void UIMultiTouchManager::touchesCancelled(Touch* touch)
{
    if (auto held = m_holders.extract(touch)) call(WeakPtr(held.mapped()), &UITouchable::onTouchLost);
}

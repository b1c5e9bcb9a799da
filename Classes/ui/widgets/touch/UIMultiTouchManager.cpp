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
    if (std::erase_if(m_holders, [widget](auto& entry) { return entry.second == widget; }))
        widget->onTouchLost();
}

void UIMultiTouchManager::offer(Touch* touch)
{
    for (UITouchable* widget : m_widgets.getAll())
    {
        if (!m_widgets.has(widget)) continue;   // it has left meanwhile
        CallGuard guard(widget);
        if (!widget->isTouchValidZoom(touch) || !widget->onTouchBegan(touch)) continue;
        if (m_widgets.has(widget)) m_holders[touch] = widget;
        return;
    }
}

void UIMultiTouchManager::touchesBegan(const std::vector<Touch*>& touches)
{
    for (Touch* touch : touches) offer(touch);
}

template <class Call>
void UIMultiTouchManager::callHolders(const std::vector<Touch*>& touches, Call call)
{
    for (Touch* touch : touches)
    {
        auto entry = m_holders.find(touch);
        if (entry == m_holders.end()) continue;
        UITouchable* holder = entry->second;
        CallGuard guard(holder);
        call(holder, touch);
    }
}

void UIMultiTouchManager::touchesMoved(const std::vector<Touch*>& touches)
{
    callHolders(touches, [](UITouchable* holder, Touch* touch) { holder->onTouchMoved(touch); });
}

void UIMultiTouchManager::touchesEnded(const std::vector<Touch*>& touches)
{
    callHolders(touches, [this](UITouchable* holder, Touch* touch) {
        m_holders.erase(touch);
        holder->onTouchEnded(touch);
    });
}

void UIMultiTouchManager::touchesCancelled(const std::vector<Touch*>& touches)
{
    callHolders(touches, [this](UITouchable* holder, Touch* touch) {
        m_holders.erase(touch);
        holder->onTouchLost();
    });
}

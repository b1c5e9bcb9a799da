/*
 * Routes one finger at a time to one widget. touchBegan offers it down the sorted list, and the
 * taker stays in m_current until the touch ends, is cancelled or passed on, or the widget is
 * removed. Callbacks may change the list, so membership is checked again around them, and a holder
 * is replaced or cleared before it hears that the touch is over.
 */
#include "ui/widgets/touch/UITouchManager.h"

#include "common/nodes/NodeGeometry.h"
#include "engine/base/Stopwatch.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/CoverLayer.h"
#include "engine/widgets/ScrollView.h"
#include "ui/widgets/touch/UIObject.h"

#include <map>

namespace
{
constexpr float TapSlop = 5;

struct Tap
{
    WeakPtr<UIObject> widget;
    int64_t milliseconds = 0;
};
auto& lastTap = *new Tap;

bool isInSight(UITouchable* widget, const Touch* touch)
{
    CoverLayer* cover = CoverLayer::findTop(touch);
    auto* object = dynamic_cast<UIObject*>(widget);
    if (cover && object && cover->hides(object, object->getTouchPriority())) return false;
    return ScrollView::leavesTouchTo(dynamic_cast<Node*>(widget), touch);
}
}

UITouchManager* UITouchManager::create(int priority)
{
    static auto& s_touchManagers = *new std::map<int, RefPtr<UITouchManager>>;
    auto& manager = s_touchManagers[priority];
    if (!manager)
    {
        manager = new UITouchManager;
        manager->autorelease();
        TouchDispatcher::get().addTargeted(manager, priority, true);
    }
    return manager;
}

UIObject* UITouchManager::getLastTapped()
{
    // The weak pointer also gives null when the tapped widget has been destroyed within the half
    // second.
    return stopwatchMilliseconds() - lastTap.milliseconds < 500 ? lastTap.widget.get() : nullptr;
}

bool UITouchManager::isCovered(Node* button)
{
    const Touch middle(0, getViewRect(button).middle());
    CoverLayer* cover = CoverLayer::findTop(&middle);
    return cover && cover->hides(button, 0);
}

void UITouchManager::addTouchable(UITouchable* widget)
{
    m_widgets.add(widget);
}

void UITouchManager::removeTouchable(UITouchable* widget)
{
    m_widgets.remove(widget);
    if (m_exclusive == widget) m_exclusive = nullptr;
    if (m_current != widget) return;
    m_current = nullptr;
    widget->onTouchLost();
}

void UITouchManager::toOpenExclusiveMode(UITouchable* widget)
{
    if (m_widgets.has(widget)) m_exclusive = widget;
}

void UITouchManager::toCloseExclusiveMode(UITouchable*)
{
    m_exclusive = nullptr;
}

bool UITouchManager::offer(Touch* touch, UITouchable* widget)
{
    if (!m_widgets.has(widget) || !widget->isEnableTouch()) return false;   // it may have left meanwhile
    CallGuard guard(widget);
    if (!widget->isTouchValidZoom(touch) || !isInSight(widget, touch) || !widget->onTouchBegan(touch))
        return false;
    // onTouchBegan may have taken the widget out of the list. The touch still counts as taken
    // then, but nobody holds it.
    m_current = m_widgets.has(widget) ? widget : nullptr;
    m_touch = touch;
    return true;
}

bool UITouchManager::offerAll(Touch* touch, const UITouchable* above)
{
    // getAll gives a copy, so callbacks may add and remove widgets during the loop. With a holder
    // of level 3 as above, widgets of level 2 are asked, but no other of level 3.
    for (UITouchable* widget : m_widgets.getAll())
        if ((!above || compareTouchPriority(above, widget)) && offer(touch, widget)) return true;
    return false;
}

bool UITouchManager::touchBegan(Touch* touch)
{
    m_further = m_current ? touch : nullptr;
    // A further finger is never offered to a widget; it is remembered for touchEnded.
    if (m_current) return !m_exclusive;
    m_touchDown = touch->getLocation();
    return m_exclusive ? offer(touch, m_exclusive) : offerAll(touch);
}

void UITouchManager::touchMoved(Touch* touch)
{
    UITouchable* holder = m_current;
    // Measured from where the finger came down: a move that ends 4 units from there is dropped,
    // even after a longer drag.
    if (!holder || touch != m_touch || distance(touch->getLocation(), m_touchDown) < TapSlop) return;
    CallGuard guard(holder);
    if (holder->isEnableTouch() && holder->onTouchMoved(touch)) return;
    // If nobody below takes the touch, the holder keeps it. The comparison fails when the callback
    // has already cost the holder its touch.
    if (m_current == holder && offerAll(touch, holder)) holder->onTouchLost();
}

void UITouchManager::touchEnded(Touch* touch)
{
    // The further finger lifted where the held widget doesn't take touches, so the first touch is
    // lost. Its own end later finds no holder.
    if (touch == m_further && m_current && !m_exclusive && !m_current->isTouchValidZoom(touch))
        touchCancelled(m_touch.get());
    if (touch != m_touch) return;
    UITouchable* holder = std::exchange(m_current, nullptr);
    if (!holder) return;
    CallGuard guard(holder);
    // Noted before the callback, so that getLastTapped already answers with this widget inside
    // onTouchEnded.
    lastTap = {dynamic_cast<UIObject*>(holder), stopwatchMilliseconds()};
    if (holder->isEnableTouch())
        holder->onTouchEnded(touch);
    else
        holder->onTouchLost();
}

void UITouchManager::touchCancelled(Touch* touch)
{
    if (touch != m_touch) return;
    if (UITouchable* holder = std::exchange(m_current, nullptr)) holder->onTouchLost();
}

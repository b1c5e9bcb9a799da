/*
 * Tests whether a finger is on a node, and keeps the sorted list from which touch managers choose.
 * The order is made on insertion alone, so a changed level needs a new add.
 */
#include "ui/widgets/touch/UITouchable.h"

#include "engine/widgets/ScrollView.h"

bool isHit(const Node* node, const Touch* touch)
{
    return node->isShown() && touch->isOn(node);
}

bool isTapped(const Node* node, const Touch* touch)
{
    return isHit(node, touch) && ScrollView::leavesTouchTo(node, touch);
}

bool compareTouchPriority(const UITouchable* a, const UITouchable* b)
{
    return a->getLevelTouchPriority() > b->getLevelTouchPriority();
}

void UITouchables::add(UITouchable* widget)
{
    remove(widget);
    // Goes in front of the first that isn't higher: in 5, 3, 3, 1 a new 3 lands at index 1.
    auto place = std::find_if(m_widgets.begin(), m_widgets.end(), [widget](UITouchable* other) {
        return !compareTouchPriority(other, widget);
    });
    m_widgets.insert(place, widget);
}

void UITouchables::remove(UITouchable* widget)
{
    std::erase(m_widgets, widget);
}

bool UITouchables::has(const UITouchable* widget) const
{
    return std::find(m_widgets.begin(), m_widgets.end(), widget) != m_widgets.end();
}

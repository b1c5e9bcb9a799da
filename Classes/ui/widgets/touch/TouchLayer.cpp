/*
 * Carries one touch priority to the layer and to the widgets added to it. setTouchPriority()
 * registers the layer again when the value is new, then calls the handler of each child with it,
 * and setSomeOther() last, when the children already have theirs.
 */
#include "ui/widgets/touch/TouchLayer.h"

#include "engine/input/TouchDispatcher.h"

TouchLayer* TouchLayer::create()
{
    return created(new TouchLayer);
}

void TouchLayer::setTouchEnabled(bool enabled)
{
    m_bTouchEnabled = enabled;
    Layer::setTouchEnabled(enabled);
}

void TouchLayer::setTouchPriority(int priority)
{
    if (priority != getTouchPriority())
    {
        Layer::setTouchPriority(priority);
        if (m_bTouchEnabled) Layer::setTouchEnabled(true);
    }
    std::erase_if(m_touchChildren, [](auto& child) { return !child; });
    // Each handler adds its own offset: at -10, a child with the offset -1 gets -11.
    for (auto& child : m_touchChildren) child(priority);
    setSomeOther();
}

void TouchLayer::setSwallowed(bool swallowed)
{
    if (std::exchange(m_bSwallowed, swallowed) != swallowed) setTouchPriority(getTouchPriority());
}

void TouchLayer::registerWithTouchDispatcher()
{
    TouchDispatcher::get().addTargeted(this, getTouchPriority(), m_bSwallowed);
}

void TouchLayer::setBackground(Node* node)
{
    if (!node) return;
    setIgnoreAnchorForPosition(false);
    setAnchorPoint({0.5f, 0.5f});
    setContentSize(node->getContentSize());
    put(this, node).center();
}

bool TouchLayer::touchBegan(Touch* touch)
{
    return isShown() && (m_bAlwaysTouched || touch->isOn(this));
}

void TouchLayer::touchEnded(Touch* touch)
{
    // The place is tested again, because the finger may have left the layer, or have begun beside
    // it with m_bAlwaysTouched.
    if (touch->isOn(this)) m_handler(this);
}

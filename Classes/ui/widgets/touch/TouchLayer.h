#pragma once

#include "engine/scene/Layer.h"

// A layer that takes the touches on it, from setTouchEnabled(true) or its first priority on, and keeps the
// priorities of the widgets on it at a fixed distance from its own.
class TouchLayer : public Layer
{
public:
    static TouchLayer* create();   // of size 0; unused
    bool init() override { return true; }

    void setTouchEnabled(bool enabled) override;
    void setTouchPriority(int priority) override;
    // From its next registration on.
    void setSwallowed(bool swallowed);                                  // unused
    void setAlwaysTouched(bool always) { m_bAlwaysTouched = always; }   // beside it, too; unused
    void registerWithTouchDispatcher() override;

    template <class Widget>
    void addTouchChild(Widget* child, int priorityOffset)
    {
        m_touchChildren.push_back(
            {child, [=](int priority) { child->setTouchPriority(priority + priorityOffset); }});
        m_touchChildren.back()(getTouchPriority());
    }
    template <class Widget>
    void addTouchChild(const Placed<Widget>& child, int priorityOffset)   // addTouchChild(put(...), -1)
    {
        addTouchChild(static_cast<Widget*>(child), priorityOffset);
    }
    virtual void setSomeOther() {}   // called after every setTouchPriority

    // Takes its size, and stands with the middle at its place from now on.
    void setBackground(Node* node);   // unused
    template <class Owner, class Function>
    void setHandler(Owner* target, Function function)   // called when a touch ends on the layer; unused
    {
        m_handler = {target, function};
    }
    void exitLayer() { removeFromParent(); }   // unused

    bool touchBegan(Touch* touch) override;
    void touchEnded(Touch* touch) override;

private:
    std::vector<Handler<int>> m_touchChildren;
    Handler<TouchLayer*> m_handler;
    bool m_bTouchEnabled = true, m_bSwallowed = true, m_bAlwaysTouched = false;
};

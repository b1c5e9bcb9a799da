#pragma once

#include "ui/widgets/touch/UITouchable.h"

class Node;
class UIObject;

// Gives each touch to one widget of its priority: the first that takes it. A widget that gives the touch up
// passes it on to those below it. While one is held further fingers get nothing; but one that lifts beside it
// lets go of it, unless it is dragged. Widgets join and leave by themselves, with the scene.
class UITouchManager : public Object, public TouchDelegate
{
public:
    static UITouchManager* create(int priority);   // the one of this priority
    static UIObject* getLastTapped();              // for half a second; then null
    static bool isCovered(Node* button);           // a finger couldn't press it, so nor does its key

    void addTouchable(UITouchable* widget);
    void removeTouchable(UITouchable* widget);   // with the touch that it holds

    // In exclusive mode nobody else gets a new touch of this priority.
    void toOpenExclusiveMode(UITouchable* widget);
    void toCloseExclusiveMode(UITouchable* widget);

    bool touchBegan(Touch* touch) override;
    void touchMoved(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override;

private:
    bool offer(Touch* touch, UITouchable* widget);
    bool offerAll(Touch* touch, const UITouchable* above = nullptr);

    UITouchables m_widgets;
    UITouchable* m_current = nullptr;   // holds m_touch; null, or one of m_widgets
    WeakPtr<Touch> m_touch;
    WeakPtr<Touch> m_further;   // the last that came down meanwhile
    Point m_touchDown;
    UITouchable* m_exclusive = nullptr;   // null, or one of m_widgets
};

#pragma once

#include "engine/input/Touch.h"

#include <vector>

// What a touch manager asks of a widget, which must be a node.
class UITouchable
{
public:
    virtual ~UITouchable() = default;

    virtual bool isTouchValidZoom(Touch* touch) { return false; }   // it lies where the widget takes touches
    virtual bool onTouchBegan(Touch* touch) { return true; }        // true: takes it
    virtual bool onTouchMoved(Touch* touch) { return true; }        // false: others may have it
    virtual bool onTouchEnded(Touch* touch) { return true; }
    virtual void onTouchLost() {}   // the touch that it held goes on without it, or never ends

    // Of two widgets under a finger the one with the higher number is asked first.
    virtual void setLevelTouchPriority(int priority) { m_levelPriority = priority; }
    int getLevelTouchPriority() const { return m_levelPriority; }
    virtual void setEnableTouch(bool enable) { m_enabled = enable; }
    bool isEnableTouch() const { return m_enabled; }

private:
    int m_levelPriority = 0;
    bool m_enabled = true;
};

// The finger is on the node, and the player can see that.
bool isHit(const Node* node, const Touch* touch);
bool isTapped(const Node* node, const Touch* touch);   // and not scrolling a list that the node is in

bool compareTouchPriority(const UITouchable* a, const UITouchable* b);   // a is asked before b

// The widgets of a manager in the order in which they are asked; among equals the last comer is the first.
class UITouchables
{
public:
    void add(UITouchable* widget);   // once more: to its new place
    void remove(UITouchable* widget);
    bool has(const UITouchable* widget) const;
    bool isEmpty() const { return m_widgets.empty(); }
    std::vector<UITouchable*> getAll() const { return m_widgets; }

private:
    std::vector<UITouchable*> m_widgets;
};

#pragma once

#include "engine/scene/Node.h"

// Something that a node does over time.
class Action : public Object
{
public:
    static constexpr int NoTag = -1;

    // Runs from the start on the node; null for an action that is run directly.
    virtual void start(Node* node) { m_node = node; }

    // Goes on by some seconds. Answers what is left of them when the action has ended, otherwise Goes.
    static constexpr float Goes = -1;
    virtual float step(float seconds) = 0;

    // Left off before its end.
    virtual void stop() {}

    bool isDone() const { return m_done; }
    void setTag(int tag) { m_tag = tag; }
    int getTag() const { return m_tag; }

protected:
    Node* getNode() const { return m_node.get(); }

private:
    friend class ActionManager;

    WeakPtr<Node> m_node;
    int m_tag = NoTag;
    bool m_done = false;
};

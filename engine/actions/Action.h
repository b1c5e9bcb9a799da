#pragma once

#include "engine/scene/Node.h"

// Something that a node does over time. It begins with its first step, not when it is handed over. One action
// object runs in one place at a time.
class Action : public Object
{
public:
    static constexpr int NoTag = -1;

    bool isDone() const { return m_done; }
    void setTag(int tag) { m_tag = tag; }
    int getTag() const { return m_tag; }
    // Null when the action has no node, or the node is gone.
    Node* getNode() const { return m_node.get(); }

    // For whoever runs it: the manager, or an action that is made of others.
    void start(Node* node);
    double step(double seconds);   // answers what is left of them when it has ended, otherwise Goes
    void stop();                   // before its end

protected:
    static constexpr double Goes = -1;

    virtual void onStart() {}
    virtual double onStep(double seconds) = 0;   // answers as `step` does
    virtual void onStop() {}

private:
    WeakPtr<Node> m_node;
    int m_tag = NoTag;
    bool m_begun = false;
    bool m_done = false;
};

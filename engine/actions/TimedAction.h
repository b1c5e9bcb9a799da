#pragma once

#include "engine/actions/Action.h"

// The base of actions that last a fixed time and set their node by how much of it has passed.
class TimedAction : public Action
{
public:
    explicit TimedAction(float seconds) : m_duration(seconds > 0 ? seconds : 0) {}
    void easeOut() { m_easesOut = true; }   // fast first, then ever slower

protected:
    // From 0 to 1, the latter exactly once and at once when there is no duration.
    virtual void onProgress(Node* node, float progress) = 0;

    void onStart() override { m_passed = 0; }
    double onStep(double seconds) override;

private:
    double m_duration, m_passed = 0;
    bool m_easesOut = false;
};

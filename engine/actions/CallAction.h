#pragma once

#include "engine/actions/Action.h"

// Calls a function once, as a step of an action or directly.
class CallAction : public Action
{
public:
    explicit CallAction(Handler<Node*> call) : m_call(std::move(call)) {}
    void run(Node* node = nullptr) { m_call(node); }

protected:
    double onStep(double seconds) override
    {
        run(getNode());
        return seconds;
    }

private:
    Handler<Node*> m_call;
};

#pragma once

#include "engine/actions/Action.h"
#include "engine/base/OwnerList.h"

// Steps the actions of all nodes in the running scene, in the order in which they were started.
class ActionManager
{
public:
    static ActionManager& get();

    void run(Node* node, Action* action);
    void stop(Action* action);
    void stopAll(const Node* node);
    Action* find(const Node* node, int tag) const;
    void tick(float seconds);

private:
    struct Run
    {
        Node* owner;
        RefPtr<Action> action;
        bool removed = false;
    };

    void end(Run& run);

    OwnerList<Run> m_runs;
};

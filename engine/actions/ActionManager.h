#pragma once

#include "engine/actions/Action.h"

#include <unordered_map>

// Steps the actions of all nodes, in the order in which they were started.
class ActionManager
{
public:
    static ActionManager& get();

    void run(Node* node, Action* action, bool paused);
    void stop(Action* action);
    void stopAll(const Node* node);
    Action* find(const Node* node, int tag) const;
    void pause(const Node* node);
    void resume(const Node* node);
    void tick(float seconds);

private:
    struct Run
    {
        const Node* node;
        RefPtr<Action> action;   // null: stopped, and left out at the end of the tick
        bool paused;
        unsigned tick;   // in which it was started
    };

    void end(Run& run, bool early);

    std::vector<Run> m_runs;
    std::unordered_map<const Node*, int> m_counts;   // spares most nodes a walk over the list
    unsigned m_tick = 0;
    bool m_ticking = false;
};

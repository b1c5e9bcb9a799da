/*
 * Keeps a list of runs, each a node with its action, and steps them until the action ends or is
 * stopped; both ways out go through `end`.
 */
#include "engine/actions/ActionManager.h"

ActionManager& ActionManager::get()
{
    static auto& manager = *new ActionManager;
    return manager;
}

void ActionManager::run(Node* node, Action* action)
{
    if (!action) return;
    // The run that `stop` ends may hold the last reference.
    RefPtr<Action> held = action;
    stop(action);   // wherever it still runs
    action->start(node);
    m_runs.add({node, held});
}

void ActionManager::end(Run& run)
{
    m_runs.remove(run);
    RefPtr<Action> action = std::exchange(run.action, nullptr);
    action->stop();
}

void ActionManager::stop(Action* action)
{
    if (!action) return;
    for (Run* run : m_runs.of(action->getNode()))
        if (run->action == action) return end(*run);
}

void ActionManager::stopAll(const Node* node)
{
    for (Run* run : m_runs.of(node))
        if (!run->removed) end(*run);
}

Action* ActionManager::find(const Node* node, int tag) const
{
    for (Run* run : m_runs.of(node))
        if (run->action->getTag() == tag) return run->action;
    return nullptr;
}

void ActionManager::tick(float seconds)
{
    m_runs.walk(m_runs.size(), [&](Run& run) {
        if (!run.owner->isTicking()) return;
        CallGuard guard(run.owner);
        // A step may stop its own action, which empties run.action; this reference keeps the
        // object alive until the step returns.
        RefPtr<Action> action = run.action;
        // If the step has removed the run already, it must not be ended twice.
        if (action->step(seconds) >= 0 && !run.removed) end(run);
    });
    m_runs.sweep();
}

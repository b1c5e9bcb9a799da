#include "engine/actions/ActionManager.h"

#include "engine/scene/Node.h"

ActionManager& ActionManager::get()
{
    static auto& manager = *new ActionManager;
    return manager;
}

void ActionManager::run(Node* node, Action* action, bool paused)
{
    if (!action) return;
    RefPtr<Action> held = action;
    action->m_done = false;
    action->start(node);
    m_runs.push_back({node, held, paused, m_tick});
    ++m_counts[node];
}

void ActionManager::end(Run& run, bool early)
{
    RefPtr<Action> action = std::exchange(run.action, nullptr);
    auto count = m_counts.find(run.node);
    if (--count->second == 0) m_counts.erase(count);
    action->m_done = true;
    if (early) action->stop();
}

void ActionManager::stop(Action* action)
{
    for (std::size_t i = 0; action && i < m_runs.size(); ++i)
        if (m_runs[i].action == action) return end(m_runs[i], true);
}

void ActionManager::stopAll(const Node* node)
{
    if (!m_counts.contains(node)) return;
    for (std::size_t i = 0, count = m_runs.size(); i < count; ++i)
        if (m_runs[i].node == node && m_runs[i].action) end(m_runs[i], true);
}

Action* ActionManager::find(const Node* node, int tag) const
{
    if (!m_counts.contains(node)) return nullptr;
    for (auto& run : m_runs)
        if (run.node == node && run.action && run.action->getTag() == tag) return run.action;
    return nullptr;
}

void ActionManager::pause(const Node* node)
{
    if (!m_counts.contains(node)) return;
    for (auto& run : m_runs)
        if (run.node == node) run.paused = true;
}

void ActionManager::resume(const Node* node)
{
    if (!m_counts.contains(node)) return;
    for (auto& run : m_runs)
        if (run.node == node) run.paused = false;
}

void ActionManager::tick(float seconds)
{
    ++m_tick;
    for (std::size_t i = 0; i < m_runs.size(); ++i)
    {
        RefPtr<Action> action = m_runs[i].action;
        if (!action || m_runs[i].paused || m_runs[i].tick == m_tick) continue;
        RefPtr<Node> node = const_cast<Node*>(m_runs[i].node);   // whatever the action does to it
        if (action->step(seconds) >= 0 && m_runs[i].action == action) end(m_runs[i], false);
    }
    std::erase_if(m_runs, [](const Run& run) { return !run.action; });
}

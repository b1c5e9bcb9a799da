/*
 * Keeps an actor's states by id and switches between them. A switch runs onExit, onStateExited,
 * onEnter and onStateEntered in this order; a state that ends itself leaves none current until the
 * controller picks one.
 */
#include "game/actors/FSMMachine.h"

void FSMMachine::registerState(std::unique_ptr<FSMState> state)
{
    if (!state || state->getId() == getCurrentState()) return;
    const int id = state->getId();
    m_states[id] = std::move(state);
}

void FSMMachine::unregisterState(int id)
{
    if (id != getCurrentState()) m_states.erase(id);
}

FSMState* FSMMachine::getStatePtr(int id) const
{
    const auto found = m_states.find(id);
    return found == m_states.end() ? nullptr : found->second.get();
}

bool FSMMachine::setCurrentState(int id)
{
    FSMState* next = getStatePtr(id);
    if (!next) return false;
    if (next == m_current)
    {
        next->onEnterAgain();
        return false;
    }
    if (FSMState* left = m_current)
    {
        left->onExit();
        m_lastId = left->getId();
        m_controller->onStateExited(left->getId());
    }
    m_current = next;
    next->onEnter();
    // onEnter may have ended the state or switched again, so the current one is looked up anew.
    if (m_current) m_controller->onStateEntered(m_current->getId());
    return true;
}

void FSMMachine::transformState()
{
    FSMState* left = m_current;
    if (!left) return;
    left->onExit();
    m_lastId = left->getId();
    // Cleared first, so that the controller may choose the same state again as a real entry.
    m_current = nullptr;
    m_controller->onStateTransform(left->getId());
}

void FSMMachine::update(float seconds)
{
    if (m_current) m_current->update(seconds);
}

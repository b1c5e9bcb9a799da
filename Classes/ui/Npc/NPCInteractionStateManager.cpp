/*
 * Builds the five pages once, together with the manager, and switches between them. A page is kept
 * while another is shown, so its fields hold their values until its next Enter() or show() sets
 * them anew.
 */
#include "ui/Npc/NPCInteractionStateManager.h"

#include "ui/Npc/NPCInteractionOpenState.h"
#include "ui/Npc/NPCInteractionQuestStates.h"

NPCInteractionStateManager::NPCInteractionStateManager(CNPCInteraction* window)
{
    AddState<NPCInteractionOpenState>(NPCInteractionStateType::Open, window);
    AddState<NPCInteractionAcceptState>(NPCInteractionStateType::Accept, window);
    AddState<NPCInteractionRecvingState>(NPCInteractionStateType::Recving, window);
    AddState<NPCInteractionSubmitState>(NPCInteractionStateType::Submit, window);
    AddState<NPCInteractionTalkState>(NPCInteractionStateType::Talk, window);
}

// Defined here because releasing the pages needs their full type, which the header only declares.
NPCInteractionStateManager::~NPCInteractionStateManager() = default;

template <class State>
void NPCInteractionStateManager::AddState(NPCInteractionStateType type, CNPCInteraction* window)
{
    m_states[type] = created(new State, window);
}

NPCInteractionStateBase* NPCInteractionStateManager::GetState(NPCInteractionStateType type) const
{
    const auto state = m_states.find(type);
    return state == m_states.end() ? nullptr : state->second.get();
}

void NPCInteractionStateManager::ChangeState(NPCInteractionStateType type, int questId)
{
    // Exit() must come before Enter(): when a page changes to itself, the other order would remove
    // the links it has just drawn.
    if (m_current) m_current->Exit();
    m_current = GetState(type);
    if (m_current) m_current->Enter(questId);
}

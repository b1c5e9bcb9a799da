#pragma once

#include "engine/base/Object.h"

#include <map>

class CNPCInteraction;
class NPCInteractionStateBase;

enum class NPCInteractionStateType : int
{
    Open,   // the NPC's quests and stores
    Accept,
    Recving,   // a quest that is still running
    Submit,
    Talk,   // what is said before a quest is taken
};

// The pages of an NPC's dialogue, one of which is shown.
class NPCInteractionStateManager
{
public:
    explicit NPCInteractionStateManager(CNPCInteraction* window);
    ~NPCInteractionStateManager();

    NPCInteractionStateBase* GetState(NPCInteractionStateType type) const;
    NPCInteractionStateBase* GetCurState() const { return m_current; }   // unused
    void ChangeState(NPCInteractionStateType type, int questId);         // the page that is shown begins anew

private:
    template <class State>
    void AddState(NPCInteractionStateType type, CNPCInteraction* window);

    std::map<NPCInteractionStateType, RefPtr<NPCInteractionStateBase>> m_states;
    NPCInteractionStateBase* m_current = nullptr;
};

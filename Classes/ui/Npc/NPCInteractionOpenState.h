#pragma once

#include "ui/Npc/NPCInteractionStateBase.h"

// The first page: the quests that the NPC takes back, offers and waits for, and then its stores.
class NPCInteractionOpenState : public NPCInteractionStateBase
{
private:
    using Quests = std::vector<const PlayerTask*>;

    void show() override;
    Quests findQuests(int status) const;
    static void Sort(Quests& quests);
    void AddTaskInfo(int status, int suffix, Color3 color);
    void AddFunction();
    void onQuest(int questId);
};

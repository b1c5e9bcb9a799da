/*
 * Fills the opening page of the dialogue with links. Quests come in three passes over the task
 * map, those ready to hand in, then the offered and then the running ones, and the NPC's stores
 * follow. The quest passes share one limit, measured by the links already on the page, so an
 * earlier pass takes room from a later one. A click carries the quest's id, by which onQuest()
 * looks the quest up again and picks the next page.
 */
#include "ui/Npc/NPCInteractionOpenState.h"

#include "game/guide/GuideIds.h"
#include "game/quests/Task.h"
#include "game/records/PlayerData.h"
#include "game/tables/StoreTable.h"
#include "game/world/OwnPlayer.h"
#include "ui/Npc/CNPCInteraction.h"
#include "ui/Npc/NpcTexts.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr int Rows = 3;   // that the quests share with the stores

std::string getTitle(const BaseTask& quest)
{
    switch (quest.type)
    {
    case ETaskType::Main:
        return text(NpcText::MainQuest) + quest.name;
    case ETaskType::Branch:
        return text(NpcText::BranchQuest) + quest.name;
    case ETaskType::Daily:
        return text(NpcText::DailyQuest) + quest.name;
    default:
        return "";
    }
}
}

void NPCInteractionOpenState::show()
{
    AddTaskInfo(TaskStatus::Ready, NpcText::QuestReady, Green);
    AddTaskInfo(TaskStatus::Offered, NpcText::QuestOffered, Yellow);
    AddTaskInfo(TaskStatus::Running, NpcText::QuestRunning, {255, 240, 168});
    AddFunction();
}

NPCInteractionOpenState::Quests NPCInteractionOpenState::findQuests(int status) const
{
    Quests quests;
    for (const auto& [id, quest] : getQuests().getTaskMap())
    {
        // A finished quest is listed at the NPC who takes it back, an offered or running one at
        // the NPC who gives it.
        const int npc = status == TaskStatus::Ready ? quest.baseTask.deliverNpcId : quest.baseTask.recvNpcId;
        if (quest.status == status && npc == m_window->GetSourseNpc()->getId()) quests.push_back(&quest);
    }
    Sort(quests);
    return quests;
}

// The easiest first. Which of several equal ones make it onto the page depends on this very way of sorting.
void NPCInteractionOpenState::Sort(Quests& quests)
{
    // Equal levels can change places: levels 5a, 5b, 3 become 3, 5b, 5a, because 3 swaps with 5a.
    // A stable sort would give 3, 5a, 5b.
    for (auto first = quests.begin(); first != quests.end(); ++first)
        for (auto later = first + 1; later != quests.end(); ++later)
            if ((*later)->lowestLevel < (*first)->lowestLevel) std::iter_swap(first, later);
}

void NPCInteractionOpenState::AddTaskInfo(int status, int suffix, Color3 color)
{
    const Npc* npc = m_window->GetSourseNpc();
    // The limit holds for the whole page, not for one status. An NPC with a function and two shops
    // leaves 3 - 2 = 1 row for quests, and with three shops none.
    const int rows = Rows - (npc->getFunctionId() == Npc::None ? 0 : int(npc->getShopIdList().size()));
    for (const PlayerTask* quest : findQuests(status))
    {
        if (getLinkCount() >= rows) return;
        // A quest above the player's level is passed over without using up a row.
        if (quest->lowestLevel > player().level) continue;
        addLink(getTitle(quest->baseTask) + text(suffix), color, [this, id = quest->playerTaskId] {
            onQuest(id);
        });
    }
}

void NPCInteractionOpenState::AddFunction()
{
    const Npc* npc = m_window->GetSourseNpc();
    if (npc->getFunctionId() != Npc::SpecialStores && npc->getFunctionId() != Npc::OtherStores) return;
    for (int id : npc->getShopIdList())
    {
        const StoreData* store = getStoreData(id);
        if (store && !store->name.empty())
            addLink(store->name, Turquoise, [=, this] { m_window->openStore(id); });
    }
}

void NPCInteractionOpenState::onQuest(int questId)
{
    const PlayerTask* quest = getQuests().getData(questId);
    // A quest that is gone by the time of the click counts as Removed, which has no case below, so
    // the page simply stays.
    switch (quest ? quest->status : TaskStatus::Removed)
    {
    case TaskStatus::Offered:
        m_window->ChangeState(NPCInteractionStateType::Accept, questId);
        reportClick(NpcElement::QuestLine);
        break;
    case TaskStatus::Running:
        m_window->ChangeState(NPCInteractionStateType::Recving, questId);
        break;
    case TaskStatus::Ready:
        m_window->ChangeState(NPCInteractionStateType::Submit, questId);
        reportClick(NpcElement::HandIn);
        break;
    }
}

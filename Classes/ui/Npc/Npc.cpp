/*
 * Answers for an NPC with fixed values: create() gives null, and the function is 0, which equals
 * no listed Function.
 */
#include "ui/Npc/Npc.h"

Npc* Npc::create(const NpcObject&, bool)
{
    NOT_BUILT("the people of a town");
    return nullptr;
}

int Npc::getId() const
{
    return 0;
}

int Npc::getFunctionId() const
{
    return 0;
}

int Npc::getPassGateId() const
{
    return 0;
}

void Npc::showDialog()
{
    NOT_BUILT("the talk with an NPC");
}

void Npc::setTaskIcon(int)
{
    NOT_BUILT("the marks of quests over NPCs");
}

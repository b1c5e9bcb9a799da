/*
 * Keeps the table of NPCs, built on first use, and finds one by id.
 */
#include "game/tables/NPCTable.h"

#include "game/tables/CParseData.h"
#include "game/world/World.h"

Table<NPC_Data>& World::getNPCMap()
{
    static Table<NPC_Data> npcs;
    return npcs;
}

NPC_Data* getNPCData(int npcId)
{
    return World::getNPCMap().find(npcId);
}

/*
 * Keeps the table of military ranks, built on first use, and finds one by its id.
 */
#include "game/tables/RankTable.h"

#include "game/tables/CParseData.h"
#include "game/world/World.h"

Table<RankIntegraData>& World::getRankIntegraDataMap()
{
    static Table<RankIntegraData> ranks;
    return ranks;
}

RankIntegraData* getRankIntegraData(int rankId)
{
    return World::getRankIntegraDataMap().find(rankId);
}

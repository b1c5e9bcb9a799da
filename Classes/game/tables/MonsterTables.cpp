/*
 * Keeps the monster tables: the kinds, what stands in each dungeon, and the sounds. A dungeon's
 * monsters are gathered from all its maps into one table with a count for each kind, and the
 * lookups at the end build on one another.
 */
#include "game/tables/MonsterTables.h"

#include "game/tables/CParseData.h"
#include "game/world/Music.h"
#include "game/world/World.h"

Table<BaseMonster>& World::getBaseMonsterMap()
{
    static Table<BaseMonster> monsters;
    return monsters;
}

Table<CopyMonsterData>& World::getCopyMonsterMap()
{
    static Table<CopyMonsterData> copies;
    return copies;
}

Table<MonsterMusic>& Music::getMonsterMusicMap()
{
    static Table<MonsterMusic> sounds;
    return sounds;
}

Table<MonsterSkillMusic>& Music::getMonsterSkillMusicMap()
{
    static Table<MonsterSkillMusic> sounds;
    return sounds;
}

void CopyMonsterData::parse(const xmlNode* row)
{
    readAttributes(row, FIELDS(id, name));
    // A monster id that comes again raises the count of the record already there. As count starts
    // at 1, three rows with the same id give 3, even when they are on different maps.
    const TableRules countAll{.again = [this](int monsterId) { ++monsters.find(monsterId)->count; }};
    for (const xmlNode* map : childrenOf(row, "map"))
        if (keyOf(map)) parseRows(map, "Monster", monsters, countAll);
}

BaseMonster* getBaseMonster(int monsterId)
{
    return World::getBaseMonsterMap().find(monsterId);
}

const CopyMonsterData& getCopyMonsterData(int copyId)
{
    // Stands for every unknown dungeon, so that callers get a reference that stays valid and need
    // no null check.
    static const CopyMonsterData none;
    const CopyMonsterData* copy = World::getCopyMonsterMap().find(copyId);
    return copy ? *copy : none;
}

const Table<MonsterData>& getCopyMonsterMap(int copyId)
{
    return getCopyMonsterData(copyId).monsters;
}

// The map's id is ignored, because the table doesn't keep the maps apart.
MonsterData* getMonsterData(int copyId, int, int monsterId)
{
    return getCopyMonsterMap(copyId).find(monsterId);
}

#pragma once

#include "common/files/XmlFields.h"
#include "game/tables/Table.h"

#include <string>

struct BaseMonster
{
    int id = 0;
    std::string name;
    int part = 0;
    std::string head;
    int level = 0, occupation = 0, quality = 0, type = 0;
    int move = 0, range = 0, moverange = 0, movevelocity = 0;
    int maxWaittime = 0, minWaittime = 0;
    int maxResponsetime = 0, minResponsetime = 0;
    int maxRecovertime = 0, minRecovertime = 0;
    int skillId = 0;
    int uattackRangeX = 0, uattackRangeY = 0;
    int ai = 0, taskDrop = 0;

    void parse(const xmlNode* row)
    {
        readAttributes(
            row, FIELDS(
                     id, name, part, head, level, occupation, quality, type, move, range, moverange,
                     movevelocity, maxWaittime, minWaittime, maxResponsetime, minResponsetime, maxRecovertime,
                     minRecovertime, skillId, uattackRangeX, uattackRangeY, ai, taskDrop));
    }
};
BaseMonster* getBaseMonster(int monsterId);   // null when there is none

struct MonsterData   // the monsters of one kind in a dungeon
{
    int count = 1;
    int id = 0;
    std::string name;
    int x = 0, y = 0;   // where the first one stands

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(id, name, x, y)); }
};

struct CopyMonsterData   // a dungeon
{
    int id = 0;
    std::string name;
    Table<MonsterData> monsters;   // of all its maps

    void parse(const xmlNode* row);
};

// Of a dungeon; without a name and monsters when there is none.
const CopyMonsterData& getCopyMonsterData(int copyId);
const Table<MonsterData>& getCopyMonsterMap(int copyId);
MonsterData* getMonsterData(int copyId, int mapId, int monsterId);   // on any of its maps; unused

struct MonsterMusic   // the sounds of a monster, by its model
{
    int monsterId = 0;
    std::string hit, dead;

    void parse(const xmlNode* row) { readChildren(row, FIELDS(monsterId, hit, dead)); }
};

struct MonsterSkillMusic
{
    int skillID = 0;
    std::string skillName, beginMusic;

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(skillID, skillName, beginMusic)); }
};

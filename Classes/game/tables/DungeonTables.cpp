#include "game/tables/DungeonTables.h"

#include "common/text/ToInt.h"
#include "game/records/PlayerData.h"
#include "game/tables/CParseData.h"
#include "game/world/World.h"

Table<GameCopyData>& World::getGameCopyMap()
{
    static Table<GameCopyData> copies;
    return copies;
}

Table<CopySweepConsumeInfo>& World::getSweepConsumeMap()
{
    static Table<CopySweepConsumeInfo> copies;
    return copies;
}

Table<NightmareCopy>& World::getNightmareCopyMap()
{
    static Table<NightmareCopy> copies;
    return copies;
}

bool parseCopy()
{
    const CParseData file("config/gameCopy.xml", "GameCopyArray");
    Table<GameCopyData>& copies = World::getGameCopyMap();
    copies = {};
    for (const xmlNode* chapter : childrenOf(file.root, "GameCopys"))
    {
        if (const auto id = attributeOf(chapter, "id"))
            if (GameCopyData* copy = copies.add(ToInt(*id))) copy->parseChapter(chapter);
        parseRows(chapter, "GameCopy", copies);
    }
    return file.root;
}

GameCopyData* getGameCopy(int id)
{
    return World::getGameCopyMap().find(id);
}

NightmareCopy* getSweepNightmareCopy(int id)
{
    return World::getNightmareCopyMap().find(id);
}

int getSweepGuanNum(int kind)
{
    constexpr int LastOfFirst = 70015, LastOfSecond = 70025;
    const int level = World::getInstance()->getPlayerData().level;
    return std::ranges::count_if(World::getNightmareCopyMap(), [=](const auto& entry) {
        const auto& [id, copy] = entry;
        const int itsKind = id <= LastOfFirst ? 1 : id <= LastOfSecond ? 2 : 0;
        return itsKind && itsKind == kind && copy->needLevel <= level;
    });
}

/*
 * Holds the dungeons, their sweep costs and the nightmare dungeons in one table each. parseCopy
 * fills the first from a file in which dungeons are grouped by chapter, and puts chapters and
 * dungeons into the same table. The rest looks up records by id or counts the nightmare dungeons
 * open to the player.
 */
#include "game/tables/DungeonTables.h"

#include "common/text/ToInt.h"
#include "game/records/PlayerData.h"
#include "game/tables/CParseData.h"
#include "game/world/OwnPlayer.h"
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

// The attributes type and chapter are those of its dungeons. The chapter's own record takes them only if they
// stand before its id. Its goods go into box.
void GameCopyData::parseChapter(const xmlAttr* itsId)
{
    readFields(reinterpret_cast<const xmlNode*>(itsId), "id, name, goods", id, name, box);
    // With type="2" id="5" chapter="3" the record gets type 2, but its chapter is not set here,
    // since the walk goes backwards from id.
    for (const xmlAttr* before = itsId->prev; before; before = before->prev)
    {
        const std::string text = textOf(reinterpret_cast<const xmlNode*>(before));
        if (xmlStrEqual(before->name, BAD_CAST "type")) type = ToInt(text);
        if (xmlStrEqual(before->name, BAD_CAST "chapter")) chapter = ToInt(text);
    }
}

bool parseCopy()
{
    const CParseData file("config/gameCopy.xml", "GameCopyArray");
    Table<GameCopyData>& copies = World::getGameCopyMap();
    copies = {};
    for (const xmlNode* chapter : childrenOf(file.root, "GameCopys"))
    {
        // The chapter is added before its dungeons. Ids are shared between them, and a later row
        // with a taken id is dropped.
        if (const xmlAttr* id = xmlHasProp(chapter, BAD_CAST "id"))
            if (GameCopyData* copy = copies.add(ToInt(textOf(reinterpret_cast<const xmlNode*>(id)))))
                copy->parseChapter(id);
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
    const int level = player().level;
    return std::ranges::count_if(World::getNightmareCopyMap(), [=](const auto& entry) {
        const auto& [id, copy] = entry;
        // Ids up to 70015 are of kind 1, those from 70016 to 70025 of kind 2, and higher ones of
        // none. So 70020 counts for kind 2 once the player has reached its needLevel, and a kind
        // of 0 gives 0.
        const int itsKind = id <= LastOfFirst ? 1 : id <= LastOfSecond ? 2 : 0;
        return itsKind && itsKind == kind && copy->needLevel <= level;
    });
}

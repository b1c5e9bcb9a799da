/*
 * Lists a dungeon's goods as rewards with a count of 0, and gives an empty list for an unknown id.
 */
#include "ui/Copy/CopyPieces.h"

#include "common/text/ParseBaseData.h"
#include "game/tables/DungeonTables.h"

std::vector<_ComRewardInfo> dropsOf(int copyId)
{
    std::vector<int> items;
    if (const GameCopyData* dungeon = getGameCopy(copyId)) parseBaseData(items, dungeon->goods);
    std::vector<_ComRewardInfo> drops;
    for (int item : items) drops.push_back({item, 0});
    return drops;
}

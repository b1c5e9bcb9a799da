/*
 * Reads the auction's tree from the top down, each class parsing its divisions and each division
 * its sections.
 */
#include "game/tables/AuctionTable.h"

#include "game/tables/CParseData.h"
#include "game/world/World.h"

std::vector<Classify>& World::getClassifyVec()
{
    static std::vector<Classify> classes;
    return classes;
}

void Classify::parse(const xmlNode* row)
{
    readAttributes(row, FIELDS(name, type, data));
    // Any other page, such as 3, counts as none.
    if (data != 1 && data != 2) data = 0;
    isLeaf = childrenOf(row).empty();
    parseRows(row, "division", divisions);
}

void ClassifyMiddle::parse(const xmlNode* row)
{
    // The type stands on the parent, so row must be a direct child of its class.
    readAttributes(row->parent, FIELDS(type));
    readAttributes(row, FIELDS(name, subtype));
    isLeaf = childrenOf(row).empty();
    parseRows(row, "section", sections);
}

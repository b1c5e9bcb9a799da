/*
 * Reads the recipes as a tree of groups, types and recipes, where each parse takes its own
 * attributes and hands its child rows to the level below. It also picks which piece in the bag is
 * best for a synthesis; that choice looks at the bag at each call and doesn't use the recipes.
 */
#include "game/items/SyntheticJewelHelper.h"

#include "game/items/StrongRule.h"
#include "game/items/xilianHelper.h"
#include "game/records/FightingCapacity.h"
#include "game/tables/CParseData.h"
#include "game/world/World.h"

namespace
{
// Tuples compare from the left, so one strengthening level outweighs all jewels, and these
// outweigh the top properties. The unique id at the end settles ties in favour of the higher id.
auto worthOf(const ITEM_ATTRIBUTE* item)
{
    const PlayerEquipProp& values = item->playerEquipProp;
    int bestJewel = 0;
    for (const PlayerEquipInlay& hole : values.inlayPropertyList)
        bestJewel = std::max(bestJewel, getPropOrderById(hole.inlayId));
    const auto topProperties = std::ranges::count_if(values.vicePropertyList, isTopProperty);
    return std::tuple(
        values.strongLevel, bestJewel, topProperties, getEquipFightCapcity(item), item->playerItemId);
}
}

void CombineData::parse(const xmlNode* row)
{
    // The alias lets FIELDS see the list under the name combineMaterial, while the struct calls it
    // materials.
    std::vector<CombineMaterial>& combineMaterial = materials;
    readAttributes(row, FIELDS(productID, productName, combineMaterial, silver, gold));
}

void CombineType::parse(const xmlNode* row)
{
    logOthers(readAttributes(row, FIELDS(inType, typeName)), "not such combine type property");
    parseRows(row, "combineDate", combineDataList);
}

void CombineBase::parse(const xmlNode* row)
{
    readAttributes(row, FIELDS(name));
    parseRows(row, "combineType", combineTypeList);
}

SyntheticJewelHelper* SyntheticJewelHelper::getInstance()
{
    // The object is never deleted, so it can still be used while other statics are destroyed at
    // exit.
    static auto& instance = *new SyntheticJewelHelper;
    return &instance;
}

SyntheticJewelHelper::SyntheticJewelHelper()
{
    parseTable(
        "config/combineBase.xml", "combine", "combineBase", m_combineBaseList,
        "combineBase xml file is empty");
}

ITEM_ATTRIBUTE* SyntheticJewelHelper::getBestSuitForSynthesis(int itemId)
{
    World::Items copies;
    World::getInstance()->getItemsByPlaceAndItemId(EItemPlace::Bag, itemId, copies);
    // Taking the maximum of an empty range is undefined, so that case is answered first. The piece
    // still belongs to the world.
    return copies.empty() ? nullptr : std::ranges::max(copies, {}, worthOf);
}

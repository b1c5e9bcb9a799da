/*
 * Keeps the tables of wearable and of other items, and finds an item in them by its kind's id.
 * Reading a row of the other items also announces its cooldown group to the item frames, so
 * parsing acts beyond the table.
 */
#include "game/tables/ItemTables.h"

#include "common/text/Split.h"
#include "game/tables/CParseData.h"
#include "game/world/World.h"
#include "ui/widgets/items/ItemFrameHelper.h"

Table<BaseProperty_Data>& World::getBasePropertyMap()
{
    static Table<BaseProperty_Data> properties;
    return properties;
}

Table<BaseEquip_Data>& World::getBaseEquipMap()
{
    static Table<BaseEquip_Data> equips;
    return equips;
}

// Appends without clearing the list first. "5,2#7,1" adds {5, 2} and {7, 1}; a piece without a
// comma, such as "5", keeps the count 0.
void readField(const std::string& text, std::vector<ConsumeItem>& items)
{
    for (const std::string& piece : SplitStr(text, "#"))
    {
        if (piece.empty()) continue;
        ConsumeItem& item = items.emplace_back();
        std::sscanf(piece.c_str(), "%d,%d", &item.id, &item.count);
    }
}

void BaseProperty_Data::parse(const xmlNode* row)
{
    readAttributes(
        row, FIELDS(
                 id, module, name, type, subtype, quality, condition, useFlag, levelFlag, statusFlag, maxUse,
                 cd, cdGroup, discardFlag, sellFlag, maxHeap, buyPrice, sellPrice, sellGold, consume, fuction,
                 description));
    // Has to follow readAttributes, which sets cdGroup and cd.
    ItemFrameHelper::getInstance()->addCdgroupWithCd(cdGroup, cd);
}

BaseProperty_Data* getBasePropData(int itemId)
{
    return World::getBasePropertyMap().find(itemId);
}

BaseEquip_Data* getBaseEquipData(int itemId)
{
    return World::getBaseEquipMap().find(itemId);
}

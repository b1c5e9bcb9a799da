/*
 * Reads the bags of one class from the mall's table, filling their contents from the item table
 * and leaving their counts at zero.
 */
#include "ui/Recharge/GiftBags.h"

#include "common/files/XmlConfig.h"
#include "game/tables/ItemTables.h"

namespace
{
giftBagData readBag(const xmlNode* row)
{
    giftBagData bag;
    readAttributes(
        row, "ID, name, explain, yuanJia, xianJia, dayNum", bag.id, bag.name, bag.explain, bag.yuanJia,
        bag.xianJia, bag.dayNum);
    // An item that getBasePropData doesn't find leaves the bag without contents.
    if (const BaseProperty_Data* item = getBasePropData(bag.id)) bag.contents = GetRewardInfo(item->fuction);
    return bag;
}
}

std::vector<giftBagData> readGiftBags(const xmlNode* root, int occupation)
{
    std::vector<giftBagData> bags;
    for (const xmlNode* profession : childrenOf(root, "profession"))
    {
        int ID = -1;
        OrderedAttributes(profession).take(FIELDS(ID));
        // There is no break, so several matching professions add up.
        if (ID != occupation) continue;
        for (const xmlNode* row : childrenOf(profession, "cheapBag")) bags.push_back(readBag(row));
    }
    return bags;
}

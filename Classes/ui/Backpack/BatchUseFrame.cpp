/*
 * Lets the player use several items of a kind with one request. isItemCanBatchUse tells whether an
 * item qualifies, ShowBatchUse opens the dialog, and the number chosen there goes out through
 * NET_UseItem.
 */
#include "ui/Backpack/BatchUseFrame.h"

#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "game/tables/ItemTables.h"
#include "game/world/World.h"
#include "net/requests/ItemRequests.h"

BatchUseFrame* BatchUseFrame::create(const ITEM_ATTRIBUTE* item)
{
    return created(new BatchUseFrame, item);
}

bool BatchUseFrame::init(const ITEM_ATTRIBUTE* item)
{
    if (!item) return false;
    // Keeps the id, not the pointer: the item may have left the World before a number is chosen,
    // and then nothing is sent.
    auto useSome = [id = item->playerItemId](int count) {
        constexpr int Several = 2;
        if (World::getInstance()->getItemById(id)) NET_UseItem(id, Several, count);
    };
    return MultiSelect::init(item->itemId, getItemNum(EItemPlace::Bag, item->itemId), {this, useSome});
}

bool isItemCanBatchUse(const ITEM_ATTRIBUTE* item)
{
    // A single item passes when the bag holds more of its kind elsewhere: 1 here and 3 in all goes
    // on, 1 and 1 is refused.
    if (!item || (item->itemNumber == 1 && getItemNum(EItemPlace::Bag, item->itemId) == 1)) return false;
    const BaseProperty_Data* record = getBasePropData(item->itemId);
    if (!record || !record->consume.empty() || record->cdGroup != 0 || isSpecialProp(record->id))
        return false;
    return record->id != NewName && record->id != NewArmyName;
}

BatchUseFrame* ShowBatchUse(const ITEM_ATTRIBUTE* item)
{
    constexpr int ZOrder = 200;
    BatchUseFrame* dialog = BatchUseFrame::create(item);
    return openInScene(dialog, Node::NoTag, ZOrder) ? dialog : nullptr;
}

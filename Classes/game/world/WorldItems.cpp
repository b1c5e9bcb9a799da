/*
 * Keeps the player's items in step with the server and searches them by place, type or kind. The
 * replies find or make a record in one map, keyed by player-item id, and tell the windows by
 * notices. Where an item leaves a place, the removal is posted while the record still shows its
 * old state, and the addition after the change, so a window that follows a single place stays
 * right. The first list and a tidying change the records without any notice. The pointers handed
 * out belong to the map and end when their item is erased.
 */
#include "common/Notices.h"
#include "engine/base/Log.h"
#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "game/items/PotionSlots.h"
#include "game/world/WorldReplies.h"
#include "proto/AddPlayerItemProto.pb.h"
#include "proto/GetPlayerItemProto.pb.h"

namespace
{
// Appends without clearing, in the order of the ids, since the map is sorted by them. The caller
// may delete items while going through its list, but not use the pointer of one that is gone.
template <class Matches>
void find(World::Items& found, Matches matches)
{
    for (auto& [id, item] : World::getInstance()->getPlayerItemsMap())
        if (matches(*item)) found.push_back(item.get());
}

enum PlaceChange
{
    Added,
    Removed
};

// False for a place that there isn't.
bool notifyPlace(EItemPlace place, PlaceChange change, ITEM_ATTRIBUTE& item)
{
    // The rows follow the order of EItemPlace from Bag on and the columns that of PlaceChange. A
    // new place needs its row at the same position.
    constexpr UiNotice::With<ITEM_ATTRIBUTE&> Notices[][2] = {
        {UiNotice::BackpackItemAdded, UiNotice::BackpackItemRemoved},
        {UiNotice::WornItemAdded, UiNotice::WornItemRemoved},
        {UiNotice::WarehouseItemAdded, UiNotice::WarehouseItemRemoved},
        {UiNotice::FourthPlaceItemAdded, UiNotice::FourthPlaceItemRemoved},
        {UiNotice::RepurchaseItemAdded, UiNotice::RepurchaseItemRemoved},
    };
    // Unsigned on purpose: a place below Bag wraps round to a huge number, so the one comparison
    // below catches both ends.
    const std::size_t row = std::size_t(place) - std::size_t(EItemPlace::Bag);
    if (row >= std::size(Notices)) return false;
    notify(Notices[row][change], 0, item);
    return true;
}

// The player's record of an item, which stays the same one when the item comes again.
ITEM_ATTRIBUTE& put(const proto::getplayeritem::PlayerItem& message)
{
    // For a new id the map adds an empty entry here, and through the reference the next line fills
    // it. A known record is overwritten where it lies, so pointers to it stay good.
    std::unique_ptr<ITEM_ATTRIBUTE>& item = World::getInstance()->getPlayerItemsMap()[message.playeritemid()];
    if (!item) item = std::make_unique<ITEM_ATTRIBUTE>();
    parserItemAttribute(*item, message);
    return *item;
}

void checkPotion(const ITEM_ATTRIBUTE& item)
{
    if (item.itemPlace == EItemPlace::Bag && item.itemType == EItemType::Property &&
        item.subclass == int(EItemPropSubclassType::Consumable))
        checkPlayerSetting(item.itemId);
}
}

ITEM_ATTRIBUTE* World::getItemById(int playerItemId) const
{
    auto found = getPlayerItemsMap().find(playerItemId);
    return found == getPlayerItemsMap().end() ? nullptr : found->second.get();
}

void World::getAllItems(Items& items) const
{
    find(items, [](const ITEM_ATTRIBUTE&) { return true; });
}

void World::getItemsByPlace(EItemPlace place, Items& items) const
{
    find(items, [=](const ITEM_ATTRIBUTE& item) { return item.itemPlace == place; });
}

void World::getItemsByPlaceAndType(EItemPlace place, EItemType type, Items& items) const
{
    find(items, [=](const ITEM_ATTRIBUTE& item) { return item.itemPlace == place && item.itemType == type; });
}

void World::getItemsByPlaceAndItemId(EItemPlace place, int itemId, Items& items) const
{
    find(items, [=](const ITEM_ATTRIBUTE& item) { return item.itemPlace == place && item.itemId == itemId; });
}

void World::getItemsByType(EItemType type, Items& items) const
{
    find(items, [=](const ITEM_ATTRIBUTE& item) { return item.itemType == type; });
}

void World::getItemsByEquipmentSubclass(EItemEquipSubclassType subclass, Items& items) const
{
    find(items, [=](const ITEM_ATTRIBUTE& item) {
        // The field subclass holds numbers of more than one enum, so it means something only
        // together with the type.
        return item.itemType == EItemType::Equipment && item.subclass == int(subclass);
    });
}

void World::getItemsByPropertySubclass(EItemPropSubclassType subclass, Items& items) const
{
    find(items, [=](const ITEM_ATTRIBUTE& item) {
        return item.itemType == EItemType::Property && item.subclass == int(subclass);
    });
}

void World::getItemsByPropertySubclassAndPlace(
    EItemPlace place, EItemPropSubclassType subclass, Items& items) const
{
    find(items, [=](const ITEM_ATTRIBUTE& item) {
        return item.itemPlace == place && item.itemType == EItemType::Property &&
               item.subclass == int(subclass);
    });
}

int World::getBackpackItemNum(int itemId) const
{
    return getItemNum(EItemPlace::Bag, itemId);
}

bool World::removeItemById(int playerItemId, ITEM_ATTRIBUTE* copy)
{
    const ITEM_ATTRIBUTE* item = getItemById(playerItemId);
    // Copied before the erase, which destroys the record. If the id is unknown, the copy stays
    // untouched and the result is false.
    if (item && copy) *copy = *item;
    return getPlayerItemsMap().erase(playerItemId) > 0;
}

void World::Replies::_onInitItems(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::getplayeritem::GetPlayerItem>();
    // Adds and overwrites, but doesn't remove items that the message lacks.
    for (const auto& item : message.playeritem()) put(item);
}

void World::Replies::_onAddedItems(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::getplayeritem::GetPlayerItem>();
    for (const auto& added : message.playeritem())
    {
        ITEM_ATTRIBUTE& item = put(added);
        // The record is in the map by now, so a listener can already find it by its id. An item in
        // a place without notices of its own still gets the general one below.
        notifyPlace(item.itemPlace, Added, item);
        notify(UiNotice::ItemAdded, 0, item);
        checkPotion(item);
        logLine("[+++++++++++++++] item %d, num %d", item.playerItemId, item.itemNumber);
    }
}

void World::Replies::_onDeleteItem(const CReadNetData& packet)
{
    int id;
    ITEM_ATTRIBUTE* item = packet.read(id) ? getInstance()->getItemById(id) : nullptr;
    if (!item) return;
    logLine("[----------------] item %d, num %d", id, item->itemNumber);
    // Posted while the record still exists. Listeners get a reference that ends a few lines
    // further on and must not keep it.
    notifyPlace(item->itemPlace, Removed, *item);
    notify(UiNotice::ItemGone, 0, *item);
    // Set aside because removeItemById() destroys the item. The last call comes after the removal,
    // so it finds the map without this item.
    const int kind = item->itemId;
    getInstance()->removeItemById(id);
    checkPlayerSettingRemoveProp(kind);
}

// For windows the item leaves its place and comes back changed, even if it is elsewhere by now.
void World::Replies::_onModifItem(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::addplayeritem::AddPlayerItem>();
    ITEM_ATTRIBUTE* item = getInstance()->getItemById(message.playeritem().playeritemid());
    if (!item) return;
    // Parsing may overwrite the place, so the old one is held for both notices.
    const EItemPlace place = item->itemPlace;
    if (notifyPlace(place, Removed, *item))
    {
        parserItemAttribute(*item, message.playeritem());
        notifyPlace(place, Added, *item);
    }
    notify(UiNotice::ItemModified, 0, *item);
    logLine("[UUUUUUUUUUUUUU] item %d, num %d", item->playerItemId, item->itemNumber);
}

void World::Replies::_onMovedItem(const CReadNetData& packet)
{
    int id, unused, place, position;
    if (!packet.read(id, unused, place, position)) return;
    ITEM_ATTRIBUTE* item = getInstance()->getItemById(id);
    if (!item) return;
    // Must come before the place changes, or the window that is losing the item would not be told.
    notifyPlace(item->itemPlace, Removed, *item);
    item->itemPlace = EItemPlace(place);
    item->itemPosition = position;
    notifyPlace(item->itemPlace, Added, *item);
    checkPotion(*item);
    loginCheckPlayerSetting();
    // The record stays in the map here, so a listener can't take this notice as proof that the
    // item has been deleted.
    notify(UiNotice::ItemGone, 0, *item);
}

void World::Replies::_onSwapItem(const CReadNetData& packet)
{
    int firstId, secondId, unused;
    if (!packet.read(firstId, unused, unused, secondId)) return;
    ITEM_ATTRIBUTE *first = getInstance()->getItemById(firstId),
                   *second = getInstance()->getItemById(secondId);
    // Nothing is changed unless both are known; half a swap would leave two items in one position.
    if (!first || !second) return;
    notifyPlace(first->itemPlace, Removed, *first);
    notifyPlace(second->itemPlace, Removed, *second);
    // Both removals are out before this and both additions follow, so each notice names the right
    // place. An item in the bag at 5 and a worn one at 2 become a worn one at 2 and one in the bag
    // at 5.
    std::swap(first->itemPlace, second->itemPlace);
    std::swap(first->itemPosition, second->itemPosition);
    notifyPlace(first->itemPlace, Added, *first);
    notifyPlace(second->itemPlace, Added, *second);
}

// The reply lists the items in their new order.
void World::Replies::_onTidyItems(const CReadNetData& packet)
{
    CDecoderStandard body;
    body.initWithString(packet.getBody());
    // Positions count from 1, and an unknown id uses up its number too: of 7, 9, 4 with 9 unknown,
    // 7 gets 1 and 4 gets 3.
    int position = 1;
    // Ends at the first value that isn't an Int or can't be read; items that were not reached keep
    // their old positions.
    for (int id; body.getCurType() == DataType::Int && body.read(id); ++position)
        if (ITEM_ATTRIBUTE* item = getInstance()->getItemById(id)) item->itemPosition = position;
}

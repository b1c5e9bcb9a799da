/*
 * Holds the two sets of rules by which the same grid and lock code serves both bag and warehouse.
 * The number of open cells is read from the player's record at each call, so it follows the record
 * without being told.
 */
#include "ui/Backpack/StorageRules.h"

#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "ui/Backpack/BackpackTexts.h"

// Cells 73 to 75 lie beyond unlockLimit and get the cover that can't be used. The number of cells
// should stay a multiple of 25, the size of a page.
const StorageRules StorageRules::Backpack{
    .place = EItemPlace::Bag,
    .name = BackpackText::Bag,
    .cells = 75,
    .unlockLimit = 72,
    .openCells = &PlayerData::bagNumber,
    .move = MessageId::MoveToBackpack,
    .tidy = MessageId::TidyBackpack,
    .unlock = MessageId::UnlockBackpack,
    .askLockTime = MessageId::BackpackLockTime,
    .itemAdded = UiNotice::BackpackItemAdded,
    .itemRemoved = UiNotice::BackpackItemRemoved,
    .tidied = UiNotice::BackpackTidied,
    .unlocked = UiNotice::UnlockBackpack,
    .lockTime = UiNotice::BackpackLockTime,
    .draggedOut = BackpackNotice::ItemDraggedOut,
    .droppedIn = BackpackNotice::OtherItemDropped,
};

// The last two notices are those of the bag, swapped: what one drags out, the other takes as
// dropped in.
const StorageRules StorageRules::Warehouse{
    .place = EItemPlace::Warehouse,
    .name = BackpackText::Warehouse,
    .cells = 100,
    .unlockLimit = 100,
    .openCells = &PlayerData::wareNumber,
    .move = MessageId::MoveToWarehouse,
    .tidy = MessageId::TidyWarehouse,
    .unlock = MessageId::UnlockWarehouse,
    .askLockTime = MessageId::WarehouseLockTime,
    .itemAdded = UiNotice::WarehouseItemAdded,
    .itemRemoved = UiNotice::WarehouseItemRemoved,
    .tidied = UiNotice::WarehouseTidied,
    .unlocked = UiNotice::UnlockWarehouse,
    .lockTime = UiNotice::WarehouseLockTime,
    .draggedOut = BackpackNotice::OtherItemDropped,
    .droppedIn = BackpackNotice::ItemDraggedOut,
};

int StorageRules::getOpenCells() const
{
    return std::clamp(player().*openCells, 0, cells);
}

#pragma once

#include "game/records/Enumerations.h"
#include "net/MessageIds.h"
#include "ui/Backpack/BackpackNotices.h"

struct PlayerData;

// All that the cells of the bag and those of the warehouse differ in. Their positions count from 1.
struct StorageRules
{
    static const StorageRules Backpack, Warehouse;

    int getOpenCells() const;

    EItemPlace place;
    int name;   // a text
    int cells;
    int unlockLimit;   // the last cell that can ever be opened
    int PlayerData::*openCells;
    MessageId::Id move, tidy, unlock, askLockTime;
    UiNotice::With<ITEM_ATTRIBUTE&> itemAdded, itemRemoved;
    UiNotice::Id tidied;
    UiNotice::Reply unlocked, lockTime;
    BackpackNotice::OfItem draggedOut, droppedIn;
};

#pragma once

#include "common/Notices.h"
#include "proto/GetItemCDList.pb.h"
#include "tests/Packets.h"

// The server tells how long ago the items of a group began to cool down.
inline void reportCooldown(int group, int milliseconds)
{
    proto::getItemCDList::GetItemCDList list;
    auto* entry = list.add_itemcd();
    entry->set_cdgroup(group);
    entry->set_times(milliseconds);
    receive(UiNotice::ItemCooldowns, list.SerializeAsString());
}

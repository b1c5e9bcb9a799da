#pragma once

#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"

namespace proto::getfriendinfo
{
class GetFriendInfo;
}

// Another player, as the character panel shows him.
struct GetFriendInfo
{
    PlayerData player;
    std::vector<ITEM_ATTRIBUTE> equipment;   // ten pieces at most
};

void parserGetFriendInfo(GetFriendInfo& info, const proto::getfriendinfo::GetFriendInfo& message);

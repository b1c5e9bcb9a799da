#pragma once

#include "common/Notices.h"

namespace FriendNotice
{
constexpr UiNotice::Id Delete{210};   // int: a player's id
constexpr UiNotice::Id Deleted{211};
constexpr UiNotice::Id Add{212};         // AddFriendRequest
constexpr UiNotice::Id Added{213};       // PlayerFriend, of either list
constexpr UiNotice::Id RowChosen{217};   // int: its index on the open page
constexpr UiNotice::Id Picked{373};      // int: an index of Friend::getGoodFriendVec; see pickedFriend
}

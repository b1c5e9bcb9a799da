#pragma once

#include "common/Notices.h"

struct AddFriendRequest;

namespace FriendNotice
{
constexpr UiNotice::Id Delete{210};   // the value: a player's id
constexpr UiNotice::Id Deleted{211};
constexpr UiNotice::With<const AddFriendRequest&> Add{212};
constexpr UiNotice::Id Added{213};       // to either list
constexpr UiNotice::Id RowChosen{217};   // the value: its index on the open page
constexpr UiNotice::Id Picked{373};      // the value: an index of Friend::getGoodFriendVec; see pickedFriend
}

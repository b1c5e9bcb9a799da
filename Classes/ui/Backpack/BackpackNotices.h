#pragma once

#include "common/Notices.h"

class Node;
struct ITEM_ATTRIBUTE;

// An item that one panel hands to another.
struct ITEM_COMMUNICATIONS
{
    ITEM_ATTRIBUTE* item = nullptr;
    Node* node = nullptr;   // of a drop: the dragged picture, which lies in the scene
};

// Between the bag and the panel beside it, which decides what a gesture means.
namespace BackpackNotice
{
// These lead to an ITEM_COMMUNICATIONS.
constexpr UiNotice::Id ItemChosen{122};         // in the bag, by a double tap or its tooltip
constexpr UiNotice::Id ItemDraggedOut{123};     // of the bag
constexpr UiNotice::Id OtherItemDropped{124};   // the bag takes it if it lies on one of its cells

constexpr UiNotice::Id GoodsDropped{125};   // UIDragButton, of a store
constexpr UiNotice::Id GoodsInBag{146};     // that button's user data: the purchase may begin
}

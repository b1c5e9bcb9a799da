#pragma once

#include "common/Notices.h"

class Node;
class UIDragButton;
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
using OfItem = UiNotice::With<const ITEM_COMMUNICATIONS&>;
constexpr OfItem ItemChosen{122};         // in the bag, by a double tap or its tooltip
constexpr OfItem ItemDraggedOut{123};     // of the bag
constexpr OfItem OtherItemDropped{124};   // the bag takes it if it lies on one of its cells

constexpr UiNotice::With<UIDragButton&> GoodsDropped{125};   // of a store; unused
constexpr UiNotice::With<UIDragButton&> GoodsInBag{146};     // the purchase may begin; unused
}

#pragma once

#include "ui/widgets/items/RewardSlot.h"

// Puts a slot where the lower left corner of its icon is given.
inline Placed<RewardSlot> putAroundIcon(Node* parent, RewardSlot* slot, Point iconCorner)
{
    const ItemFrame* icon = slot->getItemFrame();
    const Rect box = icon ? icon->boundingBox() : Rect{};
    return put(parent, slot).at(iconCorner - Point{box.x, box.y});
}

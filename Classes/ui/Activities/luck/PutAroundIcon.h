#pragma once

#include "ui/widgets/items/RewardSlot.h"

// Puts a slot so that the lower left corner of its icon lies at `iconCorner`.
inline Placed<RewardSlot> putAroundIcon(Node* parent, RewardSlot* slot, Point iconCorner)
{
    const ItemFrame* icon = slot->getItemFrame();
    const Rect box = icon ? icon->boundingBox() : Rect{};
    return put(parent, slot).at(iconCorner - Point{box.x, box.y});
}

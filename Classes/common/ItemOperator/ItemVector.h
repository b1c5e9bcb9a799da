#pragma once

#include "game/items/ItemAttribute.h"

#include <memory>
#include <vector>

// Unused.
// Copies of items in numbered cells, from 1.
class ItemVector
{
public:
    explicit ItemVector(int capacity) : m_cells(capacity) {}

    ITEM_ATTRIBUTE* insertItem(const ITEM_ATTRIBUTE& item, int position);   // null unless the cell is free
    void deleteItemByPlayerItemId(int playerItemId);

private:
    std::vector<std::unique_ptr<ITEM_ATTRIBUTE>> m_cells;
};

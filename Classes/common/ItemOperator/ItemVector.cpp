/*
 * Puts copies of items into cells and empties them again by the item's id.
 */
#include "common/ItemOperator/ItemVector.h"

ITEM_ATTRIBUTE* ItemVector::insertItem(const ITEM_ATTRIBUTE& item, int position)
{
    // Position 1 is index 0; with 72 cells, 0 and 73 are refused.
    if (position < 1 || position > int(m_cells.size()) || m_cells[position - 1]) return nullptr;
    m_cells[position - 1] = std::make_unique<ITEM_ATTRIBUTE>(item);
    return m_cells[position - 1].get();
}

void ItemVector::deleteItemByPlayerItemId(int playerItemId)
{
    const auto cell = std::ranges::find_if(
        m_cells, [=](const auto& item) { return item && item->playerItemId == playerItemId; });
    if (cell != m_cells.end()) cell->reset();
}

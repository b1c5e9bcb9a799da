#pragma once

#include "ui/widgets/items/ItemBox.h"

class UIGPageView;

// Pages of cells for items, with a dot for each page below them. A position counts the cells of all pages in
// the order of reading, from 0; one that there isn't is an empty cell that takes nothing.
//
//     m_grid = put(this, ItemGrid::create(5, 5)).at(500, 60);
//     m_grid->setListener(this);
//     for (ITEM_ATTRIBUTE* item : items) m_grid->add(ItemFrame::create(item));
//     m_grid->followItems();
class ItemGrid : public Node
{
public:
    static constexpr int None = -1;

    // Without a page's size it is that of the cells, and the grid is higher by the dots.
    static ItemGrid* create(int rows, int columns, int pages = 1, Size page = {});
    bool init(int rows, int columns, int pages, Size page = {});

    // These hold for all icons, also those to come.
    void setListener(IItemFrameListener* listener);
    void setTouchPriority(int priority);
    void setEnableDrag(bool enable);
    void setTapsAtOnce(bool atOnce);   // see UIDragButton
    // From now on the icon of a player's item shows its new count, and leaves when the item goes or moves.
    void followItems();

    void addPage();
    int getCellCount() const { return int(m_cells.size()); }
    UIGPageView* getPageView() const { return m_pages; }   // unused
    ItemBox* getCell(int position) const;   // for a lock or a mark on it; null when there is none

    ItemFrame* getFrame(int position) const;         // null when the cell is empty
    bool setFrame(int position, ItemFrame* frame);   // in the place of what is there; null empties the cell
    int add(ItemFrame* frame);                       // to the first empty cell, on a new page if need be
    bool move(int from, int to);                     // or swap; not when one of both is in use
    void clear();                                    // the pages stay

    // An item that is being worked on elsewhere is grey, and takes no touch.
    void setInUse(int position, bool inUse);
    bool isInUse(int position) const { return getCell(position) && m_cells[position].inUse; }

    // Positions, or None
    int find(const std::function<bool(ItemFrame*)>& matches) const;
    int findFrame(const ItemFrame* frame) const;
    int findItem(int playerItemId) const;
    int findEmpty() const;
    int getPositionAt(Point inWorld) const;   // on the page in sight

private:
    struct Cell
    {
        ItemBox* box;
        bool inUse = false;
    };

    void applySettings();
    void onItemModified(const ITEM_ATTRIBUTE& item);
    void onItemGone(const ITEM_ATTRIBUTE& item);

    int m_rows = 0, m_columns = 0;
    Size m_cell;
    UIGPageView* m_pages = nullptr;
    std::vector<Cell> m_cells;
    WeakPtr<IItemFrameListener> m_listener;
    bool m_dragEnabled = true, m_tapsAtOnce = false;
};

/*
 * Lays out cells in a page view and keeps them in one flat list, where the index is the position.
 * Icons go in and out through setFrame, which add, move, clear and the notices about the player's
 * items all use. Settings are stored in the grid or its page view, and applySettings hands them to
 * the boxes, again after each new page. The searches return None when nothing fits, and setFrame
 * and getFrame accept that as a cell that doesn't exist.
 */
#include "ui/widgets/items/ItemGrid.h"

#include "common/Notices.h"
#include "game/items/ItemAttribute.h"
#include "ui/widgets/lists/UIGPageView.h"

namespace
{
constexpr float DotsHeight = 10;
}

ItemGrid* ItemGrid::create(int rows, int columns, int pages, Size page)
{
    return created(new ItemGrid, rows, columns, pages, page);
}

bool ItemGrid::init(int rows, int columns, int pages, Size page)
{
    if (rows < 1 || columns < 1) return false;
    m_rows = rows;
    m_columns = columns;
    // This box is made only to be measured.
    m_cell = ItemBox::create()->getContentSize();
    setContentSize(page);
    if (page == Size{})
    {
        // With cells of 80 by 80 and 5 rows and columns, a page is 402 by 400 and the grid 402 by
        // 410. A size that is given is taken as it is, without room added for the dots.
        page = {columns * m_cell.width + 2, rows * m_cell.height};
        setContentSize({page.width, page.height + DotsHeight});
    }
    put(this, m_pages = UIGPageView::create(page));
    m_pages->setLevelTouchPriority(-1);   // it gets the finger that an icon gives up
    m_pages->setIndexIcon(Sprite::create("1.png"), Sprite::create("2.png"));
    while (pages-- > 0) addPage();
    return true;
}

void ItemGrid::addPage()
{
    Node* page = Node::create();
    // Heights count from the bottom, so the last row number is the top one and has to come first
    // for positions to follow the order of reading. In a 5 by 5 grid position 7 is the third cell
    // of the second row from the top.
    for (int row = m_rows - 1; row >= 0; --row)
        for (int column = 0; column < m_columns; ++column)
            m_cells.push_back(
                {put(page, ItemBox::create()).anchor(0, 0).at(column * m_cell.width, row * m_cell.height)});
    m_pages->addPage(page);
    applySettings();
}

void ItemGrid::setListener(IItemFrameListener* listener)
{
    m_listener = listener;
    applySettings();
}

void ItemGrid::setTouchPriority(int priority)
{
    m_pages->setTouchPriority(priority);
    applySettings();
}

void ItemGrid::setEnableDrag(bool enable)
{
    m_dragEnabled = enable;
    applySettings();
}

void ItemGrid::setTapsAtOnce(bool atOnce)
{
    m_tapsAtOnce = atOnce;
    applySettings();
}

void ItemGrid::applySettings()
{
    for (const Cell& cell : m_cells)
    {
        cell.box->setListener(m_listener.get());
        // The page view holds the priority, so setTouchPriority must set it there before it calls
        // this.
        cell.box->setTouchPriority(m_pages->getTouchPriority());
        cell.box->setEnableDrag(m_dragEnabled);
        cell.box->setTapsAtOnce(m_tapsAtOnce);
    }
}

// Cells

ItemBox* ItemGrid::getCell(int position) const
{
    return position >= 0 && position < getCellCount() ? m_cells[position].box : nullptr;
}

ItemFrame* ItemGrid::getFrame(int position) const
{
    ItemBox* cell = getCell(position);
    return cell ? cell->getItemFrame() : nullptr;
}

bool ItemGrid::setFrame(int position, ItemFrame* frame)
{
    if (!getCell(position)) return false;
    // The mark belongs to the icon that leaves, not to the one that comes.
    m_cells[position].inUse = false;
    m_cells[position].box->resetItemFrame(frame);
    return true;
}

int ItemGrid::add(ItemFrame* frame)
{
    if (!frame) return None;
    if (findEmpty() == None) addPage();
    // Searched again, since a new page has put its first empty cell at the end of the list.
    const int position = findEmpty();
    setFrame(position, frame);
    return position;
}

bool ItemGrid::move(int from, int to)
{
    if (from == to || !getFrame(from) || !getCell(to) || isInUse(from) || isInUse(to)) return false;
    // Both icons are taken out before either is put back, and these pointers keep them alive while
    // no box holds them. If the target was empty, displaced is null and the old cell ends up
    // empty.
    const RefPtr<ItemFrame> moved = getCell(from)->takeItemFrame(), displaced = getCell(to)->takeItemFrame();
    setFrame(to, moved);
    setFrame(from, displaced);
    return true;
}

void ItemGrid::clear()
{
    for (int position = 0; position < getCellCount(); ++position) setFrame(position, nullptr);
}

void ItemGrid::setInUse(int position, bool inUse)
{
    ItemFrame* frame = getFrame(position);
    if (!frame) return;
    m_cells[position].inUse = inUse;
    frame->setNormalGrey(inUse);
    frame->setEnableTouch(!inUse);
}

// Finding

int ItemGrid::find(const std::function<bool(ItemFrame*)>& matches) const
{
    // Empty cells are skipped, so matches is never given null.
    for (int position = 0; position < getCellCount(); ++position)
        if (ItemFrame* frame = getFrame(position); frame && matches(frame)) return position;
    return None;
}

int ItemGrid::findFrame(const ItemFrame* frame) const
{
    return find([=](ItemFrame* other) { return other == frame; });
}

int ItemGrid::findItem(int playerItemId) const
{
    return find([=](ItemFrame* frame) {
        const ITEM_ATTRIBUTE* item = frame->getItemAttribute();
        return item && item->playerItemId == playerItemId;
    });
}

int ItemGrid::findEmpty() const
{
    for (int position = 0; position < getCellCount(); ++position)
        if (!getFrame(position)) return position;
    return None;
}

int ItemGrid::getPositionAt(Point inWorld) const
{
    const Node* page = m_pages->getPage(m_pages->getPageIndex());
    if (!page) return None;
    // On the second page of a 5 by 5 grid this is 25, and positions 25 to 49 are tried.
    const int first = m_pages->getPageIndex() * m_rows * m_columns;
    for (int position = first; position < first + m_rows * m_columns; ++position)
        if (getCell(position)->boundingBox().contains(page->toNodeSpace(inWorld))) return position;
    return None;
}

// The player's items

void ItemGrid::followItems()
{
    listen(UiNotice::ItemModified, &ItemGrid::onItemModified);
    listen(UiNotice::ItemGone, &ItemGrid::onItemGone);
}

void ItemGrid::onItemModified(const ITEM_ATTRIBUTE& item)
{
    if (ItemFrame* frame = getFrame(findItem(item.playerItemId))) frame->setItemCount(item.itemNumber);
}

void ItemGrid::onItemGone(const ITEM_ATTRIBUTE& item)
{
    // If no icon shows the item, the position is None and setFrame does nothing.
    setFrame(findItem(item.playerItemId), nullptr);
}

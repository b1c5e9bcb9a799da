/*
 * Shows the items of one place in a paged grid and turns gestures into requests. A move or a tidy
 * isn't carried out here: the server is asked, and the grid changes when the notices for added,
 * removed or tidied items arrive. Item positions count from 1 and grid cells from 0, hence the
 * shifts by one. Derived views supply the meaning of a choice, the tooltip's buttons and the
 * reaction to changed items.
 */
#include "ui/Backpack/StorageView.h"

#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "engine/actions/Actions.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Backpack/BackpackTexts.h"
#include "ui/Backpack/CellLocks.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/Tooltip/Tooltip.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/items/ItemGrid.h"

namespace
{
constexpr int Side = 5;   // of a page, in cells
constexpr Size Page{420, 438};
constexpr float TidyPause = 5;
}

bool StorageView::init(const StorageRules& rules, const Rect& frame)
{
    m_rules = &rules;
    setContentSize({frame.right(), frame.top()});
    putBox(this, frame);
    // The bag's 75 cells make 75 / 25 = 3 pages; a remainder would be cut off.
    m_grid = put(this, ItemGrid::create(Side, Side, rules.cells / (Side * Side), Page)).at(1, 47);
    m_grid->setListener(this);
    // Must come before the locks are made: CellLocks leaves cells with an item uncovered, while
    // addItem skips covered ones. In the other order, items beyond the open cells would stay
    // hidden.
    addItems();
    put(m_grid, m_locks = CellLocks::create(m_grid, rules));

    addTouchChild(m_grid, Widgets);
    addTouchChild(m_locks, Widgets);
    setTouchEnabled(true);

    listen(rules.itemAdded, &StorageView::onItemAdded);
    listen(rules.itemRemoved, &StorageView::onItemRemoved);
    listen(rules.tidied, &StorageView::onTidied);
    listen(rules.droppedIn, &StorageView::onDroppedIn);
    return true;
}

// The items

std::vector<ITEM_ATTRIBUTE*> StorageView::getItems() const
{
    World::Items items;
    World::getInstance()->getItemsByPlace(m_rules->place, items);
    return items;
}

void StorageView::addItems()
{
    for (ITEM_ATTRIBUTE* item : getItems()) addItem(item);
}

void StorageView::addItem(ITEM_ATTRIBUTE* item)
{
    const int position = item->itemPosition;
    if (position < 1 || position > m_rules->cells)
        return logLine("%s", formatText(BackpackText::NoSuchCell, position).c_str());
    if (m_locks && m_locks->isLocked(position)) return;
    if (const ItemFrame* other = m_grid->getFrame(position - 1))
    {
        // Another item still has its frame in this cell. The frame stays, and a property is
        // reported through onCellTaken; the same item coming again changes nothing.
        if (item->itemType == EItemType::Property && other->getItemAttribute() != item) onCellTaken();
        return;
    }
    if (item->itemType != EItemType::Equipment && item->itemType != EItemType::Property) return;

    ItemFrame* frame = ItemFrame::create(item);
    if (frame) frame->setEnableSelectFrame(true);
    m_grid->setFrame(position - 1, frame);
}

void StorageView::onItemAdded(ITEM_ATTRIBUTE& item)
{
    if (item.itemPlace == m_rules->place) addItem(&item);   // a changed one may have gone elsewhere
    onItemsChanged();
}

// Also called for a changed item, which is added again right after. An item that came into the cell while it
// was taken can be shown now.
void StorageView::onItemRemoved(const ITEM_ATTRIBUTE& item)
{
    const int cell = m_grid->findItem(item.playerItemId);
    if (ItemFrame* frame = m_grid->getFrame(cell)) frame->exitFrame();
    m_grid->setFrame(cell, nullptr);
    // If B arrived in cell 7 while A was shown there, B gets its frame now that A is gone. The
    // item itself is passed over, as the World may still list it.
    for (ITEM_ATTRIBUTE* other : getItems())
        if (other != &item && other->itemPosition == item.itemPosition) addItem(other);
    onItemsChanged();
}

// Tidying

UIGButton* StorageView::createTidyButton(int caption, Size size)
{
    return textButton(text(caption), {this, &StorageView::onTidyButton}, {}, size);
}

void StorageView::onTidyButton(UIGButton* button)
{
    // Blocks further requests for 5 seconds. The pause is an action of the button itself, so it
    // doesn't outlive the button that it enables again.
    button->setEnableTouch(false);
    button->runAction(
        act::sequence({act::wait(TidyPause), act::call(button, [=] { button->setEnableTouch(true); })}));
    tidy();
}

void StorageView::tidy()
{
    ask(m_rules->tidy);
}

void StorageView::onTidied()
{
    // Cleared first, because addItem doesn't replace a frame that is there. The locks come last:
    // they cover the cells that the items have left, and need to see where the items lie now.
    m_grid->clear();
    addItems();
    m_locks->onTidied();
}

// Gestures

void StorageView::onClick(ItemFrame* frame)
{
    if (frame->getItemAttribute())
        ShowTooltip(frame, getTooltipType(), everyButton({this, &StorageView::tipButton}));
}

void StorageView::onDoubleClick(ItemFrame* frame)
{
    if (ITEM_ATTRIBUTE* item = frame->getItemAttribute()) onChosen(*item);
}

void StorageView::choose(Tooltip* tooltip)
{
    // Goes from the tooltip's item back to its frame, so that a button there does the same as a
    // double tap. Nothing happens if the item has left the grid meanwhile.
    const ITEM_ATTRIBUTE* item = tooltip->getItemAttribute();
    if (ItemFrame* frame = item ? m_grid->getFrame(m_grid->findItem(item->playerItemId)) : nullptr)
        onDoubleClick(frame);
}

void StorageView::onDragBegin(ItemFrame*)
{
    setZOrder(1);   // above the panel beside it
}

void StorageView::onDragEnd(ItemFrame* frame)
{
    ITEM_COMMUNICATIONS dragged{frame->getItemAttribute(), frame->getShadowSpr()};
    if (!dragged.item) return;
    // The dragged shadow tells the place of the drop, by its middle.
    const Point drop = getNodeMidPoint(dragged.node);
    const int cell = m_grid->getPositionAt(drop);
    // Outside the grid the drop is announced for whoever stands beside it. Between cells, but
    // still within the grid, it reaches moveTo, which finds no cell and sends nothing. Back on its
    // own cell it is ignored.
    if (cell == ItemGrid::None && !getViewRect(m_grid).contains(drop))
        notify(m_rules->draggedOut, 0, dragged);
    else if (cell != m_grid->findFrame(frame))
        moveTo(*dragged.item, drop);
}

void StorageView::onDroppedIn(const ITEM_COMMUNICATIONS& drop)
{
    // The notice reaches every listening view, so one that isn't running leaves it alone.
    if (drop.item && isRunning()) moveTo(*drop.item, getNodeMidPoint(drop.node));
}

// Whatever the cell holds, and also when it is locked: the server decides.
void StorageView::moveTo(const ITEM_ATTRIBUTE& item, Point inWorld)
{
    // The server expects a position, so grid cell 0 is sent as 1.
    if (const int cell = m_grid->getPositionAt(inWorld); cell != ItemGrid::None)
        ask(m_rules->move, item.playerItemId, cell + 1);
}

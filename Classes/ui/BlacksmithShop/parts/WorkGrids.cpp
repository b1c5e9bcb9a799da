/*
 * Shows what the player can put into work slots and keeps count of what already lies there. A tap,
 * a double tap or a drop outside the grid hands the icon to m_offer, while a drop inside only
 * moves it to another cell. A slot shows a copy of its own, so lend and takeBack must come in
 * pairs to keep the grid in step with it: the equipment grid marks the original as in use, and the
 * stack grid subtracts the copy's count from what its cell displays.
 */
#include "ui/BlacksmithShop/parts/WorkGrids.h"

#include "common/Notices.h"
#include "common/nodes/NodeEffects.h"
#include "common/nodes/NodeGeometry.h"
#include "game/items/ItemAttribute.h"
#include "ui/Tooltip/ShowTooltip.h"

namespace
{
constexpr int TickTag = 1;   // on the icon of what the player wears
}

bool WorkGrid::init(int rows, int columns)
{
    if (!ItemGrid::init(rows, columns, 1)) return false;
    setListener(this);
    setTapsAtOnce(true);
    return true;
}

bool WorkGrid::isContainPoint(Point inWorld) const
{
    return getViewRect(this).contains(inWorld);
}

void WorkGrid::onDragEnd(ItemFrame* frame)
{
    const Point drop = getDropPoint(frame);
    // The offer carries the drop point here and nullopt after a tap, so the handler can tell the
    // two apart.
    if (isContainPoint(drop))
        move(findFrame(frame), getPositionAt(drop));
    else
        m_offer(frame, drop);
}

// Equipment

BlacksmithEquipScrollFrame* BlacksmithEquipScrollFrame::create(int rows, int columns)
{
    return created(new BlacksmithEquipScrollFrame, rows, columns);
}

bool BlacksmithEquipScrollFrame::init(int rows, int columns)
{
    // The tip about a better piece opens the inheritance before the server has put that piece on.
    listen(UiNotice::WornItemAdded, &BlacksmithEquipScrollFrame::showTicks);
    return WorkGrid::init(rows, columns);
}

// Pieces for which no icon can be made are skipped. The ticks wait until all icons are in, as
// showTicks walks the entire grid.
void BlacksmithEquipScrollFrame::addItems(const std::vector<ITEM_ATTRIBUTE*>& items)
{
    for (ITEM_ATTRIBUTE* item : items)
        if (ItemFrame* frame = ItemFrame::create(item)) add(frame);
    showTicks();
}

// The ticks stand in their cell's corner and not, as elsewhere, in the icon's.
void BlacksmithEquipScrollFrame::showTicks()
{
    // This can run again at any time: a tick from an earlier run is found by its tag and shown or
    // hidden, so no icon gets a second one.
    for (int position = 0; position < getCellCount(); ++position)
    {
        ItemFrame* frame = getFrame(position);
        const ITEM_ATTRIBUTE* item = frame ? frame->getItemAttribute() : nullptr;
        const bool isWorn = item && item->itemPlace == EItemPlace::Worn;
        Node* tick = findTick(position);
        if (isWorn && !tick)
        {
            const auto [width, height] = getCell(position)->getContentSize();
            tick = put(frame, Sprite::create("BlacksmithShop/tick.png"))
                       .anchor(1, 1)
                       .at(Point{width - 8, height - 6} - getCell(position)->getIconCorner())
                       .z(4)
                       .tag(TickTag);
        }
        Placed(tick).visible(isWorn);
    }
}

Node* BlacksmithEquipScrollFrame::findTick(int position) const
{
    const ItemFrame* frame = getFrame(position);
    return frame ? frame->getChildByTag(TickTag) : nullptr;
}

void BlacksmithEquipScrollFrame::doubleClickItem(int playerItemId)
{
    const int position = findItem(playerItemId);
    if (position != None && !isInUse(position)) onDoubleClick(getFrame(position));
}

// The item pointers are compared, not the ids, so the copy must be made from the same
// ITEM_ATTRIBUTE as the original.
int BlacksmithEquipScrollFrame::findOriginal(const ItemFrame* copy) const
{
    return find([=](ItemFrame* frame) { return frame->getItemAttribute() == copy->getItemAttribute(); });
}

void BlacksmithEquipScrollFrame::lend(const ItemFrame* copy)
{
    const int original = findOriginal(copy);
    setInUse(original, true);
    if (Node* tick = findTick(original)) setShader_Gray(tick);
}

// Everything that goes by the old position comes before the move. Afterwards that position may be
// empty or hold another piece, whose tick would be cleared instead.
void BlacksmithEquipScrollFrame::takeBack(const ItemFrame* copy, int position)
{
    const int original = findOriginal(copy);
    setInUse(original, false);
    if (Node* tick = findTick(original)) clearShader(tick);
    move(original, position);
}

// Stacks

BlacksmithPropScrollFrame* BlacksmithPropScrollFrame::create(int rows, int columns)
{
    return created(new BlacksmithPropScrollFrame, rows, columns);
}

// The new total becomes a difference, which leaves the lent part alone. With 10 owned and 2 lent,
// a new total of 7 gives a change of -3, and the cell shows 5.
void BlacksmithPropScrollFrame::setStack(const BlacksmithPropData& stack)
{
    const BlacksmithPropData* known = helperFindPropData(m_owned, stack.itemId, stack.bind);
    change(stack, stack.count - (known ? known->count : 0), 0);
}

void BlacksmithPropScrollFrame::addStacks(const Stacks& stacks)
{
    for (const BlacksmithPropData& stack : stacks) setStack(stack);
}

// Only the owned count falls; the lent count stands until takeBack. With 10 owned and 3 lent the
// cell shows 7, then 4 after spending those 3, and 7 again once they are taken back.
void BlacksmithPropScrollFrame::spend(const BlacksmithPropData& lent)
{
    change(lent, -lent.count, 0);
}

void BlacksmithPropScrollFrame::lend(const ItemFrame* copy)
{
    const BlacksmithPropData stack = StackFrame::stackOf(copy);
    change(stack, 0, stack.count);
}

void BlacksmithPropScrollFrame::takeBack(const ItemFrame* copy, int position)
{
    const BlacksmithPropData stack = StackFrame::stackOf(copy);
    // This has to be asked before the change, which may itself make a cell for the stack. Such a
    // new cell moves to the wanted position only if that is empty; otherwise the stack stays where
    // it was added.
    const bool hadCell = findStack(stack) != None;
    change(stack, 0, -stack.count);
    if (hadCell || !getFrame(position)) move(findStack(stack), position);
}

int BlacksmithPropScrollFrame::findStack(const BlacksmithPropData& stack) const
{
    return find([&](ItemFrame* frame) { return StackFrame::stackOf(frame).holds(stack.itemId, stack.bind); });
}

// All changes to the counts pass through here. Bound and unbound items of one id are separate
// stacks, and a difference of 0 leaves that side as it is. With 10 owned, lending all 10 leaves 0
// and clears the cell; lending 4 writes 6 into the icon that is there, so it keeps its place.
void BlacksmithPropScrollFrame::change(const BlacksmithPropData& stack, int moreOwned, int moreLent)
{
    const int owned = helperAddPropData(m_owned, stack.itemId, moreOwned, stack.bind).count;
    const int left = owned - helperAddPropData(m_lent, stack.itemId, moreLent, stack.bind).count;
    const int position = findStack(stack);
    if (left <= 0)
        setFrame(position, nullptr);
    else if (position == None)
        add(StackFrame::create({stack.itemId, left, stack.bind}));
    else
        getFrame(position)->setItemCount(left);
}

void BlacksmithPropScrollFrame::showTooltips()
{
    m_showsTooltips = true;
    // A single and a double tap now mean different things, so a tap can't act at once any more.
    setTapsAtOnce(false);
}

void BlacksmithPropScrollFrame::onClick(ItemFrame* frame)
{
    if (!m_showsTooltips) return WorkGrid::onClick(frame);
    const auto putIn = everyButton({frame, [=, this] { onDoubleClick(frame); }});
    ShowTooltip(frame, TOOLTIP_NOTIFY_PUT_IN, putIn);
}

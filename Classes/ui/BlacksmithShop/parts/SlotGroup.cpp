/*
 * Moves items between a grid and a set of work slots. A slot gets a frame of its own for the item,
 * while the grid is told through lend and takeBack which pieces are out. What the player does
 * arrives in onOffer, onTakeOut and onDragOut, and only these heed the lock, so code can still
 * give items back while it is set.
 */
#include "ui/BlacksmithShop/parts/SlotGroup.h"

#include "game/items/ItemAttribute.h"

SlotGroup* SlotGroup::create(WorkGrid* grid)
{
    return created(new SlotGroup, grid);
}

bool SlotGroup::init(WorkGrid* grid)
{
    m_grid = grid;
    grid->setOffer({this, &SlotGroup::onOffer});
    return true;
}

WorkSlot* SlotGroup::addSlot(Point middle, const char* picture)
{
    WorkSlot* slot = put(this, WorkSlot::create(picture)).at(middle);
    slot->setTakeOut({this, &SlotGroup::onTakeOut});
    slot->setDragOut({this, &SlotGroup::onDragOut});
    return m_slots.emplace_back(slot);
}

std::vector<WorkSlot*> SlotGroup::getFilledSlots() const
{
    std::vector<WorkSlot*> filled = m_slots;
    std::erase_if(filled, [](WorkSlot* slot) { return slot->isEmpty(); });
    return filled;
}

WorkSlot* SlotGroup::findSlot(std::optional<Point> drop) const
{
    // A drop counts only for the slot under it, be it full or empty.
    for (WorkSlot* slot : m_slots)
        if (drop ? slot->isContainPoint(*drop) : slot->isEmpty() || m_slots.size() == 1) return slot;
    return nullptr;
}

// Into a slot

void SlotGroup::onOffer(ItemFrame* offered, std::optional<Point> drop)
{
    if (!m_locked) take(offered, findSlot(drop));
}

void SlotGroup::take(ItemFrame* offered, WorkSlot* slot)
{
    fill(slot, ItemFrame::create(offered->getItemAttribute()));
}

void SlotGroup::fill(WorkSlot* slot, ItemFrame* copy)
{
    if (!slot || !copy) return;
    // What lay in the slot must return to the grid before it is replaced. The change handler
    // therefore runs twice then, first with the slot empty.
    giveBack(slot);
    slot->setItem(copy);
    m_grid->lend(copy);
    m_change();
}

// Out of a slot

void SlotGroup::giveBack(WorkSlot* slot, int position)
{
    if (slot->isEmpty()) return;
    // The grid needs the frame that the slot still holds, so the slot is emptied afterwards.
    m_grid->takeBack(slot->getItemFrame(), position);
    slot->setItem(nullptr);
    m_change();
}

void SlotGroup::giveAllBack()
{
    for (WorkSlot* slot : m_slots) giveBack(slot);
}

void SlotGroup::onTakeOut(WorkSlot* slot)
{
    if (!m_locked) giveBack(slot);
}

void SlotGroup::onDragOut(WorkSlot* slot, Point drop)
{
    if (m_locked) return;
    if (WorkSlot* other = findSlot(drop))
        swap(slot, other);
    else if (m_grid->isContainPoint(drop))
        dropOnGrid(slot, drop);
}

void SlotGroup::swap(WorkSlot* dragged, WorkSlot* other)
{
    // The references keep both frames alive while they lie in neither slot.
    const RefPtr<ItemFrame> first = dragged->takeItemFrame(), second = other->takeItemFrame();
    dragged->setItem(second);
    other->setItem(first);
    m_change();
}

// Equipment that is dropped on another piece changes places with it.
void SlotGroup::dropOnGrid(WorkSlot* slot, Point drop)
{
    const int position = m_grid->getPositionAt(drop);
    if (position == ItemGrid::None) return;

    const ItemFrame* hit = m_grid->getFrame(position);
    ITEM_ATTRIBUTE* other = hit ? hit->getItemAttribute() : nullptr;
    // Dropped on its own piece in the grid, the item simply goes back.
    if (other == slot->getEquipment()) return giveBack(slot, position);
    // A cell that is in use leaves everything as it was.
    if (m_grid->isInUse(position)) return;
    giveBack(slot, position);
    fill(slot, ItemFrame::create(other));
}

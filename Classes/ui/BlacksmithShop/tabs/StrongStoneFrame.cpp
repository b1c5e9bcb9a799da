/*
 * Lays out six work slots in a ring over a frame picture and lets each hold one stone. take() puts
 * a single piece of the offered stack into a slot, and the two getters read the filled slots back,
 * as ids or as one string.
 */
#include "ui/BlacksmithShop/tabs/StrongStoneFrame.h"

#include "common/text/Format.h"
#include "game/records/Enumerations.h"

StrongStoneFrame* StrongStoneFrame::create(WorkGrid* picker)
{
    return created(new StrongStoneFrame, picker);
}

bool StrongStoneFrame::init(WorkGrid* picker)
{
    // Middles of the slots, clockwise from the top one; y grows upwards.
    constexpr Point Slots[] = {{187, 280}, {320, 246}, {320, 120}, {187, 52}, {54, 120}, {54, 246}};
    if (!SlotGroup::init(picker)) return false;
    setContentSize({379, 330});
    put(this, Sprite::create("BlacksmithShop/StrongFrame.png")).center();
    for (Point middle : Slots) addSlot(middle);
    return true;
}

void StrongStoneFrame::take(ItemFrame* offered, WorkSlot* slot)
{
    const BlacksmithPropData stack = StackFrame::stackOf(offered);
    StackFrame* stone = StackFrame::create({stack.itemId, 1, stack.bind});
    if (stone) stone->setDisplayItemCount(false);
    fill(slot, stone);
}

std::vector<int> StrongStoneFrame::getStoneList() const
{
    std::vector<int> ids;
    for (const WorkSlot* slot : getFilledSlots()) ids.push_back(slot->getStack().itemId);
    return ids;
}

std::string StrongStoneFrame::getStoneStr() const
{
    constexpr int Bound = int(EBindStatus::Bound);
    std::string list;
    // The separator depends on whether the list is still empty: a bound 501 and an unbound 502
    // give "501,1#502,0", and no filled slot gives an empty string.
    for (const WorkSlot* slot : getFilledSlots())
        list += formatText(
            list.empty() ? "%d,%d" : "#%d,%d", slot->getStack().itemId, slot->getStack().bind == Bound);
    return list;
}

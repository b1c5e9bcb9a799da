/*
 * Holds the slots for things to be taken apart and the preview of what they yield. The slots look
 * up the rules for each filled slot and add the yields to an ExplodeTipPanel, which sums them by
 * item id and marks uncertain sums. The same slots also give the money, the warning about valuable
 * pieces and the text for the request. Equipment and materials share this code; materials differ
 * only in how they are taken in, with a question about the count and merging of equal stacks.
 */
#include "ui/BlacksmithShop/tabs/ExplodeFrames.h"

#include "common/Saturated.h"
#include "game/items/ExplodeInheriteHleper.h"
#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/items/MultiSelect.h"

namespace
{
constexpr int Columns = 4;

// Slots run from left to right, four to a row, with the second row below. Slot 5 is in column 1 of
// row 1, so its corner is at x = 1 + 96 = 97 and y = 195 - 96 = 99, and half the picture's size
// leads to the middle.
Point middleOf(int slot)
{
    const auto [width, height] = pictureSize(WorkSlot::Plain);
    return {1 + 96 * (slot % Columns) + width / 2, 195 - 96 * (slot / Columns) + height / 2};
}
}

ExplodeTipPanel* ExplodeTipPanel::create()
{
    return created(new ExplodeTipPanel);
}

bool ExplodeTipPanel::init()
{
    for (int i = 0; i < 2 * Columns; ++i)
    {
        ItemBox* slot = put(this, ItemBox::create()).at(middleOf(i));
        slot->setListener(this);
        slot->setEnableDrag(false);
        m_boxes.push_back({slot});
    }
    return true;
}

// The known flags must be set again here, because adding yields can only turn them off.
void ExplodeTipPanel::clearPanel()
{
    for (Box& box : m_boxes)
    {
        box.slot->removeItemFrame();
        box.known = true;
    }
}

// The first empty box ends the search. That finds an item's own box because boxes are filled from
// the front and are emptied all together, so no gap comes before a filled one.
ExplodeTipPanel::Box* ExplodeTipPanel::findBox(int itemId)
{
    for (Box& box : m_boxes)
        if (const ItemFrame* frame = box.slot->getItemFrame(); !frame || frame->getItemId() == itemId)
            return &box;
    return nullptr;
}

// Adds to what is already shown, so several slots can sum up in one panel. A yield for which no
// box is left isn't shown.
void ExplodeTipPanel::addPanelTipInfo(const std::vector<ConsumeItem>& yields, bool known, int factor)
{
    for (const auto& [itemId, count] : yields)
    {
        Box* box = findBox(itemId);
        if (box && !box->slot->getItemFrame()) box->slot->resetItemFrame(itemId, 0);
        ItemFrame* frame = box ? box->slot->getItemFrame() : nullptr;
        if (!frame) continue;

        // One uncertain yield makes the whole sum uncertain until the panel is cleared. A sure 3
        // and a possible 2 of one item show as unknown, not as 5.
        box->known &= known;
        frame->setDisplayItemCount(true);
        // The product and the sum are formed in 64 bits and then brought back into range, so big
        // stacks can't overflow the count.
        frame->setItemCount(saturated(frame->getItemCount() + int64_t(count) * factor));
        frame->setIsUnknownNumbers(!box->known);
    }
}

void ExplodeTipPanel::onClick(ItemFrame* frame)
{
    constexpr int Unknown = -1;
    // The result needs no null check, since a clicked frame lies in one of the boxes and its id is
    // found there.
    const int count = findBox(frame->getItemId())->known ? frame->getItemCount() : Unknown;
    ShowTooltipByItemId(frame->getTouchPoint(), frame->getItemId(), TOOLTIP_NOTIFY_NONE, {}, count);
}

// The slots

bool ExplodeFrame::init(WorkGrid* grid)
{
    if (!SlotGroup::init(grid)) return false;
    for (int i = 0; i < Columns; ++i) addSlot(middleOf(i));
    return true;
}

int64_t ExplodeFrame::getMoney() const
{
    int64_t money = 0;
    for (const WorkSlot* slot : getFilledSlots())
        money += ExplodeInheriteHleper::getInstance()->getExplodeMoney(
            slot->getStack().itemId, slot->getStack().count);
    return money;
}

// Materials don't count here, whatever their quality, as their slots hold no equipment.
bool ExplodeFrame::havePurpleEquipment() const
{
    return std::ranges::any_of(getSlots(), [](const WorkSlot* slot) {
        return slot->getEquipment() &&
               getItemQualityById(slot->getEquipment()->itemId) >= EItemQuality::Purple;
    });
}

// Entries are joined by "#": equipment by its player item id alone, materials by item id and
// count. Piece 815 and three of item 5001 give "815#5001,3", and empty slots give an empty text.
std::string ExplodeFrame::writeExplodeStr() const
{
    std::string list;
    for (const WorkSlot* slot : getFilledSlots())
    {
        const ITEM_ATTRIBUTE* piece = slot->getEquipment();
        const BlacksmithPropData stack = slot->getStack();
        if (!list.empty()) list += "#";
        list += piece ? std::to_string(piece->playerItemId) : formatText("%d,%d", stack.itemId, stack.count);
    }
    return list;
}

// Doesn't clear the preview, so the caller must do that before a new sum. Things without a row in
// either table add nothing.
void ExplodeFrame::refereshDecomposesItems(ExplodeTipPanel* preview) const
{
    const ExplodeInheriteHleper& rules = *ExplodeInheriteHleper::getInstance();
    for (const WorkSlot* slot : getFilledSlots())
    {
        const BlacksmithPropData stack = slot->getStack();
        if (const DecomposesEquip* row = rules.getDecomposesEquipDataByItemId(stack.itemId))
        {
            const EItemQuality quality = getItemQualityById(stack.itemId);
            // Above purple the numeric value of the quality multiplies the yields; up to purple
            // they count once.
            const int factor = quality > EItemQuality::Purple ? int(quality) : 1;
            preview->addPanelTipInfo(row->mustGoods, true, factor);
            preview->addPanelTipInfo(row->probabilityGoods, false, factor);
        }
        else if (const DecomposesProp* row = rules.getDecomposePropDataByItemId(stack.itemId))
        {
            // Sure yields grow with the stack: 2 for each of 5 make 10. The possible ones are
            // shown as unknown anyway, so their factor stays 1.
            preview->addPanelTipInfo(row->mustGoods, true, stack.count);
            preview->addPanelTipInfo(row->probabilityGoods, false, 1);
        }
    }
}

void ExplodeFrame::doExplodeEffect()
{
    for (WorkSlot* slot : getFilledSlots())
        putEffect(slot, SmithEffect::Decomposed, slot->getAnchorPointInPoints());
}

void ExplodePropFrame::take(ItemFrame* offered, WorkSlot* slot)
{
    const BlacksmithPropData stack = StackFrame::stackOf(offered);
    // A single item leaves nothing to choose, so the question is skipped.
    if (stack.count == 1) return add(stack, slot);
    auto addSome = [=, this](int count) { add({stack.itemId, count, stack.bind}, slot); };
    ShowMultiSelect(stack.itemId, stack.count, {this, addSome});
}

// More of a stack joins what is here of it, wherever it was dropped.
void ExplodePropFrame::add(BlacksmithPropData stack, WorkSlot* slot)
{
    // Bound and unbound items of one id stay in separate slots, as the binding has to match too.
    for (WorkSlot* filled : getFilledSlots())
        if (filled->getStack().holds(stack.itemId, stack.bind))
        {
            // The slot is refilled with the sum: 5 dropped on a stack of 20 put a new frame of 25
            // in its place.
            stack.count = saturated(int64_t(stack.count) + filled->getStack().count);
            slot = filled;
        }
    fill(slot, StackFrame::create(stack));
}

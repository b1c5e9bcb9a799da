/*
 * Runs the two slots of an inheritance, the giver on the left and the heir on the right. Whatever
 * would become the target, by being put in or by a swap, passes through confirmTarget first, and
 * the base class moves it only once the player agrees. A tap on the target previews the result for
 * the current source, and after a success both slots are emptied.
 */
#include "ui/BlacksmithShop/tabs/InheritFrame.h"

#include "common/nodes/NodeGeometry.h"
#include "game/Effect/Effect.h"
#include "game/items/ExplodeInheriteHleper.h"
#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "ui/BlacksmithShop/parts/SmithPieces.h"
#include "ui/Tooltip/ShowTooltip.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/notices/CheckChain.h"

InheritFrame* InheritFrame::create(WorkGrid* grid)
{
    return created(new InheritFrame, grid);
}

bool InheritFrame::init(WorkGrid* grid)
{
    constexpr Color3 Dune{219, 200, 143};
    if (!SlotGroup::init(grid)) return false;

    putPicture(this, "BlacksmithShop/InheritFrame.jpg");
    put(this, Sprite::create("BlacksmithShop/InheritArrow.png")).at(207, 64);
    put(this, label(text(SmithText::Giver), 20, Dune)).anchor(0, 0).at(26, 116);
    put(this, label(text(SmithText::Heir), 20, Dune)).anchor(0, 0).at(286, 117);
    m_source = addBase({29, 16});
    m_target = addBase({296, 14});
    m_target->setObjectClickSpecial({this, &InheritFrame::showPreview});
    return true;
}

// The picture is placed first, because the slot takes its position from the picture's middle.
WorkSlot* InheritFrame::addBase(Point corner)
{
    return addSlot(getNodeMidPoint(putPicture(this, "BlacksmithShop/InheritItem.jpg", {92, 92}).at(corner)));
}

// With null or a wearable item there is no question, and the chain goes straight on to the action.
void InheritFrame::confirmTarget(const ITEM_ATTRIBUTE* item, std::function<void()> then)
{
    const bool isUnwearable = item && !isEquipCanEquiped(item->itemId);
    CheckChain(this).confirmIf(isUnwearable, text(SmithText::HeirUnwearable)).then(std::move(then));
}

void InheritFrame::take(ItemFrame* offered, WorkSlot* slot)
{
    // Only the target slot needs the check, so for the source null is passed. The frame is held
    // weakly because it may be gone by the time the player answers; then nothing is taken.
    confirmTarget(
        slot == m_target ? offered->getItemAttribute() : nullptr, [this, slot, frame = WeakPtr(offered)] {
            if (frame) SlotGroup::take(frame.get(), slot);
        });
}

void InheritFrame::swap(WorkSlot* dragged, WorkSlot* other)
{
    // In a swap it is the present source that becomes the target.
    confirmTarget(getSource(), [=, this] { SlotGroup::swap(dragged, other); });
}

// Without a source the plain tooltip is shown, with an unfit pair the error, and otherwise the
// effect of the source's level.
void InheritFrame::showPreview(ItemFrame* frame)
{
    const Point touch = frame->getTouchPoint();
    ITEM_ATTRIBUTE *source = getSource(), *target = getTarget();
    const auto takeOut = m_target->getTakeOutButtons();
    if (!source)
        ShowTooltip(touch, target, TOOLTIP_NOTIFY_TAKE_OUT, takeOut);
    else if (ExplodeInheriteHleper::judgeInheritError(source, target) != InheritError::None)
        ShowInheritErrorTooltip(touch, target, TOOLTIP_NOTIFY_TAKE_OUT, takeOut);
    else
        ShowInheritEffectTooltip(
            touch, target, TOOLTIP_NOTIFY_TAKE_OUT, takeOut, source->playerEquipProp.strongLevel, source,
            m_withProperties);
}

void InheritFrame::onSuccessInherit()
{
    // The slots are emptied when the effect is removed, or at once when there is no effect to wait
    // for.
    if (Effect* effect = putEffect(this, SmithEffect::Inherited, {344, 66}))
        effect->SetRemoveCallBack({this, &InheritFrame::giveAllBack});
    else
        giveAllBack();
}

/*
 * Opens tooltips for items, kinds of items and previews of the blacksmith's work. The public
 * functions find the item or its record, have TooltipFactory make one or two columns, and pass
 * them to open(), which puts them into a single box on the window scene. The box is known only by
 * its tag there, and CloseToolTip() finds it by that. A null column means nothing to show and is
 * dropped on the way.
 */
#include "ui/Tooltip/ShowTooltip.h"

#include "game/items/ItemInfo.h"
#include "game/tables/ItemTables.h"
#include "game/world/World.h"
#include "ui/Tooltip/Tooltip.h"
#include "ui/Tooltip/TooltipFactory.h"
#include "ui/Tooltip/TooltipScrollBox.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/items/ItemFrame.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

namespace
{
constexpr int BoxTag = 136, BoxZ = 9999;

// The columns from the left; those that are null are left out.
TooltipScrollBox* open(Point touch, std::vector<Tooltip*> columns, const TipTargetHandles& buttons)
{
    std::erase(columns, nullptr);
    if (columns.empty()) return nullptr;
    // Comes after the check for empty columns, so a request with nothing to show leaves the open
    // tooltip alone. It comes before the new box is added, because both carry BoxTag and the
    // search by tag couldn't tell them apart.
    CloseToolTip();
    // Each column gets the same handlers, and so can answer its own buttons.
    for (Tooltip* column : columns) column->setTargetHandleList(buttons);
    TooltipScrollBox* box = put(windowScene(), TooltipScrollBox::create(touch, columns)).tag(BoxTag).z(BoxZ);
    put(box, DoubleTapGuard::createForOpening());
    return box;
}

// Lets null through, so that callers can wrap a factory call without checking it.
Tooltip* titled(Tooltip* tooltip, TOOLTIP_TITLE_TYPE title)
{
    if (tooltip) tooltip->showHeadTitle(title);
    return tooltip;
}

TooltipScrollBox*
openBesideWorn(Point touch, Tooltip* tooltip, ITEM_ATTRIBUTE* wornItem, const TipTargetHandles& buttons)
{
    // Worn equipment is never shown by itself: without the main tooltip nothing opens.
    if (!tooltip) return nullptr;
    Tooltip* worn =
        titled(TooltipFactory::createTooltip(wornItem, TOOLTIP_NOTIFY_NONE), TOOLTIP_TITLE_EQUIPPED);
    // The comparison is written into the new item's tooltip, not the worn one's, so a plus means
    // that the new item is stronger.
    if (worn) tooltip->compareToFightValue(worn->getFightValue());
    return open(touch, {worn, tooltip}, buttons);
}

TooltipScrollBox* openBesidePreview(
    Point touch, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type, Tooltip* preview,
    const TipTargetHandles& buttons)
{
    // The preview may be null, in which case open() shows the current state alone.
    Tooltip* current = titled(TooltipFactory::createStrongTooltip(item, type), TOOLTIP_TITLE_CURRENT);
    return open(touch, {current, titled(preview, TOOLTIP_TITLE_PREVIEW)}, buttons);
}
}

TooltipScrollBox* ShowTooltip(ItemFrame* frame, TOOLTIP_NOTIFY_TYPE type, const TipTargetHandles& buttons)
{
    const Point touch = frame->getTouchPoint();
    ITEM_ATTRIBUTE* item = frame->getItemAttribute();
    // An icon with an item of its own shows that item; otherwise its item id leads to the kind,
    // and only there does the count matter.
    TooltipScrollBox* box =
        item ? ShowTooltip(touch, item, type, buttons)
             : ShowTooltipByItemId(touch, frame->getItemId(), type, buttons, frame->getItemCount());
    if (box) box->associationFrame(frame);
    return box;
}

TooltipScrollBox*
ShowTooltip(Point touch, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type, const TipTargetHandles& buttons)
{
    return openBesideWorn(
        touch, TooltipFactory::createTooltip(item, type), TooltipFactory::findWornBeside(item), buttons);
}

TooltipScrollBox* ShowTooltip(
    Point touch, const BaseEquip_Data* record, TOOLTIP_NOTIFY_TYPE type, const TipTargetHandles& buttons)
{
    return openBesideWorn(
        touch, TooltipFactory::createTooltip(record, type), TooltipFactory::findWornBeside(record), buttons);
}

TooltipScrollBox* ShowTooltip(
    Point touch, const BaseProperty_Data* record, TOOLTIP_NOTIFY_TYPE type, const TipTargetHandles& buttons,
    int count)
{
    return open(touch, {TooltipFactory::createTooltip(record, type, count)}, buttons);
}

TooltipScrollBox* ShowTooltipByPlayerItemId(
    Point touch, int playerItemId, TOOLTIP_NOTIFY_TYPE type, const TipTargetHandles& buttons)
{
    // An id of 0 stands for no item, so the world isn't asked.
    if (playerItemId == 0) return nullptr;
    return ShowTooltip(touch, World::getInstance()->getItemById(playerItemId), type, buttons);
}

TooltipScrollBox* ShowTooltipByItemId(
    Point touch, int itemId, TOOLTIP_NOTIFY_TYPE type, const TipTargetHandles& buttons, int count)
{
    // The type decides which table holds the record. Equipment drops the count, and other types
    // have no tooltip here.
    switch (EItemType(getItemTypeById(itemId)))
    {
    case EItemType::Equipment:
        return ShowTooltip(touch, getBaseEquipData(itemId), type, buttons);
    case EItemType::Property:
        return ShowTooltip(touch, getBasePropData(itemId), type, buttons, count);
    default:
        return nullptr;
    }
}

TooltipScrollBox* ShowStrongEffectTooltip(
    Point touch, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type, const TipTargetHandles& buttons, int level)
{
    // Strengthening is shown as an inheritance without a source and without extras, so both
    // previews share one path.
    return ShowInheritEffectTooltip(touch, item, type, buttons, level, nullptr, false);
}

TooltipScrollBox* ShowInheritEffectTooltip(
    Point touch, ITEM_ATTRIBUTE* target, TOOLTIP_NOTIFY_TYPE type, const TipTargetHandles& buttons, int level,
    const ITEM_ATTRIBUTE* source, bool withExtras)
{
    Tooltip* preview = TooltipFactory::createInheritCompareTooltip(target, level, source, withExtras);
    return openBesidePreview(touch, target, type, preview, buttons);
}

TooltipScrollBox* ShowInheritErrorTooltip(
    Point touch, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type, const TipTargetHandles& buttons)
{
    Tooltip* tooltip = titled(TooltipFactory::createStrongTooltip(item, type), TOOLTIP_TITLE_INHERIT_ERROR);
    return open(touch, {tooltip}, buttons);
}

void CloseToolTip()
{
    Node* scene = windowScene();
    // The scene may be null, and the cast makes sure that another kind of node with the same tag
    // isn't closed.
    if (auto* box = dynamic_cast<TooltipScrollBox*>(scene ? scene->getChildByTag(BoxTag) : nullptr))
        box->closeScrollBox();
}

#pragma once

#include "engine/base/Geometry.h"
#include "ui/Tooltip/TooltipTypes.h"

class ItemFrame;
class TooltipScrollBox;
struct BaseEquip_Data;
struct BaseProperty_Data;
struct ITEM_ATTRIBUTE;

// Each of these opens the tooltip of an item beside the finger, in place of the one that is open. Equipment
// stands beside what the player wears in its place. Null when there is nothing to show.
//
//     ShowTooltip(frame, TOOLTIP_NOTIFY_MAIL, everyButton({this, &MailView::tipButton}));
//     void MailView::tipButton(Tooltip* tooltip)   // asks it for the item, and which button it was

// Of the item or the kind that an icon shows. The icon's selection mark goes with the tooltip.
TooltipScrollBox* ShowTooltip(
    ItemFrame* frame, TOOLTIP_NOTIFY_TYPE type = TOOLTIP_NOTIFY_NONE, const TipTargetHandles& buttons = {});

TooltipScrollBox* ShowTooltip(
    Point touch, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type = TOOLTIP_NOTIFY_NONE,
    const TipTargetHandles& buttons = {});
TooltipScrollBox* ShowTooltipByPlayerItemId(
    Point touch, int playerItemId, TOOLTIP_NOTIFY_TYPE type = TOOLTIP_NOTIFY_NONE,
    const TipTargetHandles& buttons = {});   // unused

// Of a kind of items. Only money and the like tell the count, in their description.
TooltipScrollBox* ShowTooltip(
    Point touch, const BaseEquip_Data* record, TOOLTIP_NOTIFY_TYPE type = TOOLTIP_NOTIFY_NONE,
    const TipTargetHandles& buttons = {});
TooltipScrollBox* ShowTooltip(
    Point touch, const BaseProperty_Data* record, TOOLTIP_NOTIFY_TYPE type = TOOLTIP_NOTIFY_NONE,
    const TipTargetHandles& buttons = {}, int count = 0);
TooltipScrollBox* ShowTooltipByItemId(
    Point touch, int itemId, TOOLTIP_NOTIFY_TYPE type = TOOLTIP_NOTIFY_NONE,
    const TipTargetHandles& buttons = {}, int count = 0);

// Equipment beside what the blacksmith would make of it, or alone when it can't reach that level.
TooltipScrollBox* ShowStrongEffectTooltip(
    Point touch, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type, const TipTargetHandles& buttons, int level);
TooltipScrollBox* ShowInheritEffectTooltip(
    Point touch, ITEM_ATTRIBUTE* target, TOOLTIP_NOTIFY_TYPE type, const TipTargetHandles& buttons, int level,
    const ITEM_ATTRIBUTE* source, bool withExtras);
TooltipScrollBox* ShowInheritErrorTooltip(
    Point touch, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type, const TipTargetHandles& buttons = {});

void CloseToolTip();   // if one is open

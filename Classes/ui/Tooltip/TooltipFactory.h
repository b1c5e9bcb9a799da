#pragma once

#include "ui/Tooltip/TooltipTypes.h"

struct BaseEquip_Data;
struct BaseProperty_Data;
struct ITEM_ATTRIBUTE;

// Which sections the tooltip of an item has. Each is null without its item or record.
namespace TooltipFactory
{
Tooltip* createTooltip(ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type);
Tooltip* createTooltip(const BaseEquip_Data* record, TOOLTIP_NOTIFY_TYPE type);
Tooltip* createTooltip(const BaseProperty_Data* record, TOOLTIP_NOTIFY_TYPE type, int count);
Tooltip* createStrongTooltip(ITEM_ATTRIBUTE* equipment, TOOLTIP_NOTIFY_TYPE type);

// The equipment as it would be at a level; null when it can't reach that.
Tooltip*
createInheritCompareTooltip(ITEM_ATTRIBUTE* target, int level, const ITEM_ATTRIBUTE* source, bool withExtras);

// What the player wears in the place of some other equipment; null when there is nothing to compare.
ITEM_ATTRIBUTE* findWornBeside(const ITEM_ATTRIBUTE* item);
ITEM_ATTRIBUTE* findWornBeside(const BaseEquip_Data* record);
}

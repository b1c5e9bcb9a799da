#pragma once

#include "engine/base/Color.h"
#include "game/records/Enumerations.h"
#include "ui/Tooltip/TooltipTypes.h"

class Node;
struct BaseEquip_Data;
struct BaseProperty_Data;
struct ITEM_ATTRIBUTE;

// What tooltips are stacked from. A section that has nothing to say is null.
namespace TooltipSection
{
Node* separator();
Node* description(const std::string& words);
Node* hint(int itemId, TOOLTIP_NOTIFY_TYPE type);

// Of equipment. The item is null for a mere kind. For a preview, `before` is the item as it really is.
Node* equipmentName(const BaseEquip_Data& record);
Node* equipmentValues(const BaseEquip_Data& record, ITEM_ATTRIBUTE* item, const ITEM_ATTRIBUTE* before);
Node* holes(const ITEM_ATTRIBUTE& item);
Node* extraProperties(const ITEM_ATTRIBUTE& item, const ITEM_ATTRIBUTE* before);
Node* unknownExtraProperties(const BaseEquip_Data& record);
Node* equipmentPrice(const BaseEquip_Data& record);

// Of other items
Node* propertyHead(const BaseProperty_Data& record, const ITEM_ATTRIBUTE* item);
Node* consumption(const BaseProperty_Data& record);
Node* propertyPrice(const BaseProperty_Data& record);
Node* specialProperty(const BaseProperty_Data& record, int count);
}

Color3 getEBindStatusColor(EBindStatus status);
bool isNewbieEquip(int itemId);
std::string getPlayerOccupationName(int occupation);   // empty for what is no EPlayerOccupation
void parseSpecialPropDescription(int value, std::string& description);   // fills in "{param}"; -1 is unknown

/*
 * Builds the tooltip for an owned item, for a mere kind of item given by its record, or for a
 * preview of inherited strengthening. Each creator first finds the record and gives null without
 * it, then creates the Tooltip and adds sections in the order in which they are listed. Equipment
 * and its preview share describeEquipment, while other items go through describeProperty.
 * findWornBeside finds the worn piece to compare with.
 */
#include "ui/Tooltip/TooltipFactory.h"

#include "game/items/ItemInfo.h"
#include "game/records/FightingCapacity.h"
#include "game/tables/ItemTables.h"
#include "game/world/World.h"
#include "ui/BlacksmithShop/StrongPreview.h"
#include "ui/Tooltip/Tooltip.h"
#include "ui/Tooltip/TooltipSections.h"

namespace
{
using namespace TooltipSection;

Tooltip* fill(Tooltip* tooltip, std::initializer_list<Node*> sections)
{
    // Sections may be null, as holes and hint are when they have nothing to say; they are passed
    // on unfiltered.
    for (Node* section : sections) tooltip->addSection(section);
    return tooltip;
}

// What a real piece of equipment and a preview of one have in common.
void describeEquipment(
    Tooltip* tooltip, const BaseEquip_Data& record, const ITEM_ATTRIBUTE& item, const ITEM_ATTRIBUTE* before)
{
    // The sections are built from what keep returns and not from the argument, which for a preview
    // belongs to a local variable of createInheritCompareTooltip.
    ITEM_ATTRIBUTE* shown = tooltip->keep(item);
    // Both the base values and the extra properties get the same earlier item, so a null one drops
    // the gains from both.
    fill(
        tooltip, {equipmentName(record), equipmentValues(record, shown, before), holes(*shown),
                  extraProperties(*shown, before)});
    tooltip->addFightValue(getEquipFightCapcity(shown));
    fill(tooltip, {description(record.description), equipmentPrice(record)});
}

Tooltip*
describeProperty(const BaseProperty_Data& record, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type, int count)
{
    Tooltip* tooltip = Tooltip::create(record.id, item, type);
    // Special properties show neither price nor consumption, and only they use the count.
    if (isSpecialProp(record.id))
        return fill(tooltip, {specialProperty(record, count), hint(record.id, type), separator()});
    return fill(
        tooltip, {propertyHead(record, item), description(record.description), consumption(record),
                  propertyPrice(record), hint(record.id, type)});
}

ITEM_ATTRIBUTE* findWorn(int subclass)
{
    World::Items worn;
    World::getInstance()->getItemsByPlaceAndType(EItemPlace::Worn, EItemType::Equipment, worn);
    // The first worn piece of the subclass is taken if there are several. The list holds pointers,
    // so the result doesn't depend on this local list.
    const auto found = std::ranges::find(worn, subclass, &ITEM_ATTRIBUTE::subclass);
    return found == worn.end() ? nullptr : *found;
}
}

Tooltip* TooltipFactory::createTooltip(ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type)
{
    if (item && item->itemType == EItemType::Equipment) return createStrongTooltip(item, type);
    // Whatever is neither equipment nor a property has no tooltip.
    if (!item || item->itemType != EItemType::Property) return nullptr;
    const BaseProperty_Data* record = getBasePropData(item->itemId);
    return record ? describeProperty(*record, item, type, item->itemNumber) : nullptr;
}

Tooltip* TooltipFactory::createTooltip(const BaseEquip_Data* record, TOOLTIP_NOTIFY_TYPE type)
{
    if (!record) return nullptr;
    // Without an actual item there are no holes or fight value to show, and placeholders stand in
    // for the extra properties.
    return fill(
        Tooltip::create(record->id, nullptr, type),
        {equipmentName(*record), equipmentValues(*record, nullptr, nullptr), unknownExtraProperties(*record),
         description(record->description), equipmentPrice(*record), hint(record->id, type)});
}

Tooltip* TooltipFactory::createTooltip(const BaseProperty_Data* record, TOOLTIP_NOTIFY_TYPE type, int count)
{
    return record ? describeProperty(*record, nullptr, type, count) : nullptr;
}

Tooltip* TooltipFactory::createStrongTooltip(ITEM_ATTRIBUTE* equipment, TOOLTIP_NOTIFY_TYPE type)
{
    const BaseEquip_Data* record = equipment ? getBaseEquipData(equipment->itemId) : nullptr;
    if (!record) return nullptr;
    Tooltip* tooltip = Tooltip::create(record->id, equipment, type);
    describeEquipment(tooltip, *record, *equipment, nullptr);
    return fill(tooltip, {hint(record->id, type)});
}

Tooltip* TooltipFactory::createInheritCompareTooltip(
    ITEM_ATTRIBUTE* target, int level, const ITEM_ATTRIBUTE* source, bool withExtras)
{
    const BaseEquip_Data* record = target ? getBaseEquipData(target->itemId) : nullptr;
    FakeStrongValue preview;
    // The record is tested first, so that nothing is calculated for a missing target. The preview
    // is used only if the calculation succeeds.
    if (!record || !calcualteInheritValue(target, level, preview, source, withExtras)) return nullptr;

    Tooltip* tooltip = Tooltip::create(record->id, target, TOOLTIP_NOTIFY_NONE);
    // Inherited extra properties are others than the target's own, so that no gain can be told.
    describeEquipment(tooltip, *record, preview.m_item, withExtras ? nullptr : target);
    // describeEquipment has added the preview's fight value; this one is the target's present
    // value.
    tooltip->compareToFightValue(getEquipFightCapcity(target));
    return tooltip;
}

ITEM_ATTRIBUTE* TooltipFactory::findWornBeside(const ITEM_ATTRIBUTE* item)
{
    // A worn piece gets null, or it could be compared with itself.
    if (!item || item->itemType != EItemType::Equipment || item->itemPlace == EItemPlace::Worn)
        return nullptr;
    return findWorn(item->subclass);
}

ITEM_ATTRIBUTE* TooltipFactory::findWornBeside(const BaseEquip_Data* record)
{
    // The record's type is matched against the subclass of worn items.
    return record ? findWorn(record->type) : nullptr;
}

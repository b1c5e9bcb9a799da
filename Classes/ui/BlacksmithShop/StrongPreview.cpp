/*
 * Works out a copy of an item as it would be at another level, and leaves the item itself alone.
 * Both calculations run through calcualteInheritValue(): beginPreview() checks the level and makes
 * the copy, the source's extra properties may be laid over it, and strengthen() then computes the
 * values. That order matters, because strengthen() hands the extra properties to the rules as they
 * stand at that moment.
 */
#include "ui/BlacksmithShop/StrongPreview.h"

#include "common/Saturated.h"
#include "game/items/BaseEquipsHelper.h"
#include "game/items/StrongRule.h"

namespace
{
// In the order of EBasePropertyType
constexpr int PlayerEquipProp::*BaseValues[] = {
    &PlayerEquipProp::strength,       &PlayerEquipProp::body,        &PlayerEquipProp::clever,
    &PlayerEquipProp::sharp,          &PlayerEquipProp::hp,          &PlayerEquipProp::mp,
    &PlayerEquipProp::physicalAttack, &PlayerEquipProp::magicAttack, &PlayerEquipProp::physicalDefend,
    &PlayerEquipProp::magicDefend};

bool beginPreview(const ITEM_ATTRIBUTE* item, int level, FakeStrongValue& preview)
{
    // The item's own level passes, with a difference of 0. On false the preview keeps what it held
    // before, so a caller must not read it then.
    if (!item || level < item->playerEquipProp.strongLevel) return false;
    if (level > StrongRule::getInstance()->getMaxStrongLevelByItemId(item->itemId)) return false;
    // From level 3 to 7 the difference is 4. The last part copies the item with its list of extra
    // properties, so later changes stay in the preview.
    preview = {item, saturated(int64_t(level) - item->playerEquipProp.strongLevel), *item};
    return true;
}

void strengthen(ITEM_ATTRIBUTE& item, int level)
{
    const BaseEquipsHelper& rules = *BaseEquipsHelper::getInstance();
    PlayerEquipProp& values = item.playerEquipProp;
    for (std::size_t i = 0; i < std::size(BaseValues); ++i)
    {
        // The enumeration counts from 1, the array from 0: strength is property 1 at place 0.
        const auto property = EBasePropertyType(i + 1);
        int& value = values.*BaseValues[i];
        value = rules.getAbsoluteEquipStrongBaseValue(&item, property, level);
        // The flat amount goes only to what this kind of item has by itself. Without the test, a
        // weapon with no magic attack could gain some from its level.
        if (rules.getEquipBaseValue(item.itemId, property) > 0)
            value = saturated(
                int64_t(value) + StrongRule::getInstance()->getStrongBaseAdditionValue(property, level));
    }
    for (PlayerEquipViceProp& extra : values.vicePropertyList)
        extra.propertyValue = rules.getAbsoluteStrongAdditionValue(&item, extra, level);
    // Set last, so the rules above get the item with its old level, and the new one as a separate
    // argument.
    values.strongLevel = level;
}
}

int baseValueOf(const PlayerEquipProp& values, EBasePropertyType property)
{
    // Property 0 wraps round to the largest size_t and fails the bound, as does a number above 10;
    // both give 0.
    const std::size_t place = std::size_t(property) - 1;
    return place < std::size(BaseValues) ? values.*BaseValues[place] : 0;
}

bool calcualteStrongValue(const ITEM_ATTRIBUTE* item, int level, FakeStrongValue& preview)
{
    // Without a source the item keeps its own extra properties, and none is marked as unknown.
    return calcualteInheritValue(item, level, preview, nullptr, false);
}

bool calcualteInheritValue(
    const ITEM_ATTRIBUTE* target, int level, FakeStrongValue& preview, const ITEM_ATTRIBUTE* source,
    bool withAdditional)
{
    if (!beginPreview(target, level, preview)) return false;
    std::vector<PlayerEquipViceProp>& extras = preview.m_item.playerEquipProp.vicePropertyList;
    // The shorter list decides, and the target keeps its number of rows: 5 on the target and 3 on
    // the source give 3 inherited rows, while 3 and 5 give 3 as well.
    const std::size_t inherited =
        withAdditional && source ? std::min(extras.size(), source->playerEquipProp.vicePropertyList.size())
                                 : 0;
    for (std::size_t i = 0; i < inherited; ++i)
    {
        // The value isn't taken over, since strengthen() computes it for the new level.
        const PlayerEquipViceProp& given = source->playerEquipProp.vicePropertyList[i];
        extras[i].propertyType = given.propertyType;
        extras[i].drillFactor = given.drillFactor;
        extras[i].drillLevel = given.drillLevel;
    }
    strengthen(preview.m_item, level);
    if (!withAdditional) return true;

    // Rows that the source couldn't fill become unknown unless their value is 0. With no source at
    // all, inherited is 0 and this goes for the whole list.
    for (std::size_t i = inherited; i < extras.size(); ++i)
        if (extras[i].propertyValue != 0) extras[i].propertyValue = FakeStrongValue::UnknownValue;
    return true;
}

#pragma once

#include "game/items/ItemAttribute.h"

// A piece of equipment as it would be at another level of strengthening.
struct FakeStrongValue
{
    static constexpr int UnknownValue = -1;   // of an extra property that only the server can tell

    const ITEM_ATTRIBUTE* m_pSrcItem = nullptr;   // as it is; unused
    int m_nAddLevel = 0;                          // unused
    ITEM_ATTRIBUTE m_item;
};

// False when the level is below the item's own or above its highest.
bool calcualteStrongValue(const ITEM_ATTRIBUTE* item, int level, FakeStrongValue& preview);
// The same for a level that is inherited, perhaps with the extra properties of the source.
bool calcualteInheritValue(
    const ITEM_ATTRIBUTE* target, int level, FakeStrongValue& preview, const ITEM_ATTRIBUTE* source,
    bool withAdditional);

int baseValueOf(const PlayerEquipProp& values, EBasePropertyType property);   // 0 for others than the ten

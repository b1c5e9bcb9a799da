#pragma once

#include "game/items/ItemAttribute.h"
#include "game/tables/Table.h"

struct _xmlNode;

// What the values of equipment are at its grade and strengthening. What is unknown has the value 0.
class BaseEquipsHelper
{
public:
    static const BaseEquipsHelper* getInstance();   // reads its table when it is first asked for

    // Of an item's kind: what its class has at its grade, and what the item itself begins with
    int getBaseValue(int itemId, EBasePropertyType property) const;   // unused
    int getAdditionValue(int itemId, EAdditionPropertyType property) const;
    int getEquipBaseValue(int itemId, EBasePropertyType property) const;
    int
    getAbsoluteEquipStrongBaseValue(const ITEM_ATTRIBUTE* item, EBasePropertyType property, int level) const;

    // Of an extra property
    float getAdditionValueFactor(const PlayerEquipViceProp& extra) const
    {
        return extra.drillFactor / 100.0f;
    }
    float getAdditionInitValue(const ITEM_ATTRIBUTE* item, const PlayerEquipViceProp& extra, int level) const;
    // At the property's own drillLevel; level is ignored.
    int getAbsoluteStrongAdditionValue(
        const ITEM_ATTRIBUTE* item, const PlayerEquipViceProp& extra, int level = 0) const;

    // Unused.
    bool isReachMaxAdditoinValue(const ITEM_ATTRIBUTE* item, const PlayerEquipViceProp& extra) const;

private:
    template <std::size_t Count>
    struct Values   // of the first properties, at one grade
    {
        std::array<int, Count> values{};

        void parse(const _xmlNode* row);
    };

    BaseEquipsHelper();

    // By EPlayerOccupation less 1, and grade
    std::array<Table<Values<10>>, 3> m_base;
    std::array<Table<Values<16>>, 3> m_addition;
};

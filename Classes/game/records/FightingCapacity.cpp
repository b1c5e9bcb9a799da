#include "game/records/FightingCapacity.h"

#include "game/items/ItemInfo.h"
#include "game/tables/ItemTables.h"
#include "game/tables/SwordData.h"
#include "game/world/World.h"

float getFightingCapacityByProperty(EAdditionPropertyType property, int value)
{
    return value < 1 ? 0 : float(value) * SwordData::getInstance()->getValue(property);
}

int getEquipFightByProp(const PlayerEquipProp& properties)
{
    using enum EAdditionPropertyType;
    float sum = 0;
    for (auto [property, value] : {
             std::pair{Strength, properties.strength},
             {Body, properties.body},
             {Clever, properties.clever},
             {Sharp, properties.sharp},
             {Hp, properties.hp},
             {Mp, properties.mp},
             {PhysicalAttack, properties.physicalAttack},
             {MagicAttack, properties.magicAttack},
             {PhysicalDefend, properties.physicalDefend},
             {MagicDefend, properties.magicDefend},
         })
        sum += getFightingCapacityByProperty(property, value);
    for (const PlayerEquipViceProp& extra : properties.vicePropertyList)
        sum += getFightingCapacityByProperty(extra.propertyType, extra.propertyValue);
    for (const PlayerEquipInlay& hole : properties.inlayPropertyList)
        sum += getFightingCapacityByProperty(hole.propertyType, hole.propertyValue);
    return int(std::min(sum, 2e9f));
}

int getEquipFightCapcity(const ITEM_ATTRIBUTE* item)
{
    return item ? getEquipFightByProp(item->playerEquipProp) : 0;
}

int getEquipBaseFightCapcity(const ITEM_ATTRIBUTE* item)
{
    const BaseEquip_Data* base = item ? getBaseEquipData(item->itemId) : nullptr;
    if (!base) return getEquipFightCapcity(item);
    PlayerEquipProp properties;
    properties.physicalAttack = base->physicalAttack;
    properties.magicAttack = base->magicAttack;
    properties.physicalDefend = base->physicalDefend;
    properties.magicDefend = base->magicDefend;
    properties.hp = base->hp;
    properties.mp = base->mp;
    properties.strength = base->strength;
    properties.body = base->body;
    properties.clever = base->clever;
    properties.sharp = base->sharp;
    properties.vicePropertyList = item->playerEquipProp.vicePropertyList;
    return getEquipFightByProp(properties);
}

int compareEquipFightCapcity(const ITEM_ATTRIBUTE* a, const ITEM_ATTRIBUTE* b)
{
    return getEquipFightCapcity(a) - getEquipFightCapcity(b);
}

int compareEquipFightCapcity(int playerItemId, int otherId)
{
    const World& world = *World::getInstance();
    return compareEquipFightCapcity(world.getItemById(playerItemId), world.getItemById(otherId));
}

int compareEquipCapcity(const ITEM_ATTRIBUTE* a, const ITEM_ATTRIBUTE* b)
{
    const int difference = std::abs(compareEquipFightCapcity(a, b));
    const BaseEquip_Data* first = a ? getBaseEquipData(a->itemId) : nullptr;
    const BaseEquip_Data* second = b ? getBaseEquipData(b->itemId) : nullptr;
    if (!first || !second) return difference;

    auto isTopGrade = [](const BaseEquip_Data& equip) { return equip.level == (equip.type == 1 ? 40 : 50); };
    const int64_t grades = int64_t(first->level) - second->level;
    const int64_t qualities = int64_t(first->quality) - second->quality;
    bool counts = qualities > 0;
    if (grades < 0) counts = counts && grades >= -19 && !isTopGrade(*second);
    if (grades > 0) counts = qualities >= -1 || isTopGrade(*first);
    return counts ? difference : 0;
}

int Compare(int playerItemId, int otherId)
{
    const World& world = *World::getInstance();
    const ITEM_ATTRIBUTE* other = world.getItemById(otherId);
    if (!other || !isEquipCanEquiped(other->itemId)) return 0;
    return getEquipBaseFightCapcity(other) - getEquipBaseFightCapcity(world.getItemById(playerItemId));
}

int isNeedEquipeItem(int playerItemId, int otherId)
{
    return Compare(playerItemId, otherId);
}

/*
 * Works out equipment values from config/equips.xml and the item tables. The constructor fills one
 * table per class and kind of value, and valueOf then goes by the item's occupation, its level and
 * the property number. For an extra property, getAdditionInitValue combines that number with
 * quality, subclass and level, and getAbsoluteStrongAdditionValue scales the result by the
 * property's own factor. Numbers outside a table give 0 on the way, which makes the whole product
 * 0.
 */
#include "game/items/BaseEquipsHelper.h"

#include "game/items/StrongRule.h"
#include "game/tables/CParseData.h"
#include "game/tables/ItemTables.h"
#include "game/tables/PropertyNames.h"

namespace
{
// By quality, from 1 on
constexpr float QualityBase[] = {0.8f, 1.0f, 1.2f, 1.5f, 2.0f, 2.0f};

using Rates = std::array<float, 16>;
// The subclasses that use this differ only in the sixteenth rate: 0 for subclass 1, 0.125 for 8
// and 9, and 0.15 for 10. Subclasses 2 to 7 use Defending.
constexpr Rates attacking(float avoid)
{
    return {0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.25f, 0.25f, 0, 0, 0.25f, 0, 0.25f, 0, 0.25f, avoid};
}
constexpr Rates Defending{0.1f,    0.1f,    0.1f, 0.1f,    0.1f, 0.1f,    0, 0,
                          0.1667f, 0.1667f, 0,    0.1667f, 0,    0.1667f, 0, 0.1f};
// By EItemEquipSubclassType, then by EAdditionPropertyType, both from 1 on
constexpr Rates PropAdditionProbability[] = {attacking(0),      Defending,       Defending, Defending,
                                             Defending,         Defending,       Defending, attacking(0.125f),
                                             attacking(0.125f), attacking(0.15f)};

// An entry by its number from 1 on, or nothing.
template <class List>
auto entry(const List& list, int number)
{
    // Number 0 wraps to the largest size_t, so the one comparison below rejects it along with
    // numbers that are too high. In QualityBase, 6 gives 2.0, while 0 and 7 give 0.
    const std::size_t place = std::size_t(number) - 1;
    return place < std::size(list) ? list[place] : std::decay_t<decltype(list[0])>{};
}

template <class Tables>
int valueOf(const Tables& tables, int itemId, EAdditionPropertyType property)
{
    const BaseEquip_Data* equip = getBaseEquipData(itemId);
    // An unknown item gets the first place past the tables, so it fails the same check as a bad
    // occupation.
    const std::size_t occupation = equip ? std::size_t(equip->occupation) - 1 : tables.size();
    const auto* row = occupation < tables.size() ? tables[occupation].find(equip->level) : nullptr;
    return row ? entry(row->values, int(property)) : 0;
}
}

const BaseEquipsHelper* BaseEquipsHelper::getInstance()
{
    static const BaseEquipsHelper instance;
    return &instance;
}

BaseEquipsHelper::BaseEquipsHelper()
{
    const CParseData file("config/equips.xml", "equips", "equips xml file is empty");
    // Row groups carry the class before the section's name, as in "zsjichu" within "jichu". The
    // order of Classes must stay that of the occupations, since valueOf finds a table by
    // occupation less 1.
    auto parseClasses = [&](const std::string& name, auto& tables) {
        const TableRules rules{"equip level must first parse", "level"};
        constexpr const char* Classes[] = {"zs", "fs", "ss"};
        for (const xmlNode* section : childrenOf(file.root, name.c_str()))
            for (std::size_t i = 0; i < tables.size(); ++i)
                for (const xmlNode* rows : childrenOf(section, (Classes[i] + name).c_str()))
                    parseRows(rows, "equip", tables[i], rules);
    };
    parseClasses("jichu", m_base);
    parseClasses("fujia", m_addition);
}

template <std::size_t Count>
void BaseEquipsHelper::Values<Count>::parse(const xmlNode* row)
{
    XmlField fields[Count];
    for (std::size_t i = 0; i < Count; ++i)
        fields[i] = {PropertyNames[i], &values[i], [](std::string text, void* value) {
                         readField(text, *static_cast<int*>(value));
                     }};
    // libxml2 gives xmlAttr and xmlNode the same leading members, so the attributes can be walked
    // as if they were nodes.
    const int others = readFields(reinterpret_cast<const xmlNode*>(row->properties), fields);
    logOthers(others - 1, "Not such item prop");   // one is the level
}

int BaseEquipsHelper::getBaseValue(int itemId, EBasePropertyType property) const
{
    return valueOf(m_base, itemId, property);
}

int BaseEquipsHelper::getAdditionValue(int itemId, EAdditionPropertyType property) const
{
    return valueOf(m_addition, itemId, property);
}

int BaseEquipsHelper::getEquipBaseValue(int itemId, EBasePropertyType property) const
{
    const BaseEquip_Data* equip = getBaseEquipData(itemId);
    if (!equip) return 0;
    return entry(
        std::array{
            equip->strength, equip->body, equip->clever, equip->sharp, equip->hp, equip->mp,
            equip->physicalAttack, equip->magicAttack, equip->physicalDefend, equip->magicDefend},
        int(property));
}

int BaseEquipsHelper::getAbsoluteEquipStrongBaseValue(
    const ITEM_ATTRIBUTE* item, EBasePropertyType property, int level) const
{
    const float value = getEquipBaseValue(item->itemId, property);
    // Rounded up: a value of 101 at a ratio of 1.1 gives 112. The item is read unchecked, so it
    // must not be null.
    return std::ceil(value * StrongRule::getInstance()->getStrongIncreaseRatio(level));
}

float BaseEquipsHelper::getAdditionInitValue(
    const ITEM_ATTRIBUTE* item, const PlayerEquipViceProp& extra, int level) const
{
    const BaseEquip_Data* equip = getBaseEquipData(item->itemId);
    if (!equip) return 0;
    const float quality = entry(QualityBase, equip->quality);
    const float rate = entry(entry(PropAdditionProbability, item->subclass), int(extra.propertyType));
    const float value = getAdditionValue(item->itemId, extra.propertyType);
    // With quality 2, subclass 1, property 7, a table value of 90 and a ratio of 1, this is 1.0 *
    // 0.25 * 90 = 22.5, rounded up to 23.
    return std::ceil(quality * rate * value * StrongRule::getInstance()->getAdditionIncreaseRatio(level));
}

int BaseEquipsHelper::getAbsoluteStrongAdditionValue(
    const ITEM_ATTRIBUTE* item, const PlayerEquipViceProp& extra, int) const
{
    // This rounds up a second time: a start of 22.5 is already 23 here, and a drillFactor of 80
    // makes it 18.4, so 19. Rounding only once would give 18.
    return std::ceil(getAdditionInitValue(item, extra, extra.drillLevel) * getAdditionValueFactor(extra));
}

bool BaseEquipsHelper::isReachMaxAdditoinValue(
    const ITEM_ATTRIBUTE* item, const PlayerEquipViceProp& extra) const
{
    // The limit is five times the rounded start, so 115 for a start of 23. Where the start is 0, a
    // propertyValue of 0 already counts as reaching it.
    return extra.propertyValue >= getAdditionInitValue(item, extra, extra.drillLevel) * 5;
}

/*
 * Reads the strengthening table once and then answers from memory by which factor, and by which
 * flat amount, a level raises a value. Base values look their row up by level and extra properties
 * by position, so the two treat an absent row differently: the first factor becomes 0, the second
 * stays 1.
 */
#include "ui/Blacksmith/StrongRule.h"

#include "game/records/Enumerations.h"
#include "game/tables/CParseData.h"
#include "game/tables/ItemTables.h"

const StrongRule* StrongRule::getInstance()
{
    static const StrongRule instance;
    return &instance;
}

StrongRule::StrongRule()
{
    const CParseData file("config/strengthen.xml", "qianghua", "strengthen xml file is empty");
    for (const xmlNode* section : childrenOf(file.root, "coefficient"))
        parseRows(section, "equip", m_coefficients, {.key = "lv"});
    // No key is given here, so the order of the rows is their level: one moved or left out shifts
    // all that follow.
    for (const xmlNode* section : childrenOf(file.root, "coefficientWashs"))
        parseRows(section, "equip", m_coefficientWashs);
}

void StrongRule::CoefficientData::parse(const xmlNode* row)
{
    readAttributes(row, FIELDS(promote, physicalAttack, magicAttack, physicalDefend, magicDefend));
}

float StrongRule::getStrongIncreaseRatio(int level) const
{
    // Level 0 needs no row and leaves a value as it is. A promote of 0.25 becomes the factor 1.25,
    // but a level without a row gives 0, which wipes out whatever is multiplied by it.
    if (level == 0) return 1;
    const CoefficientData* data = m_coefficients.find(level);
    return data ? data->promote + 1 : 0;
}

float StrongRule::getAdditionIncreaseRatio(int level) const
{
    if (level < 0) return 0;
    // Level 1 is at place 0. Level 0 wraps round to the largest size_t, fails the bound below and
    // gives 1, as does a level past the last row.
    const std::size_t place = std::size_t(level) - 1;
    return place < m_coefficientWashs.size() ? m_coefficientWashs[place].promote + 1 : 1;
}

int StrongRule::getStrongBaseAdditionValue(EBasePropertyType property, int level) const
{
    const CoefficientData* data = m_coefficients.find(level);
    if (!data) return 0;
    switch (property)
    {
    case EBasePropertyType::PhysicalAttack:
        return data->physicalAttack;
    case EBasePropertyType::MagicAttack:
        return data->magicAttack;
    case EBasePropertyType::PhysicalDefend:
        return data->physicalDefend;
    case EBasePropertyType::MagicDefend:
        return data->magicDefend;
    default:
        return 0;
    }
}

int StrongRule::getMaxStrongLevelByItemId(int itemId) const
{
    const BaseEquip_Data* equip = getBaseEquipData(itemId);
    return equip ? equip->strengthenLv : -1;
}

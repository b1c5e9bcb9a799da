/*
 * Computes the multipliers, chances and prices of strengthening, and which jewels equipment takes.
 * The constructor reads all tables once, and the other methods only look things up in them. The
 * main coefficients are found by level, but stone worths, base prices and the coefficients of
 * extra properties are found by place, so the order of their rows in the file matters.
 * getEquipFactor and getStrongSuccessRate look one level ahead of the item, while getStrongConsume
 * takes the very level that is to be reached.
 */
#include "game/items/StrongRule.h"

#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/tables/CParseData.h"
#include "game/tables/ItemTables.h"
#include "game/vip/VipHelper.h"
#include "game/world/OwnPlayer.h"

#include <cmath>

namespace
{
void readValues(const xmlNode* root, const char* section, const char* rowName, std::vector<int>& values)
{
    // Values are later found by place. A row without the attribute takes up none, and those after
    // it move up.
    for (const xmlNode* rows : childrenOf(root, section))
        for (const xmlNode* row : childrenOf(rows, rowName))
            if (const auto value = attributeOf(row, "value")) readField(*value, values.emplace_back());
}

int valueAt(const std::vector<int>& values, int place)
{
    // A negative place becomes a huge size_t and fails the same test as one past the end.
    return std::size_t(place) < values.size() ? values[place] : 0;
}
}

const StrongRule* StrongRule::getInstance()
{
    static const StrongRule instance;
    return &instance;
}

StrongRule::StrongRule()
{
    const CParseData file("config/strengthen.xml", "qianghua", "strengthen xml file is empty");
    for (const xmlNode* section : childrenOf(file.root, "coefficient"))
        for (const xmlNode* row : childrenOf(section, "equip"))
            if (const std::optional<int> level = keyOf(row, {.key = "lv"}))
            {
                m_coefficients.add(*level);
                m_coefficients.find(*level)->parse(row);   // a later row updates an earlier one
            }
    for (const xmlNode* section : childrenOf(file.root, "coefficientWashs"))
        parseRows(section, "equip", m_coefficientWashs);
    // The lookups for jewels walk these rows in file order and need them to rise in level.
    for (const xmlNode* section : childrenOf(file.root, "stoneData"))
        parseRows(section, "stone", m_stoneLevels);
    readValues(file.root, "stoneWorth", "qianghuashi", m_stoneWorth);
    readValues(file.root, "baseMoney", "equip", m_baseMoney);
}

void StrongRule::InlayStoneLevel::parse(const xmlNode* row)
{
    readAttributes(row, FIELDS(equipLevMax, stoneLev));
}

void StrongRule::CoefficientData::parse(const xmlNode* row)
{
    // NAN marks a missing promote. Without it, a later row that leaves promote out would overwrite
    // the ratio of the earlier one. A promote of 0.2 gives the ratio 1.2.
    float promote = NAN;
    readAttributes(
        row, FIELDS(value, Worth, promote, physicalAttack, magicAttack, physicalDefend, magicDefend));
    if (!std::isnan(promote)) ratio = promote + 1;
}

float StrongRule::getStrongIncreaseRatio(int level) const
{
    // Level 0 means not strengthened, so the base value stays as it is without any row.
    if (level == 0) return 1;
    const CoefficientData* data = m_coefficients.find(level);
    return data ? data->ratio : 0;
}

float StrongRule::getAdditionIncreaseRatio(int level) const
{
    if (level < 0) return 0;
    // Level 1 is at place 0. Level 0 wraps round to a huge place and so gets 1, like a level
    // beyond the table.
    const std::size_t place = std::size_t(level) - 1;
    return place < m_coefficientWashs.size() ? m_coefficientWashs[place].ratio : 1;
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

bool isReachMaxStrongLevel(const ITEM_ATTRIBUTE* item)
{
    // The item must not be null. What is no equipment has the maximum -1, so it counts as finished
    // even at level 0.
    return item->playerEquipProp.strongLevel >=
           StrongRule::getInstance()->getMaxStrongLevelByItemId(item->itemId);
}

// The next level

int StrongRule::getStrongStoneFactor(int stoneItemId) const
{
    // A stone whose id ends in 03 reads place 2. Order 0 becomes place -1, for which valueAt gives
    // 0.
    return valueAt(m_stoneWorth, std::max(getPropOrderById(stoneItemId), 0) - 1);
}

int StrongRule::getEquipFactor(const ITEM_ATTRIBUTE* item) const
{
    // At INT_MAX the next level would overflow.
    if (!item || item->playerEquipProp.strongLevel == INT_MAX) return 0;
    const CoefficientData* data = m_coefficients.find(item->playerEquipProp.strongLevel + 1);
    return data ? data->Worth : 0;
}

float StrongRule::getStrongSuccessRate(const ITEM_ATTRIBUTE* item, const std::vector<int>& stoneItemIds) const
{
    const int worth = getEquipFactor(item);
    // A worth of 0 means no item or no next level. Leaving here also keeps the division below from
    // dividing by 0.
    if (worth == 0) return 0;
    int64_t sum = 0;
    for (int stone : stoneItemIds) sum += getStrongStoneFactor(stone);
    // Stones worth 50 and 100 against a worth of 200 give 75 per cent. Any surplus is cut to 100.
    const float rate = sum > worth ? 100 : float(float(sum) / float(worth) * 100.0);

    const PlayerVip& vip = player().playerVip;
    // The VIP rule gets the rate after the cut to 100, and its result is returned as it comes.
    return vip.isVip == 1 ? VipHelper::getInstance()->getStrongSuccseRateByVipLevel(vip.level, rate) : rate;
}

int StrongRule::getStrongConsume(int equipLevel, int level) const
{
    const CoefficientData* data = m_coefficients.find(level);
    // Equipment below level 1 has to be refused here: (0 - 1) / 10 is cut to 0 and would find the
    // first price.
    if (!data || equipLevel < 1) return 0;
    // Levels 1 to 10 use place 0, 11 to 20 place 1. The price is rounded up: a base of 30 times
    // 1.25 is 37.5 and costs 38.
    return int(std::ceil(float(valueAt(m_baseMoney, (equipLevel - 1) / 10)) * data->value));
}

// Jewels

int StrongRule::getMaxInlayStoneLevel(int equipItemId) const
{
    const BaseEquip_Data* equip = getBaseEquipData(equipItemId);
    if (!equip || m_stoneLevels.empty()) return 0;

    // Where a row's bound isn't below that of the last row, the last row counts.
    const InlayStoneLevel& last = m_stoneLevels.back();
    // The bound itself is excluded. With rows of 30 for jewels of level 3 and 50 for level 5,
    // equipment of level 29 takes level 3 and equipment of level 30 takes level 5.
    for (const InlayStoneLevel& row : m_stoneLevels)
        if (row.equipLevMax > equip->levelFlag)
            return row.equipLevMax < last.equipLevMax ? row.stoneLev : last.stoneLev;
    return last.stoneLev;
}

int StrongRule::getMinLevelStoneCanInlay(int stoneLevel) const
{
    // This turns the search above round: the bound of the last row that is too weak is the first
    // level at which the next row holds. With the same two rows, a jewel of level 4 needs
    // equipment of level 30, and one of level 3 needs only level 1.
    int lowest = m_stoneLevels.empty() ? -1 : 1;
    for (const InlayStoneLevel& row : m_stoneLevels)
    {
        if (row.stoneLev >= stoneLevel) break;
        lowest = row.equipLevMax;
    }
    return lowest;
}

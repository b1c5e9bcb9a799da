/*
 * Prices a new roll of extra properties and grades the result. The constructor fills one price
 * list for each of the four roll types, and the three public price getters share getValue, telling
 * it by a member pointer which price to read. The grading needs no table: percentage, colour and
 * isTopProperty all derive from the property's drillFactor.
 */
#include "game/items/xilianHelper.h"

#include "game/items/ItemAttribute.h"
#include "game/tables/CParseData.h"
#include "game/tables/ItemTables.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
constexpr int TopPercent = 100;
}

xilianHelper* xilianHelper::getInstance()
{
    static auto& instance = *new xilianHelper;
    return &instance;
}

xilianHelper::xilianHelper()
{
    const CParseData file("config/recasting.xml", "recasting", "recasting xml file is empty");
    // The order of the names fixes the roll type: "putong" is type 1, at place 0. The count starts
    // again for each proportion section, so several sections add to the same lists.
    for (const xmlNode* proportion : childrenOf(file.root, "proportion"))
        for (int type = 0; const char* name : {"putong", "gaoji", "chaoji", "tianshen"})
        {
            for (const xmlNode* section : childrenOf(proportion, name))
                parseRows(section, "pro", m_types[type]);
            ++type;
        }
}

void xilianHelper::XilianConsume::parse(const xmlNode* row)
{
    logOthers(readAttributes(row, FIELDS(level, stone, gold, silver)), "Not such consume prop");
}

int xilianHelper::getValue(Prices prices, const ITEM_ATTRIBUTE* item, int lockCount, int type) const
{
    const BaseEquip_Data* equip = item ? getBaseEquipData(item->itemId) : nullptr;
    // Type 0 wraps round to a huge place, so it is refused together with types above 4.
    if (!equip || std::size_t(type) - 1 >= m_types.size()) return Unpayable;
    // The first row that reaches the equipment's level counts, so the rows have to rise: with rows
    // for 40 and 60, level 50 pays by the row for 60. A lock count outside that row's list is
    // unpayable, as is equipment above the last row.
    for (const XilianConsume& row : m_types[type - 1])
        if (row.level >= equip->levelFlag)
            return std::size_t(lockCount) < (row.*prices).size() ? (row.*prices)[lockCount] : Unpayable;
    return Unpayable;
}

int xilianHelper::getXilianStoneValue(const ITEM_ATTRIBUTE* item, int lockCount, int type) const
{
    return getValue(&XilianConsume::stone, item, lockCount, type);
}

int xilianHelper::getXilianGoldValue(const ITEM_ATTRIBUTE* item, int lockCount, int type) const
{
    return getValue(&XilianConsume::gold, item, lockCount, type);
}

int xilianHelper::getXilianSilverValue(const ITEM_ATTRIBUTE* item, int lockCount, int type) const
{
    return getValue(&XilianConsume::silver, item, lockCount, type);
}

int xilianHelper::getXilianDisplayPercent(const PlayerEquipViceProp& extra)
{
    // A factor of 100 gives 0, 300 gives 50 and 500 gives 100. The fraction is cut off, so 499
    // shows 99 and is not yet a top roll.
    return int((extra.drillFactor - 100.0) / 4);
}

Color3 xilianHelper::getXilianDisplayColor(const PlayerEquipViceProp& extra)
{
    // The bands must fall, since the first one reached wins: 72 is purple, 34 green, and 19 falls
    // through to white.
    constexpr std::pair<int, Color3> Bands[] = {{TopPercent, Gold}, {70, Purple}, {35, Blue}, {20, Green}};
    for (auto [lowest, color] : Bands)
        if (getXilianDisplayPercent(extra) >= lowest) return color;
    return White;
}

bool isTopProperty(const PlayerEquipViceProp& extra)
{
    // Shares its limit with the gold band, so exactly the properties shown in gold are top ones.
    return xilianHelper::getXilianDisplayPercent(extra) >= TopPercent;
}

int getEquipLevelById(int itemId)
{
    const BaseEquip_Data* equip = getBaseEquipData(itemId);
    return equip ? equip->levelFlag : 0;
}

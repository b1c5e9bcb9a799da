/*
 * Loads config/stithy.xml into four lists and answers from them what taking equipment or materials
 * apart yields and what it and inheriting cost. Proportions and consumes are found by their place,
 * the other two lists by searching. A silver price joins a consume row, chosen by level, with a
 * proportion, chosen by quality; if either is missing the answer is NoRule, which callers must
 * tell from a real price. judgeInheritError uses none of these lists, only the two items and
 * StrongRule.
 */
#include "game/items/ExplodeInheriteHleper.h"

#include "game/items/ItemAttribute.h"
#include "game/items/ItemInfo.h"
#include "game/items/StrongRule.h"
#include "game/tables/CParseData.h"

namespace
{
constexpr const char* UnknownAttribute = "Not such ExplodeInherite prop";
constexpr int HighestLevel = 100;

template <class Row>
void parseSections(const xmlNode* root, const char* name, const char* rowName, std::vector<Row>& rows)
{
    for (const xmlNode* section : childrenOf(root, name)) parseRows(section, rowName, rows);
}

// Places count from 1, and 0 or less gives null. Rows past lastPlace are ignored even if the file
// has them: of 120 rows with a lastPlace of 100, place 101 gives null.
template <class Row>
const Row* rowAt(const std::vector<Row>& rows, int place, int lastPlace)
{
    return place >= 1 && place <= std::min(lastPlace, int(rows.size())) ? &rows[place - 1] : nullptr;
}
}

void DecomposesEquip::parse(const xmlNode* row)
{
    logOthers(readAttributes(row, FIELDS(minlv, maxlv, mustGoods, probabilityGoods)), UnknownAttribute);
}

void DecomposesProp::parse(const xmlNode* row)
{
    logOthers(readAttributes(row, FIELDS(ID, mustGoods, probabilityGoods, decomposePrice)), UnknownAttribute);
}

void ExplodeInheriteHleper::Proportion::parse(const xmlNode* row)
{
    logOthers(readAttributes(row, FIELDS(id, num)), UnknownAttribute);
}

void ExplodeInheriteHleper::ExplodeInheriteComsume::parse(const xmlNode* row)
{
    logOthers(readAttributes(row, FIELDS(lv, decompose, descent, price)), UnknownAttribute);
}

ExplodeInheriteHleper* ExplodeInheriteHleper::getInstance()
{
    // Never deleted, so pointers to it and its rows stay valid even while other statics are
    // destroyed at exit.
    static auto& instance = *new ExplodeInheriteHleper;
    return &instance;
}

ExplodeInheriteHleper::ExplodeInheriteHleper()
{
    const CParseData file("config/stithy.xml", "stithy", "stithy xml file is empty");
    parseSections(file.root, "proportion", "pro", m_proportions);
    parseSections(file.root, "consumes", "consume", m_consumes);
    parseSections(file.root, "decomposesEquip", "data", m_decomposesEquips);
    parseSections(file.root, "decomposesitem", "item", m_decomposesProps);
}

int ExplodeInheriteHleper::getEquipMinLv() const
{
    // Relies on the file listing the lowest range first, as nothing here sorts the rows.
    return m_decomposesEquips.empty() ? 0 : m_decomposesEquips.front().minlv;
}

const DecomposesEquip* ExplodeInheriteHleper::getDecomposesEquipDataByItemId(int itemId) const
{
    const BaseEquip_Data* equip = getBaseEquipData(itemId);
    // Both ends of a range belong to it, and where ranges overlap the earlier row wins.
    for (const DecomposesEquip& row : m_decomposesEquips)
        if (equip && row.minlv <= equip->levelFlag && equip->levelFlag <= row.maxlv) return &row;
    return nullptr;
}

const DecomposesProp* ExplodeInheriteHleper::getDecomposePropDataByItemId(int itemId) const
{
    const auto found = std::ranges::find(m_decomposesProps, itemId, &DecomposesProp::ID);
    return found == m_decomposesProps.end() ? nullptr : &*found;
}

// Prices

auto ExplodeInheriteHleper::findConsume(int itemId) const -> const ExplodeInheriteComsume*
{
    const BaseEquip_Data* equip = getBaseEquipData(itemId);
    // The row's own lv isn't compared: levelFlag 30 takes the thirtieth row, so leaving a row out
    // of the file would shift the prices of all later levels.
    return equip ? rowAt(m_consumes, equip->levelFlag, HighestLevel) : nullptr;
}

int64_t ExplodeInheriteHleper::getSilver(int itemId, int ExplodeInheriteComsume::*base) const
{
    const ExplodeInheriteComsume* consume = findConsume(itemId);
    const Proportion* proportion =
        rowAt(m_proportions, int(getItemQualityById(itemId)), int(EItemQuality::Orange));
    return consume && proportion ? int64_t(proportion->num * float(consume->*base)) : NoRule;
}

int64_t ExplodeInheriteHleper::getExplodeMoney(int itemId, int count) const
{
    // For equipment the count is ignored and the price is that of one piece.
    if (getItemTypeById(itemId) == int(EItemType::Equipment))
        return getSilver(itemId, &ExplodeInheriteComsume::decompose);
    const DecomposesProp* material = getDecomposePropDataByItemId(itemId);
    // Widened before multiplying, since 1000 pieces at 3000000 would overflow an int.
    return material ? int64_t(count) * material->decomposePrice : NoRule;
}

int64_t ExplodeInheriteHleper::getInheritMoney(const ITEM_ATTRIBUTE* target) const
{
    return target ? getSilver(target->itemId, &ExplodeInheriteComsume::descent) : NoRule;
}

int ExplodeInheriteHleper::getInheritGold(const ITEM_ATTRIBUTE* target) const
{
    const ExplodeInheriteComsume* consume = target ? findConsume(target->itemId) : nullptr;
    return consume ? consume->price : NoRule;
}

InheritError
ExplodeInheriteHleper::judgeInheritError(const ITEM_ATTRIBUTE* source, const ITEM_ATTRIBUTE* target)
{
    // The null check must come first, as the later ones read both items. Equal levels are refused
    // too: 5 onto 5 is SourceNotHigher, while 12 onto 8 is BeyondTarget if the target can reach
    // only 10.
    if (!source || !target) return InheritError::NoItem;
    if (source->subclass != target->subclass) return InheritError::OtherKind;
    const int level = source->playerEquipProp.strongLevel;
    if (level <= target->playerEquipProp.strongLevel) return InheritError::SourceNotHigher;
    if (level > StrongRule::getInstance()->getMaxStrongLevelByItemId(target->itemId))
        return InheritError::BeyondTarget;
    return InheritError::None;
}

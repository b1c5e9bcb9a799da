/*
 * Turns server messages into the player's talisman records and answers questions about them. A
 * message passes from the model to the record with its id, and from there to the base info, the
 * buffs and the growth cost. Lists are emptied before they are refilled, so the same talisman can
 * be parsed again without doubling its entries. Which talisman is worn is kept as a flag in the
 * records, not in the model.
 */
#include "game/talismans/TalismanModel.h"

#include "common/text/Split.h"
#include "common/text/ToInt.h"
#include "proto/GetPlayerMagicWeapon.pb.h"

namespace
{
// Serves the talisman and its base info alike, as both messages name these six fields the same.
// The lines are rebuilt from the fields just set, so the two agree after a parse.
void parseAttributes(TalismanAttributes& to, const auto& message)
{
    to.physicalAttack = message.physicalattack();
    to.magicAttack = message.magicattack();
    to.physicalDefend = message.physicaldefend();
    to.magicDefend = message.magicdefend();
    to.fatal = message.fatal();
    to.tenacity = message.tenacity();

    using enum EAdditionPropertyType;
    to.attrs = {{PhysicalAttack, to.physicalAttack},
                {MagicAttack, to.magicAttack},
                {PhysicalDefend, to.physicalDefend},
                {MagicDefend, to.magicDefend},
                {Critical, to.fatal},
                {Tenacity, to.tenacity}};
}
}

void TalismanBuffAttr::parse(const proto::magicWeapon::Buff& message)
{
    quality = message.quality();
    buffId = message.buffid();
}

void TalismanGrowUpCost::parse(const proto::magicWeapon::CostItem& message)
{
    silver = message.silver();
    star = message.star();
    parse(message.costitem());
}

void TalismanGrowUpCost::parse(const std::string& text)
{
    if (text.empty()) return;
    clear();
    // "1001#5,1002#3" gives 5 of item 1001 and 3 of item 1002. atoi stops at the '#', so the first
    // call sees the id alone. A piece without '#' is skipped.
    for (const std::string& piece : SplitStr(text, ","))
        if (const std::size_t mark = piece.find('#'); mark != std::string::npos)
            items.push_back({std::atoi(piece.c_str()), std::atoi(piece.c_str() + mark + 1)});
}

int TalismanAttributes::getValueByEPropertyType(EAdditionPropertyType type) const
{
    // The lines are searched, not the fields: before the first parse and after a clear() even the
    // six known types give -1.
    auto line = std::ranges::find(attrs, type, &TalismanBaseAttr::propertyType);
    return line == attrs.end() ? -1 : line->value;
}

void TalismanItemBaseInfo::parse(const proto::magicWeapon::MagicWeaponBaseInfo& message)
{
    clear();
    weaponBaseId = message.weaponbaseid();
    name = message.name();
    icon = message.icon();
    descripe = message.descripe();
    star = message.star();
    parseAttributes(*this, message);
    for (const auto& buff : message.buffs()) buffs.emplace_back().parse(buff);
}

void TalismanItemBaseInfo::clear()
{
    buffs.clear();
    attrs.clear();
}

void TalismanItemData::parse(const proto::magicWeapon::MagicWeapon& message)
{
    // Emptying the cost here matters: its parse leaves the items alone when the text is empty, so
    // those of the previous message would otherwise remain.
    clear();
    weaponId = message.weaponid();
    playerBaseId = message.playerbaseid();
    quality = message.quality();
    level = message.level();
    isEquip = message.isequip();
    parseAttributes(*this, message);
    buffId = message.buffid();
    weaponBaseId = message.weaponbaseid();
    baseInfo.parse(message.weaponbaseinfo());
    growUpCost.parse(message.costitem());
}

void TalismanItemData::clear()
{
    growUpCost.clear();
    baseInfo.clear();
    attrs.clear();
}

void TalismanModel::parse(const proto::magicWeapon::PlayerMagicWeapon& message)
{
    for (const auto& weapon : message.weapons()) parse(weapon);
}

void TalismanModel::parse(const proto::magicWeapon::MagicWeapon& message)
{
    // A new id creates its record, a known one is overwritten in place, so pointers from
    // getTalismanDataByItemId stay valid across updates.
    m_talismans[message.weaponid()].parse(message);
}

TalismanItemData* TalismanModel::getTalismanDataByItemId(int id)
{
    auto found = m_talismans.find(id);
    return found == m_talismans.end() ? nullptr : &found->second;
}

void TalismanModel::setTalismanEquipState(int id, int state)
{
    // Every record is written, so at most one stays worn. An id that isn't in the map takes them
    // all off.
    for (auto& [weaponId, talisman] : m_talismans) talisman.isEquip = weaponId == id ? state : 0;
}

int TalismanModel::getEquipTalismanId() const
{
    // The map runs in ascending order of ids; should several be flagged, the lowest wins.
    for (auto& [id, talisman] : m_talismans)
        if (talisman.isEquip) return id;
    return 0;
}

int TalismanModel::getEquipTalismanHeadId() const
{
    const int id = getEquipTalismanId();
    // at() can't throw, as a positive id was just found in this map.
    return id > 0 ? ToInt(m_talismans.at(id).baseInfo.icon) : 0;
}

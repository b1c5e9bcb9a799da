#pragma once

#include "game/records/Enumerations.h"
#include "proto/GetPlayerMagicWeapon.fwd.h"

#include <map>
#include <string>
#include <vector>

struct TalismanBaseAttr
{
    EAdditionPropertyType propertyType = EAdditionPropertyType::None;
    int value = 0;
};

struct TalismanBuffAttr   // a buff that a talisman gives from a quality on
{
    int quality = 0, buffId = 0;

    void parse(const proto::magicWeapon::Buff& message);
};

struct NeedCostItem
{
    int itemId = 0, count = 0;
};

struct TalismanGrowUpCost   // what the next step costs
{
    int silver = 0, star = 0;
    std::vector<NeedCostItem> items;

    bool needsBreakUp() const { return silver == -1 && star == -1; }   // it evolves only after a breakthrough
    void parse(const proto::magicWeapon::CostItem& message);
    void parse(const std::string& text);   // "id#count,id#count"; an empty one changes nothing
    void clear() { items.clear(); }
};

struct TalismanAttributes   // the six that a talisman adds to
{
    int physicalAttack = 0, magicAttack = 0, physicalDefend = 0, magicDefend = 0, fatal = 0, tenacity = 0;
    std::vector<TalismanBaseAttr> attrs;   // the same as lines, in this order

    int getValueByEPropertyType(EAdditionPropertyType type) const;   // -1 for any other
};

struct TalismanItemBaseInfo : TalismanAttributes   // a kind of talismans
{
    int weaponBaseId = 0;
    std::string name, descripe;
    std::string icon;   // as a number also the ornament over the hero's head
    int star = 0;
    std::vector<TalismanBuffAttr> buffs;

    void parse(const proto::magicWeapon::MagicWeaponBaseInfo& message);
    void clear();   // its lists
};

struct TalismanItemData : TalismanAttributes   // a talisman of the player
{
    int weaponId = 0;
    int playerBaseId = 0;
    int quality = 0, level = 0;
    int isEquip = 0;
    std::string buffId;
    int weaponBaseId = 0;
    TalismanItemBaseInfo baseInfo;
    TalismanGrowUpCost growUpCost;

    void parse(const proto::magicWeapon::MagicWeapon& message);
    void clear();   // its lists
};

// The player's talismans, as the server describes them. A record stays where it is until the next login.
class TalismanModel
{
public:
    void clear() { m_talismans.clear(); }
    void parse(const proto::magicWeapon::PlayerMagicWeapon& message);   // those that it leaves out stay
    void parse(const proto::magicWeapon::MagicWeapon& message);

    const std::map<int, TalismanItemData>& getTalismanItemInfoMap() const { return m_talismans; }
    TalismanItemData* getTalismanDataByItemId(int id);   // null when there is none

    void setTalismanEquipState(int id, int state);   // and all others are taken off
    int getEquipTalismanId() const;                  // these two are 0 without one
    int getEquipTalismanHeadId() const;

private:
    std::map<int, TalismanItemData> m_talismans;
};

#pragma once

#include "game/records/Enumerations.h"

#include <array>
#include <string>
#include <vector>

struct _xmlNode;

// The attributes that costumes add to, in the order in which they are listed.
inline constexpr EAdditionPropertyType CostumeAttributes[] = {
    EAdditionPropertyType::Hp,          EAdditionPropertyType::PhysicalAttack,
    EAdditionPropertyType::MagicAttack, EAdditionPropertyType::PhysicalDefend,
    EAdditionPropertyType::MagicDefend, EAdditionPropertyType::Critical,
    EAdditionPropertyType::Tenacity,    EAdditionPropertyType::Penetrate,
    EAdditionPropertyType::Stem,        EAdditionPropertyType::Hit,
    EAdditionPropertyType::Avoid};
using CostumeBonuses = std::array<int, std::size(CostumeAttributes)>;

std::string bonusText(const CostumeBonuses& bonuses, std::size_t index, const char* plus);   // "HP+120"

// From the server

struct ChangeProperty
{
    CostumeBonuses bonuses{};
    int trainLv = 0, forWardLv = 0;   // the level of the training, and how often it has advanced
};

struct FashionTongLingData   // a costume's spirit
{
    ChangeProperty current, next;
    int consume = 0;   // gold for the next level
    int level = 0, maxLevel = 0;
};

struct FashionDressBaseInfo   // what a costume is to the player
{
    int equipId = 0;
    int valid = 0;   // seconds left; below 0, how long it has been overdue
    int isIn = 0, isForever = 0;
    FashionTongLingData spirit;

    bool isOwned() const { return isIn == 1; }
    bool countDownMinute();   // true when the server is to be asked about it
};

struct FashionDressTotalInfo
{
    std::vector<FashionDressBaseInfo> dresses;
    ChangeProperty totalChange;
    int isHide = 0;
};

struct FashionTrainData
{
    int fosteritem = 0, silver = 0;
    int currentExp = 0, totalExp = 0;
    int price = 0;   // in gold, of a training that counts three times
    ChangeProperty addChangeProperty, currentChangeProperty;
    int jinjieitem = 0, jinjieSilver = 0;
};

// From config/shizhuang.xml

struct shuxing_xml   // a costume
{
    int id = 0, itemID = 0;
    std::string name, description;
    int baseType = 0, quality = 0, occupation = 0, levelFlag = 0, buyPrice = 0;
    int maleActionModule = 0, femaleActionModule = 0, maleiconModule = 0, femaleiconModule = 0;

    void parse(const _xmlNode* row);
    int getIcon(int sex) const { return sex == 1 ? maleiconModule : sex == 2 ? femaleiconModule : 0; }
    int getModel(int sex) const { return sex == 1 ? maleActionModule : sex == 2 ? femaleActionModule : 0; }
};

struct tongling_xml   // a level of the spirit
{
    int lv = 0, price = 0, addPercent = 0;

    void parse(const _xmlNode* row);
};

struct peiyang_xml   // a level of the training
{
    int lv = 0, fosteritem = 0, silver = 0, getexp = 0, shizhuangexp = 0, price = 0;
    CostumeBonuses bonuses{};

    void parse(const _xmlNode* row);
};

struct jinjie_xml   // an advance
{
    int lv = 0;
    int peiyanglv = 0;                 // at which it is due
    std::array<int, 2> jinjieitem{};   // the item and its count
    int silver = 0;
    CostumeBonuses bonuses{};

    void parse(const _xmlNode* row);
};

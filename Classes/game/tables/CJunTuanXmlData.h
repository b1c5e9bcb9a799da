#pragma once

#include "common/files/XmlFields.h"

#include <array>
#include <map>
#include <string>
#include <vector>

// The rules of the army. Lists by level begin with level 1, and readers look a level up by its place.

struct ArmyExpData   // a level of the army or of a building
{
    int level = 0;
    int levNeedEXP = 0;   // experience that leads to the next one
    int menberUp = 0;     // how many members the army may have

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(level, levNeedEXP, menberUp)); }
};

struct ArmyEXP   // the army itself, or one of its buildings
{
    int needJunTuanLev = 0;                 // the army's level that the building takes
    std::array<int, 2> moJing{}, jinBi{};   // what a donation of crystals or coins brings
    std::vector<ArmyExpData> levels;

    void parse(const xmlNode* row)
    {
        readAttributes(row, FIELDS(needJunTuanLev, moJing, jinBi));
        parseRows(row, "levelEXP", levels);
    }
};

struct ZhuanPanRewardData   // something to win at the wheel
{
    int pile = 0;
    std::array<int, 2> reward{};
    int prob = 0;

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(pile, reward, prob)); }
};

struct ZhuanPanReward
{
    int zpLevel = 0;
    std::vector<ZhuanPanRewardData> values;

    void parse(const xmlNode* row)
    {
        readAttributes(row, FIELDS(zpLevel));
        parseRows(row, "zpValue", values);
    }
};

struct ZhuanPan   // the wheel
{
    int freeTimes = 0;
    std::vector<ZhuanPanReward> rewards;
};

struct ShiXiangRewardDataEEE   // what worship brings at a level of the statue
{
    int sxLev = 0;
    int rewardLingQi = 0, rewardGongXian = 0, rewardFanRongDu = 0;

    void parse(const xmlNode* row)
    {
        readAttributes(row, FIELDS(sxLev, rewardLingQi, rewardGongXian, rewardFanRongDu));
    }
};

struct ShiXiangData   // a kind of worship
{
    int canBaiType = 0, canBaiTimes = 0;
    std::vector<int> canBaiOpenTime;
    int needMoJing = 0;
    std::vector<ShiXiangRewardDataEEE> rewards;

    void parse(const xmlNode* row)
    {
        readAttributes(row, FIELDS(canBaiType, canBaiTimes, canBaiOpenTime, needMoJing));
        parseRows(row, "canBaiReward", rewards);
    }
};

struct ArmyShopData
{
    int itemID = 0;
    std::string itemName;
    int jtShopPrice = 0, needShopLevel = 0;

    void parse(const xmlNode* row)
    {
        readAttributes(row, FIELDS(itemID, itemName, jtShopPrice, needShopLevel));
    }
};

struct ArmySkillData   // a level of a skill
{
    int skillLevel = 0;
    int addValue = 0;
    int needGongXian = 0;   // contribution that it takes
    int needTSGLev = 0;     // and the library's level
    std::string description;

    void parse(const xmlNode* row)
    {
        readAttributes(row, FIELDS(skillLevel, addValue, needGongXian, needTSGLev, description));
    }
};

struct ArmySkill   // which the library teaches
{
    int sType = 0;
    std::string sName;
    int icon = 0, addAttribute = 0;
    std::vector<ArmySkillData> levels;

    void parse(const xmlNode* row)
    {
        readAttributes(row, FIELDS(sType, sName, icon, addAttribute));
        parseRows(row, "skillDate", levels);
    }
};

struct ArmyBoonData   // welfare for the members down to a place in the ranking
{
    int num = 0;
    int money = 0;
    std::string item;   // "id,count#id,count"

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(num, money, item)); }
};

struct ArmyBoon
{
    int lv = 0;
    std::vector<ArmyBoonData> values;

    void parse(const xmlNode* row)
    {
        readAttributes(row, FIELDS(lv));
        parseRows(row, "value", values);
    }
};

struct CJunTuanXmlData
{
    ArmyEXP junTuan, yiShiTing, shenXiang, jtShop, tuShuGuan;   // army, hall, statue, shop and library
    ZhuanPan zhuanPan;
    std::vector<ShiXiangData> worships;
    std::vector<ArmyShopData> shop;
    std::vector<ArmySkill> skills;
    std::vector<ArmyBoon> boons;

    bool LoadArmyXml();   // false when a section has nothing in it; what follows is not read then

private:
    bool parseSection(xmlNode* section);
};

#pragma once

#include <map>
#include <string>
#include <vector>

struct _xmlNode;

struct StuffReward
{
    int itemId = 0, count = 0;
};

struct StrBuff   // a piece of text and its size; 0 is the usual one
{
    int size = 0;
    std::string text;
};

struct RechargeStuff   // what a recharge is rewarded with
{
    int id = 0;
    int money = 0;   // that it takes
    int value = 0;
    std::map<int, std::vector<StuffReward>> rewards;   // by the player's class

    void parse(const _xmlNode* row);
};

struct RechargeFirst
{
    int number = 0;
    RechargeStuff stuff;
    std::vector<StrBuff> title, keyword;

    void parse(const _xmlNode* row);
};

struct RechargeXmlData
{
    RechargeFirst first;
    RechargeFirst dailyFirst;                    // only the server fills it
    std::map<int, RechargeStuff> accumulation;   // steps, by id

    void parse(const _xmlNode* root);
};

RechargeFirst* getRechargeFirstData();
RechargeFirst* getRechargeDailyFirstData();
std::map<int, RechargeStuff>* getRechargeAccumulation();

// The table and the server write these lists as texts. What a text holds is added to the list.
// From "id,count#id,count".
void parseStrToEquipVector(const std::string& text, std::vector<StuffReward>& rewards);
// From "big#text#normal#text".
void parseStrWithSizeVector(const std::string& text, std::vector<StrBuff>& pieces);

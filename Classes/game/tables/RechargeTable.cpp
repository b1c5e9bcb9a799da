/*
 * Reads the rewards for recharging into one shared record: those of the first recharge, and the
 * steps of the accumulated ones by id. The lists inside are written as texts with "#" between the
 * pieces, which the two parseStr functions take apart. They append to the list they are given, and
 * the readField overloads connect them to the reading of attributes.
 */
#include "game/tables/RechargeTable.h"

#include "common/text/Split.h"
#include "common/text/ToInt.h"
#include "game/tables/CParseData.h"
#include "game/world/World.h"

namespace
{
// Unlike with SplitStr, an empty text has one piece, an empty one.
std::vector<std::string> piecesOf(const std::string& text)
{
    return text.empty() ? std::vector{text} : SplitStr(text, "#");
}
}

void readField(const std::string& text, std::vector<StuffReward>& rewards)
{
    // The list may hold a placeholder, as in RechargeStuff::parse, which must not stay beside the
    // real rewards.
    rewards.clear();
    parseStrToEquipVector(text, rewards);
}

void readField(const std::string& text, std::vector<StrBuff>& pieces)
{
    parseStrWithSizeVector(text, pieces);
}

RechargeXmlData& World::getRechargeData()
{
    static RechargeXmlData data;
    return data;
}

void parseStrToEquipVector(const std::string& text, std::vector<StuffReward>& rewards)
{
    for (const std::string& piece : piecesOf(text))
    {
        // Without a comma find returns npos, and npos + 1 wraps round to 0, so the second substr
        // takes the whole piece: "7" gives {7, 7}.
        const std::size_t comma = piece.find(',');
        // Without a comma the item's id is its count, too.
        rewards.push_back({ToInt(piece.substr(0, comma)), ToInt(piece.substr(comma + 1))});
    }
}

void parseStrWithSizeVector(const std::string& text, std::vector<StrBuff>& pieces)
{
    // A size word holds for all pieces after it until the next one: "big#A#normal#B" gives {30,
    // "A"} and {24, "B"}. Text before any size word gets 0.
    int size = 0;
    // Needs a name, since the loop compares addresses with all.back(). Empty pieces are dropped
    // except the last, so an empty text still yields one entry.
    const std::vector<std::string> all = piecesOf(text);
    for (const std::string& piece : all)
    {
        if (piece == "normal")
            size = 24;
        else if (piece == "big")
            size = 30;
        else if (!piece.empty() || &piece == &all.back())
            pieces.push_back({size, piece});
    }
}

void RechargeXmlData::parse(const xmlNode* root)
{
    for (const xmlNode* row : childrenOf(root, "first")) first.parse(row);
    for (const xmlNode* steps : childrenOf(root, "accumulation"))
        for (const xmlNode* row : childrenOf(steps))
        {
            // A new record for each row keeps the rewards of one step out of the next. A later row
            // with the same id replaces the earlier one.
            RechargeStuff step;
            step.parse(row);
            if (step.id >= 0) accumulation[step.id] = step;
        }
}

void RechargeFirst::parse(const xmlNode* row)
{
    for (const xmlNode* child : childrenOf(row, "title")) readAttributes(child, "concent", title);
    for (const xmlNode* child : childrenOf(row, "keyword")) readAttributes(child, "word", keyword);
    for (const xmlNode* child : childrenOf(row, "money")) readAttributes(child, FIELDS(number));
    for (const xmlNode* child : childrenOf(row, "stuff")) stuff.parse(child);
}

void RechargeStuff::parse(const xmlNode* row)
{
    // Attributes that a row lacks must not keep the numbers of an earlier parse. The rewards are
    // not cleared, only replaced class by class.
    id = money = value = 0;
    // Both "value" and "bagvalue" are stored in value.
    readAttributes(row, "id, money, value, bagvalue", id, money, value, value);
    for (const xmlNode* child : childrenOf(row))
    {
        int occupation = 0;
        std::vector<StuffReward> items(1);   // nothing, unless the row tells
        readAttributes(child, "occupation, equip, equ", occupation, items, items);
        rewards[occupation] = items;
    }
}

RechargeFirst* getRechargeFirstData()
{
    return &World::getRechargeData().first;
}

RechargeFirst* getRechargeDailyFirstData()
{
    return &World::getRechargeData().dailyFirst;
}

std::map<int, RechargeStuff>* getRechargeAccumulation()
{
    return &World::getRechargeData().accumulation;
}

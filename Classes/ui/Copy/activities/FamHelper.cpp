/*
 * Loads a price table and a reward table from one XML file on first use and answers lookups from
 * memory afterwards. Both have the same shape of groups and rows, so parse() reads them through
 * readRows().
 */
#include "ui/Copy/activities/FamHelper.h"

#include "game/tables/CParseData.h"

namespace
{
void readRows(
    const xmlNode* root, const char* groupName, const char* rowName, const char* fields,
    std::map<int, int>& values)
{
    for (const xmlNode* group : childrenOf(root, groupName))
        for (const xmlNode* row : childrenOf(group, rowName))
        {
            int number = 0, value = 0;
            // The names in fields must come in the order number, value. If a number occurs twice,
            // the later row wins.
            logOthers(readAttributes(row, fields, number, value), "not such combine type property");
            values[number] = value;
        }
}
}

const FamHelper* FamHelper::getInstance()
{
    // The static local makes the table load once, and the helper lives until the program ends.
    static const FamHelper* const instance = [] {
        auto* helper = new FamHelper;
        parseTable("config/mijingxunbao.xml", "mijings", *helper, "vip xml file is empty\n");
        return helper;
    }();
    return instance;
}

void FamHelper::parse(const xmlNode* root)
{
    // The game's table spells it "mun".
    readRows(root, "buys", "buy", "mun, price", m_prices);
    readRows(root, "jianglis", "jiangli", "mun, getitem", m_rewards);
}

int FamHelper::getFamConsumeGold(int number) const
{
    if (const auto found = m_prices.find(number); found != m_prices.end()) return found->second;
    // With prices for 1 and 2 of 10 and 20, number 5 costs 20. An empty table gives 0.
    int highest = 0;
    for (const auto& [other, price] : m_prices) highest = std::max(highest, price);
    return highest;
}

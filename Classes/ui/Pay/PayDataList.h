#pragma once

#include <map>
#include <string>
#include <vector>

class CReadNetData;

struct PayData   // an amount of gold that real money buys
{
    int id = 0;
    double price = 0;
    int gold = 0;
    int icon = 0;
    std::string description;
    int rebate = 0;   // gold on top
};

struct PayList   // what a tab shows
{
    int key = 0;
    std::string tab;
    std::vector<PayData> items;
};

// What can be paid for, as the server's first list of this login has it.
class PayDataList
{
public:
    void parse(const CReadNetData& packet);
    void clear() { *this = {}; }
    const std::map<int, PayList>& getGroups() const { return m_groups; }   // unused

private:
    std::map<int, PayList> m_groups;
    bool m_parsed = false;
};

// After those with the same id.
void insertPayDataById(std::vector<PayData>& items, const PayData& item);   // unused

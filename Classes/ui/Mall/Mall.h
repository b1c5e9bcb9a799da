#pragma once

#include "engine/base/Object.h"
#include "game/items/Money.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

class CReadNetData;

struct MallData   // an offer; its flags are set when they are 1
{
    static constexpr int Props = 1;     // the mallType of what is neither gem nor equipment
    static constexpr int ForGold = 1;   // any other sellType is bound gold

    int mallId = 0, itemId = 0;
    int mallType = 0;
    int initPrice = 0, price = 0;   // before and after the reduction
    int vipPrice = 0;               // for VIP players, when isVip is set
    int sellType = 0;
    int hot = 0, recommended = 0, isCheap = 0, isVip = 0;
    int showFlag = 0;   // 0: the pages list it
    int promotion = 0;
    int times = 0, total = 0;   // of a discounted gift bag
    std::string name;

    bool hasVipPrice() const { return isVip == 1 && vipPrice != 0; }
    Money getMoney() const { return sellType == ForGold ? Money::gold() : Money::boundGold(); }
};

// What the mall offers, by the last list that anybody asked for. Each list ends the records of the one
// before: keep ids.
class Mall : public Object
{
public:
    static std::unique_ptr<Mall> create() { return std::make_unique<Mall>(); }
    Mall();
    void getMallMap1(const CReadNetData& packet);   // takes a list

    // Null or 0 when there is no such offer. Of two for one item the first in the list counts.
    MallData* getMallData(int mallId);
    MallData* getMallDataByItemId(int itemId);
    int getMallIdByItemid(int itemId) const;   // unused
    int getItemId(int mallId) const;

    // The times and the total of an item's offer; here the one with the lowest id counts.
    int getMallDataNum(int itemId) const;
    int getMallDataAllNum(int itemId) const;

    // Mall ids, in the list's order
    const std::vector<int>& getMallPropVec() const { return m_props; }     // those for gold
    const std::vector<int>& getMallRankVec() const { return m_ranking; }   // the first three hot ones

private:
    void add(const MallData& offer);
    const MallData* findLowest(int itemId) const;

    std::map<int, MallData> m_offers;
    std::map<int, int> m_mallIds;   // by item id
    std::vector<int> m_props, m_ranking;
};

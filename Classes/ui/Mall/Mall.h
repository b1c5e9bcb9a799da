#pragma once

#include <string>

struct MallData   // an offer
{
    int mallId = 0, itemId = 0;
    std::string name;
    int price = 0;
    int vipPrice = 0;   // for VIP players, when isVip is 1
    int isVip = 0;
};

// What the mall offers.
class Mall
{
public:
    MallData* getMallDataByItemId(int itemId);   // null when the item is not for sale
};

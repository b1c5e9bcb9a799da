#pragma once

#include "common/text/NumberText.h"

struct _xmlNode;

struct giftBagData   // a bag that the mall sells at a discount
{
    int id = 0;   // of the item
    std::string name, explain;
    int yuanJia = 0, xianJia = 0;   // the price before and after the discount
    int dayNum = 0;                 // so many may be bought in a day
    std::vector<_ComRewardInfo> contents;
    int times = 0, total = 0;   // what is left of them, today and at all

    bool isBuyable() const { return times != 0 && total != 0; }
};

std::vector<giftBagData> readGiftBags(const _xmlNode* root, int occupation);   // without their counts

#pragma once

#include "common/files/XmlFields.h"

#include <string>
#include <vector>

struct SpecialStore   // goods that are paid in another currency than silver
{
    int itemId = 0;
    int currency = 0, currencyNum = 0;

    void parse(const xmlNode* row)
    {
        logOthers(
            readAttributes(row, FIELDS(itemId, currency, currencyNum)), "Not such SpecialStoreData type");
    }
};

struct ArenaStore
{
    int itemId = 0;
    int currency = 0, currencyNum = 0;
    int honour = 0;   // costs this, too

    void parse(const xmlNode* row)
    {
        logOthers(
            readAttributes(row, FIELDS(itemId, currency, currencyNum, honour)),
            "Not such arenaStoreData type");
    }
};

struct ZhanHunStore
{
    int itemId = 0, num = 0;
    int currency = 0, currencyNum = 0;

    void parse(const xmlNode* row)
    {
        logOthers(
            readAttributes(row, FIELDS(itemId, num, currency, currencyNum)),
            "Not such zhanHunStoreData type");
    }
};

struct StoreData
{
    enum Type
    {
        Normal = 1,
        Special,
        Arena,
        WarSoul
    };

    int id = 0;
    int storeType = 0;
    int npc = 0;        // whose store it is
    std::string name;   // what the NPC offers it as; without a name he doesn't

    // Only the list of its type has goods.
    std::vector<int> goods;   // item ids
    std::vector<SpecialStore> specialGoods;
    std::vector<ArenaStore> arenaGoods;
    std::vector<ZhanHunStore> zhanHunGoods;
};
bool parseStore();
StoreData* getStoreData(int storeId);   // null when there is none

/*
 * Loads four store files into one table, in which a store is found by its id. The files differ in
 * element names and in the kind of goods, so one template reads them all and is told the type, the
 * names and the member list to fill. Overloads of parseGoods then choose how the goods are read.
 */
#include "game/tables/StoreTable.h"

#include "common/text/ToInt.h"
#include "game/tables/CParseData.h"
#include "game/world/World.h"

namespace
{
// The goods of a normal store are in the first "item" below it, going down by first children.
void parseGoods(const xmlNode* row, std::vector<int>& goods)
{
    // Follows first children only and never looks at siblings, so an "item" is found only if it is
    // the first child at its depth.
    const xmlNode* item = row->children;
    while (item && !xmlStrEqual(item->name, BAD_CAST "item")) item = item->children;
    for (const xmlNode* value : childrenOf(item, "value")) goods.push_back(ToInt(textOf(value)));
}

// For a list of int the plain function above is preferred to this template, so only the lists of
// records come here.
template <class T>
void parseGoods(const xmlNode* row, std::vector<T>& goods)
{
    parseRows(row, "value", goods);
}

// Adds the stores of a file; false when there is none.
template <class T>
bool parseStores(
    const char* path, const char* rootName, const char* rowName, StoreData::Type type,
    std::vector<T> StoreData::*goods, const std::string& name, const char* othersText)
{
    const CParseData file(path, rootName, (name + " xml file is empty").c_str());
    // Must be a variable, because the loop passes on only a pointer to its characters.
    const std::string keylessText = name + " id must first parse";
    for (const xmlNode* row : childrenOf(file.root, rowName))
        if (StoreData* store = addRecord(row, World::getStoreMap(), {keylessText.c_str()}))
        {
            // The type comes from the caller, not from the file, and has to match the list that
            // goods points to.
            store->storeType = type;
            logOthers(readAttributes(row, "id, npc, name", store->id, store->npc, store->name), othersText);
            parseGoods(row, store->*goods);
        }
    return file.root;
}
}

Table<StoreData>& World::getStoreMap()
{
    static Table<StoreData> stores;
    return stores;
}

bool parseStore()
{
    // Starts from an empty table, so that loading again leaves no old stores behind. Pointers from
    // getStoreData must not be kept across this.
    World::getStoreMap() = {};
    // The && stops at the first file without a root: the later files are not read, but the stores
    // already added stay in the table.
    return parseStores(
               "config/store.xml", "stores", "store", StoreData::Normal, &StoreData::goods, "store",
               "Not such StoreData type") &&
           parseStores(
               "config/specialStore.xml", "stores", "table", StoreData::Special, &StoreData::specialGoods,
               "specialStore", "Not such SpecialStoreData type") &&
           parseStores(
               "config/arenaStore.xml", "stores", "table", StoreData::Arena, &StoreData::arenaGoods,
               "arenaStore", "Not such arenaStore type") &&
           parseStores(
               "config/zhanhunShop.xml", "zhshops", "table", StoreData::WarSoul, &StoreData::zhanHunGoods,
               "ZhanHunStore", "Not such ZhanHunStore type");
}

StoreData* getStoreData(int storeId)
{
    return World::getStoreMap().find(storeId);
}

#pragma once

#include "game/tables/ItemTables.h"

struct ITEM_ATTRIBUTE;

using CombineMaterial = ConsumeItem;

struct CombineData   // a recipe
{
    int productID = 0;
    std::string productName;
    std::vector<CombineMaterial> materials;
    int silver = 0, gold = 0;

    void parse(const xmlNode* row);
};

struct CombineType
{
    int inType = 0;
    std::string typeName;
    std::vector<CombineData> combineDataList;

    void parse(const xmlNode* row);
};

struct CombineBase   // a group of recipes
{
    std::string name;
    std::vector<CombineType> combineTypeList;

    void parse(const xmlNode* row);
};

// What can be made of what, as config/combineBase.xml has it.
class SyntheticJewelHelper
{
public:
    static SyntheticJewelHelper* getInstance();   // reads its table when it is first asked for
    SyntheticJewelHelper();

    const std::vector<CombineBase>& getCombinBase() const { return m_combineBaseList; }

    // The best piece of that kind in the bag, whose virtues pass to the product; null when there is none.
    static ITEM_ATTRIBUTE* getBestSuitForSynthesis(int itemId);

private:
    std::vector<CombineBase> m_combineBaseList;
};

#pragma once

#include <string>
#include <vector>

struct CombineMaterial
{
    int itemId = 0, count = 0;
};

struct CombineData   // a recipe
{
    int productID = 0;
    std::string productName;
    std::vector<CombineMaterial> materials;
    int silver = 0, gold = 0;
};

struct CombineType
{
    int inType = 0;
    std::string typeName;
    std::vector<CombineData> combineDataList;
};

struct CombineBase   // a group of recipes
{
    std::string name;
    std::vector<CombineType> combineTypeList;
};

// What can be made of what, as config/combineBase.xml has it.
class SyntheticJewelHelper
{
public:
    static SyntheticJewelHelper* getInstance();

    const std::vector<CombineBase>& getCombinBase() const { return m_combineBaseList; }

private:
    std::vector<CombineBase> m_combineBaseList;
};

#pragma once

#include "game/tables/Table.h"

#include <vector>

enum class EAdditionPropertyType : int;
struct ITEM_ATTRIBUTE;
struct _xmlNode;

// The id of a stone or a jewel tells its kind, and its order within that.
inline int getPropKindById(int itemId)
{
    return itemId / 100;
}

inline int getPropOrderById(int itemId)
{
    return itemId % 100;
}

// How equipment is strengthened, as config/strengthen.xml has it. What the table lacks is 0.
class StrongRule
{
public:
    static const StrongRule* getInstance();   // reads its table when it is first asked for
    StrongRule();

    // By which the values of an item's base, or of its extra properties, are multiplied at a level.
    float getStrongIncreaseRatio(int level) const;
    float getAdditionIncreaseRatio(int level) const;   // 1 at level 0 and beyond the table

    // What a level adds on top of that, to attack and defence only.
    int getStrongBaseAdditionValue(EAdditionPropertyType property, int level) const;
    int getMaxStrongLevelByItemId(int itemId) const;   // -1 for what is no equipment

    int getStrongStoneFactor(int stoneItemId) const;        // what a stone is worth
    int getEquipFactor(const ITEM_ATTRIBUTE* item) const;   // the worth that makes the next level certain
    // In per cent.
    float getStrongSuccessRate(const ITEM_ATTRIBUTE* item, const std::vector<int>& stoneItemIds) const;
    // Silver, for each stone on the way to that level.
    int getStrongConsume(int equipLevel, int level) const;

    int getMaxInlayStoneLevel(int equipItemId) const;     // the best jewels that it takes
    int getMinLevelStoneCanInlay(int stoneLevel) const;   // the lowest equipment for them; -1 without a table

private:
    struct CoefficientData
    {
        float value = 0;   // times the base price
        int Worth = 0;
        float ratio = 0;
        int physicalAttack = 0, magicAttack = 0, physicalDefend = 0, magicDefend = 0;

        void parse(const _xmlNode* row);
    };

    struct InlayStoneLevel
    {
        int equipLevMax = 0, stoneLev = 0;   // for equipment below that level

        void parse(const _xmlNode* row);
    };

    std::vector<int> m_stoneWorth;                     // from order 1
    std::vector<int> m_baseMoney;                      // for each ten levels of equipment
    Table<CoefficientData> m_coefficients;             // by level
    std::vector<CoefficientData> m_coefficientWashs;   // of extra properties, from level 1
    std::vector<InlayStoneLevel> m_stoneLevels;
};

bool isReachMaxStrongLevel(const ITEM_ATTRIBUTE* item);

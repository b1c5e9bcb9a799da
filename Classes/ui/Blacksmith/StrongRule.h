#pragma once

#include "game/tables/Table.h"

#include <vector>

enum class EAdditionPropertyType : int;
struct _xmlNode;

// How equipment is strengthened, as config/strengthen.xml has it.
class StrongRule
{
public:
    static const StrongRule* getInstance();   // reads its table when it is first asked for

    // By which the values of an item's base, or of its extra properties, are multiplied at a level.
    float getStrongIncreaseRatio(int level) const;
    float getAdditionIncreaseRatio(int level) const;
    // What a level adds on top of that, to attack and defence only.
    int getStrongBaseAdditionValue(EAdditionPropertyType property, int level) const;

    int getMaxStrongLevelByItemId(int itemId) const;   // -1 for what is no equipment

private:
    struct CoefficientData
    {
        float promote = 0;
        int physicalAttack = 0, magicAttack = 0, physicalDefend = 0, magicDefend = 0;

        void parse(const _xmlNode* row);
    };

    StrongRule();

    Table<CoefficientData> m_coefficients;             // by level
    std::vector<CoefficientData> m_coefficientWashs;   // of extra properties, from level 1
};

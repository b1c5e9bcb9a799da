#pragma once

#include "game/tables/Table.h"

#include <vector>

struct _xmlNode;

// How equipment is strengthened, as config/strengthen.xml has it.
class StrongRule
{
public:
    static const StrongRule* getInstance();   // reads its table when it is first asked for

    // By which the values of an item's base, or of its extra properties, are multiplied at a level.
    float getStrongIncreaseRatio(int level) const;
    float getAdditionIncreaseRatio(int level) const;

private:
    struct CoefficientData
    {
        float promote = 0;

        void parse(const _xmlNode* row);
    };

    StrongRule();

    Table<CoefficientData> m_coefficients;             // by level
    std::vector<CoefficientData> m_coefficientWashs;   // of extra properties, from level 1
};

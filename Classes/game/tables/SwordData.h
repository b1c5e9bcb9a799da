#pragma once

#include "game/records/Enumerations.h"

#include <array>

// What a point of each property is worth for the fighting capacity.
class SwordData
{
public:
    static const SwordData* getInstance();   // reads its table when it is first asked for

    float getValue(EAdditionPropertyType property) const;

private:
    SwordData();

    std::array<float, 16> m_values{};
};

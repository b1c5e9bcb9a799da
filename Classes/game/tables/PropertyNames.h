#pragma once

#include "game/records/Enumerations.h"

#include <string_view>

// What data files call the properties, from EAdditionPropertyType::Strength on.
inline constexpr std::string_view PropertyNames[] = {
    "strength",    "body",           "clever",      "sharp", "hp",       "mp",        "physicalAttack",
    "magicAttack", "physicalDefend", "magicDefend", "fatal", "tenacity", "penetrate", "stem",
    "hit",         "avoid",
};

#pragma once

#include "common/Texts.h"

namespace NotEnoughGuideText
{
enum : int
{
    WhereToGet = 2113,   // before one of those below
    GoThere = 2114,      // after the name of a place

    Silver = 784,
    Stones = 1246,
    Mithril = 1673,
    StarStones = 2101,
    Energy = 2105,
    Laier = 2107,
    Essence = 2109,
    Emblems = 2112,
};
}

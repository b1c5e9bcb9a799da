/*
 * Numbers by which the battle screens look up their texts.
 */
#pragma once

#include "common/Texts.h"

namespace BattleText
{
enum : int
{
    WaitingForOthers = 51,
    TenThousand = 106,
    NoEnergyPurchasesLeft = 107,
    EnergyFull = 108,
    WalkOn = 3227,
};
}

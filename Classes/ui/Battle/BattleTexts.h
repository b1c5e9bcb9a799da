#pragma once

#include "common/Texts.h"

namespace BattleText
{
enum : int
{
    WaitingForOthers = 51,
    DropTwice = 70,
    DropBagFull = 75,
    DropGone = 76,
    DropOfAnother = 77,
    DropRefused = 78,
    TenThousand = 106,
    NoEnergyPurchasesLeft = 107,
    EnergyFull = 108,
    WalkOn = 3227,
};
}

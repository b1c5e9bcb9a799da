#pragma once

#include "common/text/NumberText.h"

// What the dungeons' windows have in common.

namespace CopyEffect
{
enum : int
{
    Grade = 1,
    Chest = 107,
    NextDungeon = 110,
    SeatWaiting = 138,
    SeatReady = 139,
    BossBoxes = 155,
    BossBox = 176,
    AreaBox = 177,
    SweepButton = 181,
};
}

std::vector<_ComRewardInfo> dropsOf(int copyId);   // what a dungeon may bring, without counts

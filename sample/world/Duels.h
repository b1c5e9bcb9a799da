#pragma once

#include "sample/world/Fights.h"

// Opponents who have no client of their own.
namespace sample
{
constexpr int RobotId = -1;   // of the first one. Below 1: the hero's client works out its hits

Fighter robotOf(OtherPlayer player, Spot spot, int number = 0);

// For the ladder and the journey, on whose maps blows hit only monsters: one with his looks and his basic
// attack.
Foe rivalOf(const OtherPlayer& player, Spot spot);
}

#pragma once

#include "sample/world/Fights.h"

// Opponents who have no client of their own.
namespace sample
{
// Of the first robot. The hero's client works out the hits of everybody whose id is below 1.
constexpr int RobotId = -1;

Fighter robotOf(OtherPlayer player, Spot spot, int number = 0);

// For the ladder and the journey, on whose maps blows hit only monsters: a monster with the player's looks
// and basic attack.
Foe rivalOf(const OtherPlayer& player, Spot spot);
}

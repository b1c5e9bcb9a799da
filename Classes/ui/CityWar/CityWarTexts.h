/*
 * Names the text ids with which the siege overlays label their state, counts and orders.
 */
#pragma once

namespace CityWarText
{
enum : int
{
    StrongholdSafe = 52,
    StrongholdAttacked = 53,
    StrongholdHostile = 54,
    Commander = 55,
    Appoint = 56,
    OwnSide = 57,
    OtherSide = 59,
    TargetInBattle = 60,
    EndOfTarget = 61,
    UntilBattle = 62,
    BattleLeft = 63,
    TargetInHall = 64,
};
}

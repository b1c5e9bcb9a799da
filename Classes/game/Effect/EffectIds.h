#pragma once

// The effects that the effects' own code knows by their numbers; L and R are for casters who face left and
// right.
namespace EffectId
{
enum : int
{
    QuestTaken = 101,
    QuestDone = 102,
    LevelUp = 112,
    FightingCapacityFire = 113,
    MenuHighlight = 155,
    Busy = 160,

    ArrowRainL = 10114,
    ArrowRainR = 10115,
    ArrowRainFloorL = 10044,
    ArrowRainFloorR = 10045,
    MeteorsL = 10072,
    MeteorsR = 10073,
    MeteorFloorL = 10074,
    MeteorFloorR = 10075,
    MeteorBlastL = 10076,
    MeteorBlastR = 10077,

    ChargedShotHitL = 10054,
    ChargedShotHitR = 10055,
    IceArrowHitL = 10064,
    IceArrowHitR = 10065,
    ChargedBoltHitL = 10202,
    ChargedBoltHitR = 10203,
};
}

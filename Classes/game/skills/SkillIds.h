#pragma once

#include <array>

// The skills that the code knows by their numbers.
namespace SkillId
{
enum : int
{
    // The warrior's; each class's first is its basic attack
    Slash = 10101,
    ThunderRush = 10102,
    RisingDragon = 10103,
    Whirlwind = 10104,
    WindThrust = 10105,
    Thunderclap = 10106,

    // The mage's
    EnergyBolt = 10201,
    FrostSeal = 10202,
    LightningBeam = 10203,
    LightningOrb = 10204,
    FrostNova = 10205,
    MeteorShower = 10206,

    // The archer's
    Shot = 10301,
    MagicArrow = 10302,
    IceArrow = 10303,
    MultipleArrows = 10304,
    EagleWings = 10305,
    ArrowRain = 10306,

    // The monsters'
    GaleDash = 20801,
    Flurry = 20902,
    Spit = 21101,
    SavageCharge = 21102,
    GroundSpikes = 21301,
    Bite = 21401,
    Vines = 21501,
    Swoop = 21601,
    Breath = 21801,
    Volley = 21901,
    Ray = 22001,
    Pillars = 22002,
    Eruption = 22301,
    Barrage = 22501,
    Blink = 22502,
    Blast = 22601,
    Ram = 22701,

    // The world boss's
    FirstSmash = 22901,
    SecondSmash = 22902,
    ThirdSmash = 22903,
    Fist = 22904,
    Stones = 22905,
    Fog = 22906,
    Lightning = 22910,
};

constexpr std::array<int, 3> BasicAttacks{Slash, EnergyBolt, Shot};
}

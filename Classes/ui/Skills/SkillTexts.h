/*
 * Numbers of the texts for the skill window and its tip, in one enum of int that converts by
 * itself when passed to text().
 */
#pragma once

namespace SkillText
{
enum : int
{
    // The window
    Upgraded = 2300,
    WereReset = 2301,
    Title = 2309,
    Shop = 2759,
    Active = 2793,
    Passive = 2794,
    Points = 2795,
    Silver = 2796,
    Books = 2797,
    MpCost = 2798,
    Cooldown = 2799,
    Physical = 2800,
    Magic = 2801,
    PhysicalDamage = 2802,
    MagicDamage = 2803,
    NotLearnt = 2804,
    NextLevel = 2805,
    NeedsLevel = 2806,
    Requirements = 2807,
    NeedsPoints = 2808,
    NeedsSilver = 2809,
    Upgrade = 2810,
    Mastered = 2811,
    PointsOf = 3118,

    // The tip
    TipRequirements = 946,
    TipNextLevel = 947,
    TipThisLevel = 948,
    // Stands in the tip's row for the prior skill when the next level asks for none.
    None = 1171,
    TipLevel = 2302,
    TipPoints = 2303,
    TipPriorSkill = 2304,
    TipMpCost = 2305,
    TipCooldown = 2306,
    TipMagicDamage = 2307,
    TipPhysicalDamage = 2308,
};
}

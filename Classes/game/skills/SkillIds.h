#pragma once

// The skills that the code knows by their numbers.
namespace SkillId
{
enum : int
{
    // The basic attacks
    Slash = 10101,
    EnergyBolt = 10201,
    Shot = 10301,

    Xuanfengzhan = 10104,
};
}

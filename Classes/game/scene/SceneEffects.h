#pragma once

namespace SceneEffect
{
enum : int
{
    Drop = 140,
    Healing = 178,
    Mana = 179,
    LowHp = 1000,   // an edge of the screen
};

// Loaded with the hero.
constexpr int OfTowns[] = {101, 102, 155, 180, 181};
constexpr int OfFights[] = {10116, 10117, 163, Healing, Mana};
}

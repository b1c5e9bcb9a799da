#pragma once

#include "common/Texts.h"

// What the player reads when a buff of his talisman saves him.
namespace BuffText
{
enum : int
{
    GodMode = 14809,
    Regenerated = 14810,
};
}

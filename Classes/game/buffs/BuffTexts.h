#pragma once

#include "common/Texts.h"

// What the last stands say.
namespace BuffText
{
enum : int
{
    GodMode = 14809,
    Regenerated = 14810,
};
}

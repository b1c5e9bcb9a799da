#pragma once

#include "common/Texts.h"

// The texts of the loading screen.
namespace LoadingText
{
enum : int
{
    Town = 1721,
    Battle = 1722,
};
}

#pragma once

#include "common/MessageSystem.h"

// The notices of the buses that the code knows by name, and what their pointer leads to.

namespace NetNotice
{
enum : int
{
    ServerClock = 31,   // CReadNetData
};
}

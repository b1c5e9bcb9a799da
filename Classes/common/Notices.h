#pragma once

#include "common/MessageSystem.h"

// The notices of the buses that the code knows by name, and what their pointer leads to.

namespace AppNotice   // "APP"
{
enum : int
{
    Start,   // the game begins
    Pause,   // it goes to the background
    Resume,
};
}

namespace NetNotice
{
enum : int
{
    ServerClock = 31,   // CReadNetData
};
}

/*
 * Holds the arithmetic of sweeps and reads or clears the one reported at the login, which counts
 * as pending while its dungeon id is not 0.
 */
#include "ui/Copy/sweeps/SweepRules.h"

#include "game/vip/VIPMediator.h"
#include "game/world/OwnPlayer.h"

namespace
{
constexpr int Minute = 60;
}

bool hasFastSweep(FastFrom level)
{
    return getPlayerVipLevel() >= int(level);
}

int secondsToSweep(int rounds, FastFrom level)
{
    // The clamp keeps rounds * 60 within an int.
    return std::clamp(rounds, 0, INT_MAX / Minute) * (hasFastSweep(level) ? 1 : Minute);
}

int priceToFinishSweep(int secondsLeft)
{
    // 60 seconds cost 2 and 61 cost 4.
    return secondsLeft <= 0 ? 0 : 2 * ((secondsLeft - 1) / Minute + 1);
}

bool isOfflineSweepPending()
{
    return player().copyClear.copyId != 0;
}

int getOfflineSweepSeconds()
{
    return player().copyClear.remainTime;
}

void forgetOfflineSweep()
{
    player().copyClear.copyId = 0;
}

#pragma once

// From this VIP level on a round of such a sweep takes a second instead of a minute.
enum class FastFrom
{
    Dungeon = 2,
    Room = 3,
    Chapter = 6,
};

bool hasFastSweep(FastFrom level);
int secondsToSweep(int rounds, FastFrom level);
int priceToFinishSweep(int secondsLeft);   // in gold, for each minute that has begun

// The sweep that the server has reported at the login, until its window is done with it.
bool isOfflineSweepPending();
int getOfflineSweepSeconds();
void forgetOfflineSweep();

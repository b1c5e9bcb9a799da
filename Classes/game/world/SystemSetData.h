#pragma once

#include <cstdint>

// The player's settings. The file "music.info" holds them as they lie here.
struct SystemSetData
{
    int32_t soundOff;                   // 1: off
    int32_t musicVolume, soundVolume;   // per cent
    int32_t playersShown;               // in a town: 0 all, 1 at most 30, 2 none but the player
    // Texts of '0' and '1', one for each kind of spending; the second is that of the settings page while it
    // is open.
    char consumptionTips[255], editedConsumptionTips[255];
    char unused[2];

    void load();   // all that the file holds; without one the sound is on and loud
    void save() const;
};
static_assert(sizeof(SystemSetData) == 528);

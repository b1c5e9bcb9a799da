#pragma once

#include "game/records/CityWarRecords.h"
#include "ui/WorldBoss/EventHud.h"

// The overlay of a siege's hall: the war map, the commander and his target.
class CityWarUI : public EventHud
{
public:
    static CityWarUI* create(const CityWarInfo& info);
    bool init(const CityWarInfo& info);

    static CityWarInfo* getCityWarInfo() { return &CityWarInfo::last(); }
    static void askForHall();   // of the last battlefield, after a death or for a retreat

private:
    void onWarMapButton();
    void passGate(const Npc* gate) override;
};

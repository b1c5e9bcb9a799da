#pragma once

#include "ui/Copy/results/StageResult.h"

// How a fight of players has ended. It stays until the server has taken the player out of the scene, for
// which it keeps asking.
class AthleticsReward : public StageResult
{
public:
    static AthleticsReward* create();
    bool init() override;

    // One of these fills it from the server's packet.
    void setReward(void* packet);         // of the arena, with the points that it brings or costs
    void setActionReward(void* packet);   // of an activity, with the opponent's name
    void setCityFightReward(void* packet);

private:
    Outcome showOutcome(void* packet);
};

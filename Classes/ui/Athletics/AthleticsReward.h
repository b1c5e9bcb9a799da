#pragma once

#include "ui/Copy/results/StageResult.h"

class CReadNetData;

// How a fight of players has ended. It stays until the server has taken the player out of the scene, for
// which it keeps asking.
class AthleticsReward : public StageResult
{
public:
    static AthleticsReward* create();
    bool init() override;

    // One of these fills it from the server's packet.
    void setReward(const CReadNetData& packet);   // of the arena, with the points that it brings or costs
    void setActionReward(const CReadNetData& packet);   // of an activity, with the opponent's name
    void setCityFightReward(const CReadNetData& packet);

private:
    Outcome showOutcome(const CReadNetData& packet);
};

#pragma once

#include "ui/Copy/results/StageGoods.h"

namespace proto::getPlayerExpedition
{
class PlayerExpedition;
}

// How far the player has come on the expedition.
struct PlayerExpedition
{
    static constexpr int Tiers = 7;

    void parser(const proto::getPlayerExpedition::PlayerExpedition& message);
    bool mustFight() const { return level == maxAutoLevel + 1; }   // earlier stages are only passed
    bool mayRest() const { return refreshTimes > 0 && level > 1; }
    int getDungeonId(int stage) const;   // of this tier, counted from 0

    int parentLevel = 1;    // the tier
    int level = 1;          // the stage in it
    int maxAutoLevel = 0;   // the best one that he has cleared
    int refreshTimes = 0;   // rests left
    StageGoods goods;       // of the current stage
};

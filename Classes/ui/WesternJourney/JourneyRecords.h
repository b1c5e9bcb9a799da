#pragma once

#include "ui/Copy/results/StageGoods.h"

namespace proto::PlayerValleysWar
{
class PlayerValleysWar;
class ValleysData;
}

// A stage of the western journey, and the copy of a player who guards it.
struct FightPlayerData
{
    enum State : int
    {
        Open,
        Won,   // its reward waits
        Taken,
        Locked,
    };

    void parser(const proto::PlayerValleysWar::ValleysData& message);

    int occupation = 0, sex = 0, level = 0, fight = 0;
    std::string nickName, armyName;
    StageGoods rewards;
    int rewardType = 0;   // its box is of copper (0), silver (1) or gold
    State state = Open;
};

// The player's whole journey.
struct PlayerValleysWarData
{
    void parser(const proto::PlayerValleysWar::PlayerValleysWar& message);
    bool hasStage(int index) const { return index >= 0 && index < std::ssize(stages); }
    bool takeReward(int index);   // true when that has opened the next stage, which is the current one then

    int maxLayer = 0;   // the number of stages, as titles tell it
    std::vector<FightPlayerData> stages;
    int leaveCount = 0;   // attempts
    int currLayer = 0;    // an index
    int leaveHp = 0;      // per cent
};

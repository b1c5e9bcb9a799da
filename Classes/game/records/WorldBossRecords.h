#pragma once

#include "proto/GetWorldBossInfoProto.fwd.h"
#include "proto/GetWorldBossRangeProto.fwd.h"

#include <string>
#include <vector>

// How the fight against the world boss stands for the hero. Times are seconds.
struct WorldBossInfo
{
    enum Status : int
    {
        Fighting = 1,
        Over,
    };

    int status = 0;
    int continueTime = 0;   // until the event ends
    int revivalTime = 0;    // until the dead hero revives by himself
    int revivalBindGold = 0;
    int waitTime = 0;               // until the gate opens
    int starAdd = 0, goldAdd = 0;   // the prices of an inspiration
    int maxBlood = 0, currBlood = 0;
    std::string bossName;
    int bossHead = 0;
    int fightAdd = 0;   // per cent by which inspirations have raised the hero's attack
    int hurtSub = 0;

    void parser(const proto::getWorldBossInfo::WorldBossInfo& message);
};

struct GetWorldBossInfo
{
    // The last one. It outlasts the hall, since its bonus counts in the fight.
    static GetWorldBossInfo& last();

    WorldBossInfo bossInfo;

    void parser(const proto::getWorldBossInfo::GetWorldBossInfo& message);
};

struct BossRange   // a player's part in the boss's wounds
{
    int playerBaseId = 0;
    std::string nickName;
    int killBlood = 0;
    int killRate = 0;   // hundredths of a per cent

    void parser(const proto::getWorldBossRange::PlayerBossRange& message);
};

struct GetWorldBossRange
{
    std::vector<BossRange> playerBossRangeList;   // the leaders in their order, and last the hero

    void parser(const proto::getWorldBossRange::GetWorldBossRange& message);
};

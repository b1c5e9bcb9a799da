/*
 * Reads the state of the world boss event and the ranking of those who wounded the boss.
 */
#include "game/records/WorldBossRecords.h"

#include "game/records/ReadList.h"
#include "proto/GetWorldBossInfoProto.pb.h"
#include "proto/GetWorldBossRangeProto.pb.h"

void WorldBossInfo::parser(const proto::getWorldBossInfo::WorldBossInfo& message)
{
    status = message.status();
    continueTime = message.continuetime();
    revivalTime = message.revivaltime();
    revivalBindGold = message.revivalbindgold();
    waitTime = message.waittime();
    starAdd = message.staradd();
    goldAdd = message.goldadd();
    maxBlood = message.maxblood();
    currBlood = message.currblood();
    bossName = message.bossname();
    bossHead = message.bosshead();
    fightAdd = message.fightadd();
    hurtSub = message.hurtsub();
}

GetWorldBossInfo& GetWorldBossInfo::last()
{
    // Built at the first call and shared by all callers, so bind it to a reference, or changes go
    // to a copy. Until something is parsed, status is 0, neither Fighting nor Over.
    static GetWorldBossInfo info;
    return info;
}

void GetWorldBossInfo::parser(const proto::getWorldBossInfo::GetWorldBossInfo& message)
{
    bossInfo.parser(message.bossinfo());
}

// Filled by position: killBlood and killRate are both ints, so swapping them would still compile.
// A killRate of 1234 means 12.34 per cent.
void BossRange::parser(const proto::getWorldBossRange::PlayerBossRange& message)
{
    *this = {message.playerbaseid(), message.nickname(), message.killblood(), message.killrate()};
}

void GetWorldBossRange::parser(const proto::getWorldBossRange::GetWorldBossRange& message)
{
    readList(playerBossRangeList, message.playerbossrangelist());
}

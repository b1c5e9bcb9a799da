#pragma once

#include "proto/NewFightProto.fwd.h"

#include <vector>

class CDecoderStandard;

// What the server tells of the walks, attacks and hits of others: as typed values, or in a new fight as
// protobuf. The types of actors are those of Actor::EActorType, times are milliseconds on the server's clock.
// Walks count y from the map's upper edge until GameMediator has turned them over, attacks and hits from the
// lower edge.

struct UnsynchTargetMove   // a move without a time
{
    int moverId = 0;
    char moverType = 0;
    short x = 0, y = 0;
    char direction = 0;
    int sceneId = 0;

    void parser(CDecoderStandard& body);
};

struct AttackSynch
{
    int attackerId = 0;
    int attackerType = 0;
    int skillId = 0;
    int stage = 0;
    int dir = 0;
    int x = 0, y = 0;
    double startTime = 0, endTime = 0;
    double effectStartTime = 0;
    double effectLateness = 0;   // milliseconds since then, once the cast is replayed or echoed
    int zOrder = 0;   // of the effect
    int flag = 0;
    bool castSuccess = false;

    void parser(CDecoderStandard& body);
    void parser(const proto::newFight::AttackSync& message);
};

struct SynchTargetMove   // a walk with its times, or its end
{
    int moverId = 0;
    char moverType = 0;
    short startX = 0, startY = 0;
    double startTime = 0;
    short endX = 0, endY = 0;
    double endTime = 0;
    int direction = 0;
    int stop = 0;
    int flag = 0;
    int sceneId = 0;

    void parser(CDecoderStandard& body);
    void parser(const proto::newFight::WalkSync& message);
    void copyData(const AttackSynch* attack);   // becomes a stop at the attack's place
};

struct HurtSyncData   // one hit that one actor takes
{
    int attackerId = 0;
    int attackerType = 0;
    int skillId = 0;
    int hurterId = 0;   // who is hit
    int hurterType = 0;
    float hurtPosX = 0, hurtPosY = 0;
    int hurtValue = 0;
    int hurtType = 0;
    int dir = 0;
    bool isDead = false;
    int buffId = 0;
    int flag = 0;
    float hurtTime = 0;
    float flyHeight = 200, secondFlyHeight = 10;
    float targetX = 0, targetY = 0;   // where he is thrown
    int remainHp = 0;
    bool isCritical = false;

    void parser(const proto::newFight::HurtSyncData& message);
};

struct HurtSynch   // the hits of one attack
{
    int attackerId = 0;
    int attackerType = 0;
    int skillId = 0;
    std::vector<HurtSyncData> syncDatas;

    void parser(CDecoderStandard& body);
    void parser(const proto::newFight::HurtSync& message);
};

struct UpdateHp
{
    int playerId = 0;
    int change = 0;

    void parser(CDecoderStandard& body);
};
using UpdateMp = UpdateHp;

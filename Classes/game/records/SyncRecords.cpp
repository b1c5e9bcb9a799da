/*
 * Reads walks, attacks, hits and health changes from two forms into the same records: typed values
 * taken one by one from a decoder, or protobuf messages of a new fight. In the typed form the
 * order of the reads is the format itself. Its attack and hit types are shifted to count from 0,
 * while protobuf types are taken as they come.
 */
#include "game/records/SyncRecords.h"

#include "common/files/Json.h"
#include "net/common/DecoderStandard.h"
#include "proto/NewFightProto.pb.h"

#include <algorithm>
#include <cmath>

namespace
{
// The fold over the comma runs from left to right, so the arguments at each call must stand in the
// message's order.
void readAll(CDecoderStandard& body, auto&... values)
{
    (body.read(values), ...);
}

// Converting NaN or a float beyond short's range is undefined, and clamp alone would let NaN
// through. 40000 becomes 32767, and -12.7 becomes -12.
short wholePoints(float place)
{
    return std::isnan(place) ? 0 : short(std::clamp<float>(place, INT16_MIN, INT16_MAX));
}

// In attacks and hits the types count from 1, in walks and in "flagId" from 0.
int actorType(int typed)
{
    // 1 becomes 0 and 2 becomes 1; 0 and anything negative end as -1, which is no type.
    return std::max(typed, 0) - 1;
}
}

void UnsynchTargetMove::parser(CDecoderStandard& body)
{
    sceneId = 0;
    readAll(body, moverId, moverType, x, y, direction, sceneId);
}

// Starts from a fresh record, because this form brings no start time, flag or effect data. It has
// no field for a failed cast either, so each one counts as successful.
void AttackSynch::parser(CDecoderStandard& body)
{
    *this = {.castSuccess = true};
    readAll(body, attackerId, attackerType, skillId, stage, dir, x, y, endTime);
    attackerType = actorType(attackerType);
}

void AttackSynch::parser(const proto::newFight::AttackSync& message)
{
    attackerId = message.attackerid();
    attackerType = message.attackertype();
    skillId = message.skillid();
    stage = message.stage();
    dir = message.dir();
    // The fields are ints, but the limit to short's range lets copyData narrow a parsed place
    // without loss.
    x = wholePoints(message.x());
    y = wholePoints(message.y());
    startTime = message.starttime();
    endTime = message.endtime();
    effectStartTime = message.effectparam().starttime();
    zOrder = message.effectparam().zorder();
    flag = message.flag();
    castSuccess = message.castsuccess();
}

void SynchTargetMove::parser(CDecoderStandard& body)
{
    // This form sends both as chars, while the record holds ints, so they are read into locals and
    // widened afterwards.
    char facing = 0, stops = 0;
    sceneId = 0;
    readAll(body, moverId, moverType, startX, startY, startTime, endX, endY, endTime);
    readAll(body, facing, stops, flag, sceneId);
    direction = facing;
    stop = stops;
}

void SynchTargetMove::parser(const proto::newFight::WalkSync& message)
{
    moverId = message.walkerid();
    moverType = char(message.walertype());
    startX = wholePoints(message.startx());
    startY = wholePoints(message.starty());
    startTime = message.starttime();
    endX = wholePoints(message.endx());
    endY = wholePoints(message.endy());
    endTime = message.endtime();
    direction = message.direction();
    stop = message.stop();
    flag = message.flag();
    sceneId = message.sceneid();
}

// Start and end coincide in place and time, which makes a walk of no length. y is copied unturned,
// so it counts from the lower edge as in attacks. sceneId keeps its value.
void SynchTargetMove::copyData(const AttackSynch* attack)
{
    moverId = attack->attackerId;
    moverType = char(attack->attackerType);
    startX = endX = short(attack->x);
    startY = endY = short(attack->y);
    startTime = endTime = attack->startTime;
    direction = attack->dir;
    stop = 1;
    flag = attack->flag;
}

// Leaves attackerId, attackerType and skillId alone, since they belong to the whole attack;
// HurtSynch sets them beforehand.
void HurtSyncData::parser(const proto::newFight::HurtSyncData& message)
{
    hurterId = message.hurterid();
    hurterType = message.hurtertype();
    hurtPosX = message.hurtposx();
    hurtPosY = message.hurtposy();
    hurtValue = message.hurtvalue();
    hurtType = message.hurttype();
    dir = message.dir();
    isDead = message.isdead();
    buffId = message.buffid();
    flag = message.flag();
    hurtTime = message.param().hurttime();
    flyHeight = message.param().flyheight();
    secondFlyHeight = message.param().secondflyheight();
    targetX = message.param().targetx();
    targetY = message.param().targety();
    remainHp = message.remianhp();
    isCritical = message.iscritical();
}

// Adds one hit per call and never clears syncDatas, so a reused record keeps its earlier hits.
void HurtSynch::parser(CDecoderStandard& body)
{
    HurtSyncData& hit = syncDatas.emplace_back();
    int x = 0, y = 0, dead = 0, targetX = 0, targetY = 0;
    std::string text;
    readAll(body, hit.hurterId, hit.hurterType, x, y, hit.dir, hit.hurtType, hit.hurtValue, dead);
    readAll(body, targetX, targetY, hit.flag, hit.remainHp, text);
    hit.hurterType = actorType(hit.hurterType);
    hit.hurtPosX = x;
    hit.hurtPosY = y;
    hit.isDead = dead == 1;
    hit.targetX = targetX;
    hit.targetY = targetY;

    const Json::Value more = parseJson(text);
    hit.hurtTime = float(jsonNumber(more, "hurtTime").value_or(0));
    hit.buffId = jsonInt(more, "bufferId").value_or(0);
    hit.skillId = skillId = jsonInt(more, "skillId").value_or(0);
    // Packs the attacker's id and, in the last digit, the type: 12341 is actor 1234 of type 1.
    // That type already counts from 0 and must not go through actorType. With 0 or no value the
    // attacker's fields stay untouched.
    if (const int attacker = jsonInt(more, "flagId").value_or(0); attacker > 0)
    {
        hit.attackerId = attackerId = attacker / 10;
        hit.attackerType = attackerType = attacker % 10;
    }
}

void HurtSynch::parser(const proto::newFight::HurtSync& message)
{
    attackerId = message.attackerid();
    attackerType = message.attackertype();
    skillId = message.skillid();
    // The braces fill the first three fields by position, so HurtSyncData has to go on declaring
    // them first and in this order.
    for (const auto& hit : message.syncdatas())
        syncDatas.emplace_back(HurtSyncData{attackerId, attackerType, skillId}).parser(hit);
}

void UpdateHp::parser(CDecoderStandard& body)
{
    readAll(body, playerId, change);
}

#pragma once

#include "engine/base/Geometry.h"

class Actor;
class BaseSkill;
namespace proto::newFight
{
class HurtSync;
}

// Fights are decided here, so the server has to hear what the local player does in them. Each report looks
// for itself whether the running map wants it.

void net_walkSynch(Actor* actor, const Point& target);

// With stop the walk ends at the target.
void net_walkSynchWithTime(Actor* actor, const Point& target, bool stop, bool flag);

void net_attackSynch(Actor* actor, BaseSkill* skill);

// A hit on an actor. One by a buff has neither skill nor kind nor time.
void net_hurtSynch(
    int skillId, Actor* hurtActor, int hurtType, int hurtValue, float hurtTime, int buffId,
    const Point& target);

// All hits of one use of a skill, which the caller has filled in.
void net_hurtSyncWithProtoBuffer(int skillId, Actor* attacker, proto::newFight::HurtSync& hits);

void net_allMonsterHP();

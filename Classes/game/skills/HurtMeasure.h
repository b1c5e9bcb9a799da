#pragma once

class Actor;
class BaseSkill;
struct BattleAttribute;

// How hard one hit is.

// The damage; 0 is a miss, which leaves the flag as it was.
int getHurtValue(Actor* attacker, Actor* target, const BaseSkill* skill, bool& critical);
int getHurtValue(
    const BaseSkill* skill, const BattleAttribute& attacker, const BattleAttribute& target, bool& critical);
int shareOfDamage(const BaseSkill* skill, int damage, int targetLevel);   // for one hit of several

int getHurtType(const BaseSkill* skill, Actor* attacker, Actor* target);   // HurtKinds; none if he endures it
// The side that it comes from.
int getHurtDir(const Actor* attacker, const BaseSkill* skill, const Actor* target);
float getHurtTime(const BaseSkill* skill, int hurtType, Actor* attacker);   // milliseconds of ice or stun

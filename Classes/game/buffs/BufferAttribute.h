#pragma once

#include "game/records/BattleRecords.h"

#include <map>

struct SkillHurtInc
{
    int baseHurt = 0;
    float seniorHurt = 0;
};

struct SkillRangeParam
{
    float rangex = 0, rangey = 0, rangetargetx = 0, rangetargety = 0;
    float attackHeight = 0, attackHeightOffset = 0;
    float range = 0, flyBurstRange = 0;
};

struct SkillConType   // a skill's chance to freeze or to stun
{
    int chance = 0;   // per cent
    int time = 0;     // milliseconds
};

// What an actor's buffs add to its skills, by skill id. An entry stays when its buffs have gone.
struct BufferSkillAttribute
{
    using SkillConTime = std::map<int, int>;               // more milliseconds, by the kind of hurt
    using SkillConTypeMap = std::map<int, SkillConType>;   // by the kind of hurt
    using SkillBuff = std::map<int, int>;                  // a chance in per cent, by buff id

    std::map<int, SkillHurtInc> hurtIncreases;
    std::map<int, int> cooldowns;   // milliseconds
    std::map<int, SkillRangeParam> ranges;
    std::map<int, SkillConTime> controlTimes;
    std::map<int, SkillConTypeMap> controlChances;
    std::map<int, SkillBuff> selfBuffs, enemyBuffs;
};

// What an actor's buffs add to its skills and to itself. They never change its own records.
class BufferAttribute : public BufferSkillAttribute
{
public:
    void alterAttributeWithInc(const BattleAttribute& base, int type, float percent);
    void alterAttributeWithValue(int type, int value);
    void doPlusAttribute(const BattleAttribute& base, BattleAttribute& sum) const;
    void updateSkillInfo(SkillInfo& info) const;
    void resetAll() { *this = {}; }

private:
    BattleAttribute m_bonus;
};

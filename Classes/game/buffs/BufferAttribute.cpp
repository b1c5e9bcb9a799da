/*
 * Keeps the sums that buffs add to an actor's attributes and skills, and lays them over records
 * that the caller passes in. Effects raise or lower `m_bonus` through the two alter methods and
 * write to the skill maps directly, while `doPlusAttribute` and `updateSkillInfo` only read.
 * Taking an effect back is the same call with the opposite sign.
 */
#include "game/buffs/BufferAttribute.h"

#include "common/Saturated.h"
#include "engine/base/Log.h"

namespace
{
using Field = int BattleAttribute::*;

const std::map<int, Field> FieldsByType = {
    {0, &BattleAttribute::occupation},   {1, &BattleAttribute::strength},
    {2, &BattleAttribute::body},         {3, &BattleAttribute::clever},
    {4, &BattleAttribute::sharp},        {5, &BattleAttribute::hp},
    {6, &BattleAttribute::mp},           {7, &BattleAttribute::physicalAttack},
    {8, &BattleAttribute::magicAttack},  {9, &BattleAttribute::physicalDefend},
    {10, &BattleAttribute::magicDefend}, {11, &BattleAttribute::critical},
    {12, &BattleAttribute::tenacity},    {13, &BattleAttribute::penetrate},
    {14, &BattleAttribute::stem},        {15, &BattleAttribute::hit},
    {16, &BattleAttribute::avoid},       {99, &BattleAttribute::level},
};

// Null for an unknown type, which the alter methods test, so such an effect is logged and changes
// nothing.
Field fieldOf(int type)
{
    const auto found = FieldsByType.find(type);
    if (found != FieldsByType.end()) return found->second;
    logLine("BufferAttribute has no Attribute of type %d", type);
    return nullptr;
}

void add(int& sum, double more)   // only its whole part
{
    // Added in 64 bits, because two large ints could overflow before the result is brought back to
    // an int.
    sum = saturated(int64_t(sum) + saturated(more));
}
}

void BufferAttribute::alterAttributeWithInc(const BattleAttribute& base, int type, float percent)
{
    // The share is of `base`, not of the bonus so far: 10 per cent of 200 twice gives 40, not 42.
    if (const Field field = fieldOf(type)) add(m_bonus.*field, float(base.*field) * percent / 100.0);
}

void BufferAttribute::alterAttributeWithValue(int type, int value)
{
    if (const Field field = fieldOf(type)) add(m_bonus.*field, value);
}

void BufferAttribute::doPlusAttribute(const BattleAttribute& base, BattleAttribute& sum) const
{
    // Overwrites the listed fields of `sum` rather than adding to them, so calling it again
    // doesn't count the bonus twice.
    for (const auto& [type, field] : FieldsByType)
        sum.*field = saturated(int64_t(base.*field) + m_bonus.*field);
}

void BufferAttribute::updateSkillInfo(SkillInfo& info) const
{
    // Adds to what `info` already holds, so each record may pass through here once. The division
    // drops part seconds: 1500 milliseconds add 1.
    if (const auto found = cooldowns.find(info.id); found != cooldowns.end())
        add(info.cd, found->second / 1000);
    if (const auto found = ranges.find(info.id); found != ranges.end())
    {
        const SkillRangeParam& more = found->second;
        add(info.rangex, more.rangex);
        add(info.rangey, more.rangey);
        add(info.rangetargetx, more.rangetargetx);
        add(info.rangetargety, more.rangetargety);
        add(info.attackHeight, more.attackHeight);
        add(info.attackHeightOffset, more.attackHeightOffset);
        add(info.range, more.range);
        add(info.flyBurstRange, more.flyBurstRange);
    }
    if (const auto found = hurtIncreases.find(info.id); found != hurtIncreases.end())
    {
        add(info.baseHurt, found->second.baseHurt);
        add(info.seniorHurt, found->second.seniorHurt);
    }
}

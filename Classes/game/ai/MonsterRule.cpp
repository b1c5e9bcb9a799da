/*
 * Decides whether one rule may act now. A cooldown has no timer: it is a start time, which holds()
 * compares with the record's cd and clears once it is over, before it looks at the conditions.
 */
#include "game/ai/MonsterRule.h"

#include "engine/base/Stopwatch.h"
#include "game/actors/Player.h"
#include "game/ai/Sight.h"

bool MonsterRule::isKnown(const AIAction& action)
{
    return action.type == UseSkill || action.type == FixedlyUseSkill;
}

ActionData MonsterRule::getAction() const
{
    const AIAction& action = m_record.action;
    return {
        action.type == UseSkill ? ActionResultType::UseSkill : ActionResultType::FixedlyUseSkill,
        action.skillId};
}

void MonsterRule::setCooling(bool cooling)
{
    m_coolingSince = cooling ? std::optional(stopwatchMilliseconds()) : std::nullopt;
}

bool MonsterRule::holds(const Actor* monster)
{
    if (m_coolingSince && stopwatchMilliseconds() - *m_coolingSince > m_record.cd) setCooling(false);
    if (isCooling() || !livingHero() || monster->isDeath()) return false;
    return std::ranges::all_of(
        m_record.condition, [&](AICondition condition) { return isSatisfied(condition, monster); });
}

bool MonsterRule::isSatisfied(AICondition condition, const Actor* monster) const
{
    const int value = condition.value;
    switch (condition.type)
    {
    case WarnRange:
        return (value == 0 || value == 1) && isWithin(monster, livingHero(), m_noticeRange);
    case KeepDistance:
        return isWithin(monster, livingHero(), value);
    case AppoinHP:
        // Widened because HP times 100 may exceed an int. The percentage is rounded down: 309 of
        // 1000 HP count as 30, so a value of 30 still holds. A maximum of 0 fails before the
        // division.
        return monster->getMaxHP() > 0 && value >= int64_t(monster->getHP()) * 100 / monster->getMaxHP();
    case AiFinish:
        return false;
    default:
        return true;
    }
}

#pragma once

#include "game/records/BattleRecords.h"

#include <optional>

class Actor;

enum class ActionResultType : int
{
    UseSkill = 1,
    FixedlyUseSkill,
};

// What a rule that holds leaves to do.
struct ActionData
{
    ActionResultType type = ActionResultType::UseSkill;   // unused
    int skillId = 0;
};

// When its conditions hold, and it does not cool down, a skill may be used.
class MonsterRule
{
public:
    enum ActionType : int
    {
        UseSkill = 2001,
        FixedlyUseSkill,
    };
    enum MonsterConditionType : int   // others ask for nothing
    {
        WarnRange = 1001,   // the hero is within the range of notice
        KeepDistance,       // or within so many points
        AppoinHP,           // the monster is down to so many per cent
        AiFinish = 1007,    // never
    };

    static bool isKnown(const AIAction& action);
    MonsterRule(const MonsterAi& record, int noticeRange) : m_record(record), m_noticeRange(noticeRange) {}

    int getId() const { return m_record.id; }
    int getNextId() const { return m_record.next; }   // of the rule that is looked at when this one holds
    ActionData getAction() const;

    bool holds(const Actor* monster);   // ends a cooldown that is over
    bool isCooling() const { return m_coolingSince.has_value(); }
    void setCooling(bool cooling);

private:
    bool isSatisfied(AICondition condition, const Actor* monster) const;

    MonsterAi m_record;
    int m_noticeRange;
    std::optional<int64_t> m_coolingSince;   // milliseconds
};

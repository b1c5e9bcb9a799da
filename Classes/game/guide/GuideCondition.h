#pragma once

#include "game/guide/GuideIds.h"

#include <vector>

// Something that must be so for a step of a guide to start or to finish. It listens to nothing: it looks at
// the game whenever it is asked.
struct GuideCondition
{
    ConditionType_Enum type{};
    int value = 0;
    int uiid = 0;      // the window, where the value is an element
    int skillid = 0;   // where the value is a skill's level

    bool isKnown() const;
    bool isAboutQuest() const;
    bool IsSatisfied() const;
};

// Holds when all plain conditions do, and one of the alternatives if there are any. An empty one never holds.
struct ConditionBaseStructData
{
    std::vector<GuideCondition> plain, alternatives;

    bool IsAllConditionSatisfied() const;
    bool has(ConditionType_Enum type) const;
};

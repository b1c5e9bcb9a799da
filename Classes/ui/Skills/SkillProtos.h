#pragma once

#include <vector>

class CReadNetData;

struct SkillProtos   // a skill of the player
{
    int playerSkillId = 0;
    int skillId = 0;
    int skillLevel = 0;   // 0: not learnt
};

// In the order of the reply. The reply to an upgrade has the same form, and lists only the changed skills.
std::vector<SkillProtos> readSkills(const CReadNetData& packet);

constexpr int DamageSkill = 1;   // the type of those that are cast

#pragma once

#include <vector>

class CReadNetData;

struct SkillProtos   // a skill of the player
{
    int playerSkillId = 0;
    int skillId = 0;
    int skillLevel = 0;   // 0: not learnt
};

// In the order of the reply. That to an upgrade lists the changed ones, in the same form.
std::vector<SkillProtos> readSkills(const CReadNetData& packet);

constexpr int DamageSkill = 1;   // the type of those that are cast

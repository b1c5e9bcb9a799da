#pragma once

#include "proto/GetSkillInfoProto.pb.h"

#include <map>

namespace sample
{
struct Hero;

// A skill as a battle's records carry it, from skillBase.xml. A level beyond its highest counts as that.
proto::SkillInfo::SkillInfo skillInfoOf(int skillId, int level = 1);

// What a hero has learnt: hero().state<LearntSkills>(). At first that is the basic attack, and for the
// veteran all.
struct LearntSkills
{
    explicit LearntSkills(const Hero& hero);
    LearntSkills(int occupation, int heroLevel);   // all that such a player can know

    // To a player's record for a battle or a duel.
    void addTo(auto& player) const
    {
        for (const auto& [id, level] : levels) *player.add_skilllist() = skillInfoOf(id, level);
    }

    std::map<int, int> levels;   // by skill id
};

// The quick slots: first those for skills, then two for potions.
constexpr int SkillSlots = 6;
void fillSlot(Hero& hero, int position, int id, int level = 0);

inline int basicAttackOf(int occupation)   // his other five follow it
{
    return 10001 + 100 * occupation;
}
}

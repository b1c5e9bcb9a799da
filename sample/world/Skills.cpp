/*
 * Turns the rows of the skill table into the records that battles need, works out what a hero
 * knows, and fills his quick slots. A skill's row has the columns common to its levels, and each
 * child is one level, so a record is put together from both.
 */
#include "sample/world/Skills.h"

#include "sample/world/Hero.h"
#include "sample/world/Tables.h"

namespace sample
{
namespace
{
const Row& skills()
{
    return table("config/skillBase");
}

// By stage and frame of a cast.
std::string inEveryFrame(const std::string& value)
{
    // One stage is the value 24 times with commas between, and three equal stages are joined by
    // '#': 72 values in all.
    constexpr int MostFrames = 24;
    std::string stage = value;
    for (int frame = 1; frame < MostFrames; ++frame) stage += ',' + value;
    return stage + '#' + stage + '#' + stage;
}

// The columns are called like the fields, but for their capitals.
void copyColumns(const Row& row, google::protobuf::Message& message)
{
    for (const auto& [column, value] : row.attributes)
    {
        std::string name = column;
        for (char& letter : name) letter = char(std::tolower(letter));
        const auto* field = message.GetDescriptor()->FindFieldByLowercaseName(name);
        // Columns for which the message has no field are passed over.
        if (!field) continue;
        // Whatever isn't a string is set as an int32, so a matching field of another type would
        // make protobuf abort.
        if (field->type() == field->TYPE_STRING)
            message.GetReflection()->SetString(&message, field, value);
        else
            message.GetReflection()->SetInt32(&message, field, row.number(column));
    }
}
}

proto::SkillInfo::SkillInfo skillInfoOf(int skillId, int level)
{
    proto::SkillInfo::SkillInfo info;
    info.set_id(skillId);
    const Row* skill = skills().find(skillId);
    // Without levels the clamp below would have an upper bound of 0 under its lower one of 1, so
    // only the id is filled in.
    if (!skill || skill->children.empty()) return info;
    info.set_level(std::clamp(level, 1, int(skill->children.size())));
    copyColumns(*skill, info);
    // Level 1 is the first child. Its columns come second and so replace the skill's of the same
    // name.
    copyColumns(skill->children[info.level() - 1], info);
    if (skill->number("endure")) info.set_invincibility(inEveryFrame(skill->text("endure")));
    return info;
}

LearntSkills::LearntSkills(int occupation, int heroLevel)
{
    for (const Row& skill : skills().children)
    {
        // The division compares ids by the hundred: occupation 1 has the basic attack 10101, and
        // so the ids from 10100 to 10199.
        if (skill.number("id") / 100 != basicAttackOf(occupation) / 100 || skill.number("by")) continue;
        // Each level within the hero's reach replaces the one before, so the rows must ascend for
        // the highest to remain.
        for (const Row& level : skill.children)
            if (level.number("studyLevel") <= heroLevel) levels[skill.number("id")] = level.number("value");
    }
}

LearntSkills::LearntSkills(const Hero& hero) : LearntSkills(hero.base.occupation(), hero.level())
{
    if (!hero.isVeteran()) levels = {{basicAttackOf(hero.base.occupation()), 1}};
}

void fillSlot(Hero& hero, int position, int id, int level)
{
    constexpr int Skill = 1, Potion = 2;
    auto& slot = *hero.slots.add_playersetting();
    slot.set_playersettingid(position);
    slot.set_playerbaseid(hero.id());
    slot.set_position(position);
    slot.set_settingtype(position <= SkillSlots ? Skill : Potion);
    slot.set_settingid(id);
    slot.set_level(level);
}
}

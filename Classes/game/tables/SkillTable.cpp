/*
 * Keeps the skill table and joins a skill's shared data with those of one level into a SkillProp,
 * returned by value. getSkillState builds on that, and the last two functions make icons.
 */
#include "game/tables/SkillTable.h"

#include "common/text/Format.h"
#include "engine/scene/Sprite.h"
#include "game/records/PlayerData.h"
#include "game/tables/CParseData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/widgets/Looks.h"

Table<SkillData>& World::getSkillPropMap()
{
    static Table<SkillData> skills;
    return skills;
}

SkillProp getSkillProp(int skillId, int level)
{
    const SkillData* skill = World::getSkillPropMap().find(skillId);
    if (!skill) return {};
    SkillProp prop{*skill, {}, int(skill->levels.size())};
    // Level 1 lies at place 0, and level 0 borrows it. A negative level becomes a huge place and
    // so counts as missing.
    const std::size_t place = level ? std::size_t(level) - 1 : 0;
    const bool isThere = place < skill->levels.size();
    if (isThere) static_cast<SkillLvData&>(prop) = skill->levels[place];
    // Level 0 must not keep the value 1 of the borrowed level, as 0 means not learnt. A missing
    // level, say 12 of 10, keeps its number but costs nothing.
    if (!isThere || level == 0) prop.value = level;
    return prop;
}

int getSkillState(int skillId)
{
    const SkillProp first = getSkillProp(skillId, 1);
    const bool learnable = player().techPoint >= first.sp && player().level >= first.studyLevel;
    return (first.value ? 2 : 0) + learnable;
}

Sprite* getSkillSpriteIcon(int icon)
{
    return orRoom(Sprite::create(formatText("skillUi/%d.png", icon)), {78, 78});
}

Sprite* getSkillSpriteIconBig(int icon)
{
    return orRoom(Sprite::create(formatText("skillUi/%d_1.png", icon)), {104, 104});
}

#pragma once

#include "common/files/XmlFields.h"

#include <string>
#include <vector>

class Sprite;

struct SkillLvData   // what a level of a skill takes and does
{
    int value = 0;                                // 0: not learnt yet
    int studyLevel = 0, costSilver = 0, sp = 0;   // what learning it takes; sp are skill points
    std::string costItem;
    int baseHurt = 0, SeniorHurt = 0;
    int mpConsume = 0, cd = 0, sing = 0;
    int buffer = 0, bufferTime = 0, bufferData = 0;
    std::string description;

    void parse(const xmlNode* row)
    {
        readAttributes(
            row, FIELDS(
                     value, studyLevel, costItem, costSilver, sp, baseHurt, SeniorHurt, mpConsume, cd, sing,
                     buffer, bufferTime, bufferData, description));
    }
};

struct SkillBase   // what all levels of a skill share
{
    int id = 0;
    std::string name;
    int type = 0, style = 0;
    int priorSkill = 0;   // must be learnt before
    int target = 0, condition = 0;
    int attackHeightOffset = 0, attackHeight = 0;
    int rangetype = 0, range = 0, speed = 0;
    int rangetargetx = 0, rangex = 0, rangetargety = 0, rangey = 0;
    int isInvincibility = 0;
    int action = 0;   // the caster's animation
    int icon = 0;

    // Effects, facing left and right; 0 for none
    int attackOneselfEffect_L = 0, attackOneselfEffect_R = 0;
    int trajectoryEffect_L = 0, trajectoryEffect_R = 0;
    int uattackFloorEffect_L = 0, uattackFloorEffect_R = 0;
    int uattackOneselfEffect_L = 0, uattackOneselfEffect_R = 0;
    int attackFloorEffect_L = 0, attackFloorEffect_R = 0;
};

struct SkillData : SkillBase
{
    std::vector<SkillLvData> levels;   // from level 1

    void parse(const xmlNode* row)
    {
        readAttributes(
            row, FIELDS(
                     id, name, type, style, priorSkill, target, attackHeightOffset, attackHeight, rangetype,
                     isInvincibility, range, speed, rangetargetx, rangex, rangey, rangetargety, condition,
                     action, icon, attackOneselfEffect_L, attackOneselfEffect_R, trajectoryEffect_L,
                     trajectoryEffect_R, uattackFloorEffect_L, uattackFloorEffect_R, uattackOneselfEffect_L,
                     uattackOneselfEffect_R, attackFloorEffect_L, attackFloorEffect_R));
        parseRows(row, "level", levels);
    }
};

struct SkillProp : SkillBase, SkillLvData   // a skill at one level
{
    int levelCount = 0;
};

// At level 0 a skill costs and does what it will at level 1. A level or a skill that there isn't costs and
// does nothing.
SkillProp getSkillProp(int skillId, int level);

// Odd when the player may learn the skill now; 2 or more when its first level is one that is learnt.
int getSkillState(int skillId);   // unused

Sprite* getSkillSpriteIcon(int icon);   // never null
Sprite* getSkillSpriteIconBig(int icon);

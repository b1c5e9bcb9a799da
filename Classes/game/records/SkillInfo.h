#pragma once

#include "proto/GetSkillInfoProto.fwd.h"

#include <string>
#include <vector>

// A skill as one actor has it in a battle. Times are in milliseconds, distances in design points.
struct SkillInfo
{
    static constexpr int Passive = 2;   // the type of those that are never cast

    int id = 0;
    std::string name;
    int type = 0;
    int level = 0;
    int style = 0;   // 2: magic

    // Whom it reaches
    int target = 0;
    int rangetype = 0, range = 0;
    int rangetargetx = 0, rangex = 0, rangetargety = 0, rangey = 0;
    int attackHeight = 0, attackHeightOffset = 0;

    // What it takes
    int mpConsume = 0;
    int cd = 0;   // seconds
    int sing = 0;

    // What it does
    int action = 0;   // the animation
    int speed = 0;
    int condition = 0;   // how the hurt react
    int baseHurt = 0;
    int seniorHurt = 0;   // of the attack, in ten-thousandths
    int weakenPer = 0;    // the damage is divided by it
    int buffer = 0, bufferTime = 0, bufferData = 0;
    int negativeTime = 0, stunTime = 0, freezeTime = 0, hangTime = 0;
    int flyBurstRange = 0, flyHeight = 0, secondFlyHeight = 0, knockBackLength = 0;
    int isInvincibility = 0;
    std::vector<std::vector<int>> invincibility;   // by stage and frame of the animation
    std::vector<int> intensity;                    // by stage

    // Effects, facing left and right; 0 for none
    int attackOneselfEffect_L = 0, attackOneselfEffect_R = 0;
    int attackFloorEffect_L = 0, attackFloorEffect_R = 0;
    int trajectoryEffect_L = 0, trajectoryEffect_R = 0;
    int uattackOneselfEffect_L = 0, uattackOneselfEffect_R = 0;   // on those who are hit
    int uattackFloorEffect_L = 0, uattackFloorEffect_R = 0;

    void parser(const proto::SkillInfo::SkillInfo& message);
};

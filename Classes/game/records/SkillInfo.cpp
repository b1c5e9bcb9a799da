/*
 * Copies a skill from its protobuf message into the record that a battle uses. Most values are
 * taken over unscaled, in the units the header gives. Two tables come packed in strings and are
 * split into numbers here, so that their readers can index them by stage.
 */
#include "game/records/SkillInfo.h"

#include "common/text/Split.h"
#include "common/text/ToInt.h"
#include "proto/GetSkillInfoProto.pb.h"

namespace
{
// Keeps the order of the pieces: "3#5" split at "#" gives {3, 5}.
std::vector<int> readNumbers(const std::string& text, const char* separator)
{
    std::vector<int> numbers;
    for (const std::string& piece : SplitStr(text, separator)) numbers.push_back(ToInt(piece));
    return numbers;
}
}

void SkillInfo::parser(const proto::SkillInfo::SkillInfo& message)
{
    id = message.id();
    name = message.name();
    type = message.type();
    level = message.level();
    style = message.style();

    target = message.target();
    rangetype = message.rangetype();
    range = message.range();
    rangetargetx = message.rangetargetx();
    rangex = message.rangex();
    rangetargety = message.rangetargety();
    rangey = message.rangey();
    attackHeight = message.attackheight();
    attackHeightOffset = message.attackheightoffset();

    mpConsume = message.mpconsume();
    // Stays in seconds, unlike the record's other times. Whoever adds milliseconds to it has to
    // convert first: 2 here is 2000.
    cd = message.cd();
    sing = message.sing();

    action = message.action();
    speed = message.speed();
    condition = message.condition();
    baseHurt = message.basehurt();
    seniorHurt = message.seniorhurt();
    weakenPer = message.weakenper();
    buffer = message.buffer();
    bufferTime = message.buffertime();
    bufferData = message.bufferdata();
    negativeTime = message.negativetime();
    stunTime = message.stuntime();
    freezeTime = message.freezetime();
    hangTime = message.hangtime();
    flyBurstRange = message.flyburstrange();
    flyHeight = message.flyheight();
    secondFlyHeight = message.secondflyheight();
    knockBackLength = message.knockbacklength();
    isInvincibility = message.isinvincibility();
    // The stages are appended below, so a second parse would otherwise add them behind the old
    // ones. intensity is assigned as a whole and needs no clearing.
    invincibility.clear();
    // "#" parts the stages and "," the frames within one: "0,1,1#1,0" becomes {{0, 1, 1}, {1, 0}},
    // so invincibility[1][0] is 1. Rows may differ in length, so check a frame against its own
    // row.
    for (const std::string& stage : SplitStr(message.invincibility(), "#"))
        invincibility.push_back(readNumbers(stage, ","));
    intensity = readNumbers(message.intensity(), "#");

    attackOneselfEffect_L = message.attackoneselfeffect_l();
    attackOneselfEffect_R = message.attackoneselfeffect_r();
    attackFloorEffect_L = message.attackflooreffect_l();
    attackFloorEffect_R = message.attackflooreffect_r();
    trajectoryEffect_L = message.trajectoryeffect_l();
    trajectoryEffect_R = message.trajectoryeffect_r();
    uattackOneselfEffect_L = message.uattackoneselfeffect_l();
    uattackOneselfEffect_R = message.uattackoneselfeffect_r();
    uattackFloorEffect_L = message.uattackflooreffect_l();
    uattackFloorEffect_R = message.uattackflooreffect_r();
}

/*
 * Turns a packet into plain skill records, one for each entry of the message; a message without
 * entries gives an empty vector.
 */
#include "ui/Skills/SkillProtos.h"

#include "net/common/ReadNetData.h"
#include "proto/GetPlayerSkillProto.pb.h"

std::vector<SkillProtos> readSkills(const CReadNetData& packet)
{
    const auto message = packet.parse<proto::getPlayerSkill::GetPlayerSkill>();
    std::vector<SkillProtos> skills;
    for (const auto& skill : message.playerskill())
        skills.push_back({skill.playerskillid(), skill.skillid(), skill.skilllevel()});
    return skills;
}

/*
 * Copies the protobuf replies of the siege into plain records, field by field, so that their users
 * need not know the message types. The list parsers append and do not clear, while the one for a
 * single city overwrites every field of its record. Apart from the cap on the fighters at a
 * stronghold, values are taken over as they come.
 */
#include "ui/Siege/SiegeRecords.h"

#include "proto/GetBattlefieldProto.pb.h"
#include "proto/GetFortifiedPointListProto.pb.h"
#include "proto/GetHostCityListProto.pb.h"
#include "proto/GetManorProto.pb.h"
#include "proto/GetMemberListProto.pb.h"

void GetHostCityList::parser(const proto::getHostCityList::GetHostCityList& message)
{
    // The braces fill HostCity by position, so a change in the order of its fields must be matched
    // here.
    for (const auto& city : message.hostcity())
        hostCity.push_back({city.id(), city.name(), city.level(), city.hostid(), city.hostname()});
}

void GetBattlefieldList::parser(const proto::getBattlefieldList::GetBattlefieldList& message)
{
    for (const auto& field : message.battlefield())
        battlefield.push_back(
            {field.id(), field.name(), field.attackname(), field.defendname(), field.attack()});
}

void GetManorProtos::parser(const proto::getManor::Manor& message)
{
    id = message.id();
    name = message.name();
    level = message.level();
    income = message.income();
    hostId = message.hostid();
    hostName = message.hostname();
    fight = message.fight();
    mostAuctionArmyName = message.mostauctionarmyname();
    mostAuctionArmyId = message.mostauctionarmyid();
    // 0 stands for no bid yet: siege::lowestBid then falls back on minAuctionValue.
    mostAuctionValue = message.mostauctionvalue();
    timeType = message.timetype();
    declareWarStartTime = message.declarewarstarttime();
    declareWarEndTime = message.declarewarendtime();
    fightStartTime = message.fightstarttime();
    fightEndTime = message.fightendtime();
    minAuctionValue = message.minauctionvalue();
    stepAuctionValue = message.stepauctionvalue();
}

void GetMemberList::parser(const proto::getMemberList::GetMemberList& message)
{
    for (const auto& one : message.member())
        member.push_back({one.playerbaseid(), one.nickname(), one.level(), one.location(), one.position()});
}

void GetFortifiedPointList::parser(const proto::getFortifiedPointList::GetFortifiedPointList& message)
{
    // Shared by the three lines. Both counts are capped at 5, so 8 attackers are kept as 5, and 3
    // as 3. The values go in by position, and two swapped ints would still compile.
    auto addTo = [](std::deque<FortifiedPoint>& line, const auto& points) {
        for (const auto& point : points)
            line.push_back(
                {point.id(), std::min(point.attacknum(), 5), std::min(point.defendnum(), 5), point.blood(),
                 point.maxblood(), point.host(), point.stonghold(), point.line(), point.armyid(),
                 point.armyname()});
    };
    addTo(up, message.up());
    addTo(middle, message.middle());
    addTo(down, message.down());
}

/*
 * Copies the server's protobuf messages about the army into the game's own structs. parserGetArmy
 * overwrites the whole ArmyData and leaves the nested membership to parserPlayerBaseArmy, which
 * can also be used alone when just that part arrives.
 */
#include "ui/Army/ArmyData.h"

#include "proto/GetArmyEventsProto.pb.h"
#include "proto/GetArmyProto.pb.h"

void parserGetArmy(ArmyData& army, const proto::getArmy::Army& message)
{
    army.id = message.id();
    army.name = message.name();
    army.level = message.level();
    army.owner = message.owner();
    army.armyNumber = message.armynumber();
    army.armyRank = message.armyrank();
    army.develop = message.develop();
    army.notice = message.notice();
    army.description = message.description();
    army.vicePower = message.vicepower();
    army.generalPower = message.generalpower();
    army.memberPower = message.memberpower();
    army.armyFight = message.armyfight();
    army.armyGold = message.armygold();
    parserPlayerBaseArmy(army.playerBaseArmy, message.playerbasearmy());
}

void parserPlayerBaseArmy(PlayerBaseArmy& membership, const proto::getArmy::PlayerBaseArmy& message)
{
    // Assigns a whole new value, so nothing of the former membership survives.
    membership = {
        .playerBaseId = message.playerbaseid(),
        .armyPosition = message.armyposition(),
        .useContribute = message.usecontribute(),
        .armyContribute = message.armycontribute(),
        .forbid = message.forbid(),
        .contributeRanking = message.contributeranking(),
        .isArmyReword = message.isarmyreword()};
}

void parserGetArmyEvent(GetArmyEvent& list, const proto::getArmyEven::GetArmyEvent& message)
{
    list.events.clear();
    // Times arrive in milliseconds: 90500 becomes 90. The division comes before the cast, so that
    // a count too large for int is first brought down to seconds.
    for (const auto& event : message.armyevent())
        list.events.push_back({event.type(), event.event(), int(event.eventtime() / 1000)});
}

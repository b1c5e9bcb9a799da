#pragma once

#include "game/records/PlayerData.h"

#include <string>
#include <vector>

namespace proto::getArmy
{
class Army;
class PlayerBaseArmy;
}
namespace proto::getArmyEven
{
class GetArmyEvent;
}

// An army, and what the player is in it.
struct ArmyData
{
    int id = 0;
    std::string name;
    int level = 0;
    std::string owner;
    int armyNumber = 0;   // of its members
    int armyRank = 0;
    int develop = 0;   // towards the next level
    std::string notice, description;
    int vicePower = 0, generalPower = 0, memberPower = 0;   // see ArmyRights.h
    int armyFight = 0, armyGold = 0;
    PlayerBaseArmy playerBaseArmy;
};

void parserGetArmy(ArmyData& army, const proto::getArmy::Army& message);
void parserPlayerBaseArmy(PlayerBaseArmy& membership, const proto::getArmy::PlayerBaseArmy& message);

struct ArmyEvent
{
    int type = 0;
    std::string event;   // with names as ArmyAnalytic reads them
    int eventTime = 0;   // seconds
};

struct GetArmyEvent
{
    std::vector<ArmyEvent> events;
};

// Replaces the list's events.
void parserGetArmyEvent(GetArmyEvent& list, const proto::getArmyEven::GetArmyEvent& message);

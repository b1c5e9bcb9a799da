#pragma once

#include "net/Refusal.h"
#include "proto/GetArmyActivityListProto.pb.h"
#include "proto/GetArmyEventsProto.pb.h"
#include "proto/GetArmyMemberProto.pb.h"
#include "proto/GetArmyProto.pb.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"

#include <set>

// The hero's army, for as long as he is in it.
namespace sample
{
struct Row;

enum Post
{
    Soldier,
    General,
    Vice,
    Leader
};

enum EventKind
{
    Upgrade = 1,
    Membership,
    Donation,
    OtherEvent
};

using Comrade = proto::getArmyMember::ArmyMember;

struct OwnArmy
{
    OwnArmy() = default;
    explicit OwnArmy(Hero& hero);   // the veteran leads the Iron Wolves

    proto::getArmy::PlayerBaseArmy& own() { return *record.mutable_playerbasearmy(); }
    bool isLed() { return own().armyposition() == Leader; }
    void addEvent(EventKind kind, const std::string& event);

    proto::getArmy::Army record;     // its id is 0 when he is in none
    std::vector<Comrade> comrades;   // all members but the hero
    std::vector<Comrade> applicants;
    std::set<int> muted;
    std::vector<proto::getArmyEven::ArmyEvent> events;   // the oldest first
    proto::getArmyActivityList::GetArmyActivityList buildings;
};

constexpr Refusal ArmyNeedsFunds{MessageId::UpgradeArmy, 4};

OwnArmy& army();
void foundArmy(OwnArmy& army, int id, const std::string& name, int heroId);
bool raiseArmy();                  // by a level, if enough has been given to it
Comrade makeComrade(int number);   // the forty players, and after them as many more as are wanted
std::string nameOfRival(int index);
std::vector<proto::getArmy::Army> rivalArmies();
bool isArmyNameTaken(const std::string& name);

int prosperityOf(const proto::getArmy::Army& army);
const proto::getArmy::Army& armyRecord();   // the hero's, with its power and its rank as they are now
void sendArmy(Connection& client, int messageId);
void sendMembership(Connection& client);
void sendHerosArmy(Connection& client);   // its id and name
void leaveArmy(Connection& client);

std::string heroInEvent();
void sendEvents(Connection& client, int messageId, const std::vector<proto::getArmyEven::ArmyEvent>& events);

const Row& armyRules(const std::string& section);
const Row& levelRules(const std::string& building, int level);   // of an element of jianzhuEXP
}

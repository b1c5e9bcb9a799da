#pragma once

#include "proto/GetBattlefieldProto.fwd.h"
#include "proto/GetFortifiedPointListProto.fwd.h"
#include "proto/GetHostCityListProto.fwd.h"
#include "proto/GetManorProto.fwd.h"
#include "proto/GetMemberListProto.fwd.h"

#include <deque>
#include <string>

// What the windows of the city siege show. `parser` adds to the lists: begin with an empty record.

struct HostCity
{
    int id = 0;
    std::string name;
    int level = 0;
    int hostId = 0;   // the army that holds it
    std::string hostName;
};

struct GetHostCityList
{
    std::deque<HostCity> hostCity;

    void parser(const proto::getHostCityList::GetHostCityList& message);
};

struct Battlefield
{
    int id = 0;
    std::string name, attackName, defendName;
    int attack = 0;
};

struct GetBattlefieldList
{
    std::deque<Battlefield> battlefield;

    void parser(const proto::getBattlefieldList::GetBattlefieldList& message);
};

struct GetManorProtos   // a city, and how it can be won
{
    int id = 0;
    std::string name;
    int level = 0;
    std::string income;
    int hostId = 0;
    std::string hostName;
    int fight = 0;
    std::string mostAuctionArmyName;   // the highest bid for declaring war
    int mostAuctionArmyId = 0, mostAuctionValue = 0;
    int timeType = 0;
    std::string declareWarStartTime, declareWarEndTime;
    std::string fightStartTime, fightEndTime;
    int minAuctionValue = 0, stepAuctionValue = 0;

    void parser(const proto::getManor::Manor& message);
};

struct GetMember
{
    int playerBaseId = 0;
    std::string nickName;
    int level = 0;
    std::string location;
    int position = 0;
};

struct GetMemberList
{
    std::deque<GetMember> member;

    void parser(const proto::getMemberList::GetMemberList& message);
};

struct FortifiedPoint   // a stronghold
{
    int id = 0;
    int attackNum = 0, defendNum = 0;   // players there; more than 5 count as 5
    int blood = 0, maxBlood = 0;
    int host = 0, stonghold = 0, line = 0;
    int armyId = 0;
    std::string armyName;
};

struct GetFortifiedPointList   // three lines of strongholds
{
    std::deque<FortifiedPoint> up, middle, down;

    void parser(const proto::getFortifiedPointList::GetFortifiedPointList& message);
};

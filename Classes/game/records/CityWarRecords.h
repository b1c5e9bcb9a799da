#pragma once

#include "proto/GetLinePointListProto.fwd.h"

#include <string>
#include <vector>

class CReadNetData;

// How the battle for a city stands for the hero. Times are seconds.
struct CityWarInfo
{
    static constexpr int AppointsCommander = 1;

    static CityWarInfo& last();   // outlasts the hall, since the battle goes by it

    int commandRight = 0;   // with any but 0 he may set the target
    int battleTime = 0;     // until the battle ends
    std::string commanderName;
    int targetPointId = 0;   // the stronghold that his side is to go for
    std::string targetPointName;
    int revivalTime = 0;   // until the dead hero revives by himself
    int waitTime = 0;      // until the battle begins
    int revivalCost = 0;
    int battlefieldId = 0;
    int camp = 0;

    void parser(const CReadNetData& packet);
};

struct HoldPoint   // a stronghold in a line
{
    enum Host : int
    {
        Theirs,
        Ours,
    };

    int id = 0;
    int host = 0;

    void parser(const proto::getLinePointList::HoldPoint& message);
};

struct GetLinePointList   // the line in which the hero fights
{
    std::vector<HoldPoint> linePoint;
    int attackNum = 0, defendNum = 0;   // players at his stronghold
    int currentPointId = 0;
    int host = 0;   // who holds the current point

    void parser(const proto::getLinePointList::GetLinePointList& message);
};

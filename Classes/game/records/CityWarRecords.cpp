#include "game/records/CityWarRecords.h"

#include "game/records/ReadList.h"
#include "net/common/ReadNetData.h"
#include "proto/GetLinePointListProto.pb.h"

CityWarInfo& CityWarInfo::last()
{
    static CityWarInfo info;
    return info;
}

void CityWarInfo::parser(const CReadNetData& packet)
{
    *this = {};
    packet.read(
        commandRight, battleTime, commanderName, targetPointId, targetPointName, revivalTime, waitTime,
        revivalCost, battlefieldId, camp);
}

void HoldPoint::parser(const proto::getLinePointList::HoldPoint& message)
{
    id = message.id();
    host = message.host();
}

void GetLinePointList::parser(const proto::getLinePointList::GetLinePointList& message)
{
    readList(linePoint, message.linepoint());
    attackNum = message.attacknum();
    defendNum = message.defendnum();
    currentPointId = message.currentpointid();
    host = message.host();
}

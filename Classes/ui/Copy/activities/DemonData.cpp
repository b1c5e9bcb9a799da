/*
 * Copies the event's protobuf messages field by field into plain records, so that code which draws
 * them needs no protobuf types. DemonData::parser() writes into the existing record and leaves the
 * nested dungeons to readList().
 */
#include "ui/Copy/activities/DemonData.h"

#include "game/records/ReadList.h"
#include "proto/GetDemonProto.pb.h"

// The order must match the members' declaration, because the values are assigned by position.
void DemoCopy::parser(const proto::getArmy::DemoCopy& message)
{
    *this = {message.id(), message.name(), message.sort(), message.status()};
}

void DemonData::parser(const proto::getArmy::DemonData& message)
{
    name = message.name();
    explain = message.explain();
    score = message.score();
    leftTime = message.lefttime();
    freeCount = message.freecount();
    freeMaxCount = message.freemaxcount();
    killTargetCopyCount = message.killtargetcopycount();
    passCopyCount = message.passcopycount();
    resetTotalCount = message.resettotalcount();
    resetTodayCount = message.resettodaycount();
    resetDayMaxCount = message.resetdaymaxcount();
    resetConsume = message.resetconsume();
    tradeHonorRestCount = message.tradehonorrestcount();
    tradeHonorGold = message.tradehonorgold();
    hasHonor = message.hashonor();
    titleId = message.titleid();
    readList(copies, message.copies());
}

/*
 * Keeps the player's item buffs by id, each with the time the server said was left and the
 * stopwatch reading at which it said so.
 */
#include "game/buffs/ItemBuffList.h"

#include "engine/base/Stopwatch.h"
#include "net/common/DecoderStandard.h"
#include "net/common/ReadNetData.h"
#include "proto/GetPlayerBuffListProto.pb.h"

void ItemBuffData::parse(const proto::getPlayerBuffList::PlayerBuff& message, int64_t now)
{
    id = message.id();
    beginTime = message.begintime();
    toldAt = now;
}

void ItemBuffList::parsePlayerBuffList(const proto::getPlayerBuffList::GetPlayerBuffList& message)
{
    clear();
    // One reading serves the whole list, so its entries count from the same moment.
    const int64_t now = stopwatchMilliseconds();
    for (const auto& entry : message.playerbuff())
    {
        ItemBuffData buff;
        buff.parse(entry, now);
        if (buff.beginTime > 0) (*this)[buff.id] = buff;
    }
}

ItemBuffData ItemBuffList::addPlayerBuff(const CReadNetData& packet)
{
    CDecoderStandard body;
    body.initWithString(packet.getBody());
    ItemBuffData buff;
    double time;
    if (!body.read(buff.id) || !body.read(time)) return buff;
    // The limits come before the cast, because a double outside the range of int64_t has no
    // defined conversion.
    buff.beginTime = int64_t(std::fmax(-1e15, std::fmin(time, 1e15)));
    buff.toldAt = stopwatchMilliseconds();
    if (buff.beginTime)
        (*this)[buff.id] = buff;
    else
        erase(buff.id);
    return buff;
}

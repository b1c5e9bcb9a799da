#pragma once

#include "proto/GetPlayerBuffListProto.fwd.h"

#include <cstdint>
#include <map>

class CReadNetData;

struct ItemBuffData   // a buff of the player that comes from an item
{
    int id = 0;
    int64_t beginTime = 0;   // milliseconds that it had left when the server told of it
    int64_t toldAt = 0;      // when that was, in milliseconds of the stopwatch

    void parse(const proto::getPlayerBuffList::PlayerBuff& message, int64_t now);
};

class ItemBuffList : public std::map<int, ItemBuffData>
{
public:
    void parsePlayerBuffList(const proto::getPlayerBuffList::GetPlayerBuffList& message);   // all there are
    // One that comes, or ends when it has no time left.
    ItemBuffData addPlayerBuff(const CReadNetData& packet);
};

#pragma once

#include "proto/GetPlayerBuffListProto.fwd.h"

#include <sys/time.h>

#include <cstdint>
#include <map>

class CReadNetData;

struct ItemBuffData   // a buff of the player that comes from an item
{
    int id = 0;
    int64_t beginTime = 0;   // the time that it had left when the server told of it,
    timeval time{};          // which was then, by the local clock

    void parse(const proto::getPlayerBuffList::PlayerBuff& message, const timeval& now);
};

class ItemBuffList : public std::map<int, ItemBuffData>
{
public:
    void parsePlayerBuffList(const proto::getPlayerBuffList::GetPlayerBuffList& message);   // all there are
    // One that comes, or ends when it has no time left.
    ItemBuffData addPlayerBuff(const CReadNetData& packet);
};

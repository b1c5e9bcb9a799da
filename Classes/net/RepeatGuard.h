#pragma once

#include "net/NetMediator.h"

#include <cstdint>
#include <utility>

// For a request that goes out again and again until it helps. While nothing at all comes from the server, the
// last one may still be on its way: a second one would reach the next scene, and mean something else there.
class RepeatGuard
{
public:
    bool mayAsk()   // true counts as a request
    {
        const uint64_t heard = NetMediator::getInstance()->getRecvByte();
        return std::exchange(m_heard, heard) != heard;
    }

private:
    uint64_t m_heard = UINT64_MAX;   // bytes that had come at the last request
};

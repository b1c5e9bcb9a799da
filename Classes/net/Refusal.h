#pragma once

#include "net/MessageIds.h"
#include "net/common/PacketHead.h"

// Why the server refuses a request: an error of its message, which has a row in ErrorNotices.cpp.
//
//     constexpr Refusal TooPoor{MessageId::BuyOut, 1};
//
// Packets and notices tell it as a number: 36401.
struct Refusal
{
    constexpr Refusal() = default;   // none
    consteval Refusal(MessageId::Id message, int error) : message(message), error(error)
    {
        if (error < 1 || error >= PacketHead::Errors) throw "a packet has no room for this error";
    }
    constexpr operator int() const { return PacketHead{message, error}.getErrorCode(); }

    MessageId::Id message{};
    int error = 0;
};

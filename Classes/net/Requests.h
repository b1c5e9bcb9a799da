#pragma once

#include "net/MessageIds.h"
#include "net/NetMediator.h"
#include "net/common/EncoderStandard.h"

// Requests of plain values, which the server reads one by one: each must have the type that it expects, which
// for some numbers is a text.
//
//     ask(MessageId::MoveToBackpack, itemId, cell);   // the player waits for the reply, at most ten seconds
//     askWithin(15, MessageId::PointsShop, shopId);   // or as many as it says
//     tell(MessageId::PickUpDrop, dropId);            // and here goes on playing
//     tellQuietly(MessageId::ReadMail, mailId);       // the same, left out of the traffic that is counted
//
// The folder requests/ holds those that features share, as functions.

template <class... Values>
void request(bool showWait, MessageId::Id id, const Values&... values)
{
    CEncoderStandard body;
    (body.write(values), ...);
    NetMediator::getInstance()->sendPack(id, &body, showWait);
}

template <class... Values>
void ask(MessageId::Id id, const Values&... values)
{
    request(true, id, values...);
}

template <class... Values>
void askWithin(int seconds, MessageId::Id id, const Values&... values)
{
    CEncoderStandard body;
    (body.write(values), ...);
    NetMediator::getInstance()->sendPack(id, &body, true, seconds);
}

template <class... Values>
void tell(MessageId::Id id, const Values&... values)
{
    request(false, id, values...);
}

template <class... Values>
void tellQuietly(MessageId::Id id, const Values&... values)
{
    CEncoderStandard body;
    (body.write(values), ...);
    NetMediator::getInstance()->sendQuietly(id, body.getAsString());
}

// The keys that scramble packets. Nothing can be scrambled before they are there.
inline void NET_RequestKeyArray()
{
    NetMediator::getInstance()->sendPack(MessageId::KeyTable, nullptr, true, 600, false);
}

#pragma once

#include "game/world/World.h"
#include "tests/Packets.h"

#include <google/protobuf/message.h>

// Hands the world a reply of typed values, or a message.
template <class... Values>
void reply(int id, const Values&... values)
{
    CReadNetData packet = packetOf(id, typed(values...));
    World::getInstance()->translateMessage(id, packet);
}

template <std::derived_from<google::protobuf::Message> Message>
void reply(int id, const Message& message)
{
    CReadNetData packet = packetOf(id, message.SerializeAsString());
    World::getInstance()->translateMessage(id, packet);
}

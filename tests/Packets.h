#pragma once

#include "common/MessageSystem.h"
#include "net/NetData.h"
#include "net/common/ReadNetData.h"
#include "sample/server/Values.h"

// A frame as the server sends it: typed values, perhaps with the number of an error.
inline std::string frameOf(int id, const std::string& body = "", int error = 0)
{
    const int length = int(body.size()) + 4, head = error << 11 | id;
    return std::string{char(length >> 8), char(length), 0, 0, char(head >> 8), char(head)} + body;
}

inline CReadNetData packetOf(int id, const std::string& body = "", int error = 0)
{
    CReadNetData packet;
    packet.readData(frameOf(id, body, error).data(), {});
    return packet;
}

// Posts a notice with the reply that it brings.
template <class Notice>
void receive(Notice notice, const std::string& body = "", int value = 0)
{
    notify(notice, value, packetOf(0, body));
}

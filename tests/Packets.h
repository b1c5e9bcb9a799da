#pragma once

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

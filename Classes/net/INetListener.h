#pragma once

class NetClient;
class NetData;

// Hears of a client's connection and packets, on the main thread, from the client's update.
class INetListener
{
public:
    virtual ~INetListener() = default;
    virtual void onSocketCreateFaild(NetClient* client) = 0;
    virtual void onConnectSuccess(NetClient* client) = 0;
    virtual void onConnectFaild(NetClient* client) = 0;
    virtual void onRecved(NetClient* client, NetData* packet) = 0;   // the packet is gone afterwards

    // The connection is over: 0 when it was closed, 105 when nothing could be sent for a minute, or negative.
    // The only call in which the listener may destroy the client.
    virtual void onError(NetClient* client, int code) = 0;
};

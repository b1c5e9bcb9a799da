#pragma once

class CEncoderStandard;

// The client's side of the connection to the game server.
class NetMediator
{
public:
    static NetMediator* getInstance();

    // Sends a request in the next frame; a null body is an empty one. With `showWait` the player waits up to
    // so many seconds for a reply with the same id. Without a connection nothing happens.
    void sendPack(unsigned short id, CEncoderStandard* body, bool showWait, int waitSeconds, bool scramble);
};

#include "net/NetMediator.h"

#include "engine/base/Log.h"

NetMediator* NetMediator::getInstance()
{
    static auto& instance = *new NetMediator;
    return &instance;
}

void NetMediator::sendPack(unsigned short, CEncoderStandard*, bool, int, bool)
{
    NOT_BUILT("what the player does reaches the game server");
}

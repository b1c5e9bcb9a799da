/*
 * Sends the bodiless request for the key table and waits up to 600 seconds.
 */
#include "net/Requests.h"

#include "net/MessageIds.h"
#include "net/NetMediator.h"

void NET_RequestKeyArray()
{
    NetMediator::getInstance()->sendPack(MessageId::KeyTable, nullptr, true, 600, false);
}

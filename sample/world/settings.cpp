/*
 * Reads the client's confirmations into the hero and sends the same body back; a body that can't
 * be read gets no reply.
 */
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"

namespace
{
using namespace sample;

void setConfirmations(Connection& client, const std::string& body)
{
    if (readTyped(body, hero().confirmations)) client.send(MessageId::SetConfirmations, body);
}

const Answers answers{{MessageId::SetConfirmations, setConfirmations}};
}

#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"

// The client's clock asks for the time and gets its own estimate back with it.
static void sendTime(Connection& client, const std::string& body)
{
    double start, estimate;
    if (readTyped(body, start, estimate))
        client.send(MessageId::ServerClock, typed(0, 0, double(wallClockMilliseconds()), estimate));
}

static const Answers answers{{MessageId::ServerClock, sendTime}};

// The client would ask only after five seconds, and a tour is in its first fight by then.
static const sample::OnEnter setClock(sample::OnEnter::Data, [](Connection& client) {
    sendTime(client, typed(0.0, 0.0));
});

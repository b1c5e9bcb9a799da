#include "engine/base/Clock.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"

// The client's clock asks for the time and gets its own estimate back with it.
static void tellTime(Connection& client, const std::string& body)
{
    double start, estimate;
    if (readTyped(body, start, estimate))
        client.send(7, typed(0, 0, double(wallClockMilliseconds()), estimate));
}

static const Answers answers{{7, tellTime}};

// It would ask only after five seconds, and a tour is in its first fight by then.
static const sample::OnEnter setClock(sample::OnEnter::Data, [](Connection& client) {
    tellTime(client, typed(0.0, 0.0));
});

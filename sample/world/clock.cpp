#include "engine/base/Clock.h"
#include "net/common/DecoderStandard.h"
#include "net/common/EncoderStandard.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"

// The client's clock asks for the time and gets its own estimate back with it.
static void tellTime(Connection& client, const std::string& body)
{
    CDecoderStandard request;
    request.initWithString(body);
    double start, estimate;
    if (!request.read(start) || !request.read(estimate)) return;

    CEncoderStandard time;
    time.write(0);
    time.write(0);
    time.write(double(wallClockMilliseconds()));
    time.write(estimate);
    client.send(7, time.getAsString());
}

static const Answers answers{{7, tellTime}};

#include "engine/base/Clock.h"
#include "net/common/EncoderStandard.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"

static void sendKeyTable(Connection& client, const std::string&)
{
    client.sendKeys();
}

static void logIn(Connection& client, const std::string&)
{
    client.send(3, "");   // an account without a character
    CEncoderStandard time;
    time.write(double(wallClockMilliseconds()));
    client.send(995, time.getAsString());
}

static const Answers answers{{4, sendKeyTable}, {3, logIn}};

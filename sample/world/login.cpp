#include "engine/base/Clock.h"
#include "net/common/DecoderStandard.h"
#include "net/common/EncoderStandard.h"
#include "sample/http/AccountCentre.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"

static void sendKeyTable(Connection& client, const std::string&)
{
    client.sendKeys();
}

static void logIn(Connection& client, const std::string& body)
{
    CDecoderStandard request;
    request.initWithString(body);
    std::string user, account, time, key, platform, device, version;
    int mode, kind, area;
    const bool complete = request.read(user) && request.read(account) && request.read(time) &&
                          request.read(key) && request.read(mode) && request.read(kind) &&
                          request.read(platform) && request.read(area) && request.read(device) &&
                          request.read(version);
    if (!complete || user.empty())
    {
        client.send(3, "", 1);
        return;
    }
    if (area == FullServer)
    {
        client.send(3, "", 4);
        return;
    }
    client.send(3, "");   // an account without a character
    CEncoderStandard start;
    start.write(double(wallClockMilliseconds()));
    client.send(995, start.getAsString());
}

static const Answers answers{{4, sendKeyTable}, {3, logIn}};

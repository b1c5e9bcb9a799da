/*
 * Answers the two messages of a log-in: one gets the connection's keys, the other a status and,
 * when it succeeds, the server's clock. The account's name is read straight into client.user,
 * which later requests check.
 */
#include "engine/base/Clock.h"
#include "sample/http/AccountCentre.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"

static void sendKeyTable(Connection& client, const std::string&)
{
    client.sendKeys();
}

static void logIn(Connection& client, const std::string& body)
{
    std::string account, time, key, platform, device, version;
    int mode, kind, area;
    // The values are read in the order they are named here, so this list must follow the order in
    // the message.
    const bool complete =
        readTyped(body, client.user, account, time, key, mode, kind, platform, area, device, version);
    if (!complete || client.user.empty())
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
    client.send(995, typed(double(wallClockMilliseconds())));
}

static const Answers answers{{4, sendKeyTable}, {3, logIn}};

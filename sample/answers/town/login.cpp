/*
 * Takes a client from login to a chosen hero. A login stores the user in the connection and sends
 * the list of heroes; entering looks the chosen id up in the account and starts the game with it.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "sample/http/AccountCentre.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"

namespace
{
using namespace sample;

constexpr Refusal BadLogin{MessageId::Login, 2}, ServerFull{MessageId::Login, 4},
    UnknownHero{MessageId::EnterGame, 1};

void sendKeyTable(Connection& client, const std::string&)
{
    client.sendKeys();
}

void logIn(Connection& client, const std::string& body)
{
    std::string account, time, key, platform, device, version;
    int mode, kind, area;
    // The user is read straight into the connection, where enter later looks for it. An empty one
    // counts as no login.
    const bool complete =
        readTyped(body, client.user, account, time, key, mode, kind, platform, area, device, version);
    if (!complete || client.user.empty()) return client.refuse(BadLogin);
    if (area == FullServer) return client.refuse(ServerFull);
    // He leaves any game first, as a login may come while a hero is still playing.
    client.leaveGame();
    sendHeroes(client, MessageId::Login);
    client.send(MessageId::ServerStartTime, typed(double(wallClockMilliseconds())));
}

void enter(Connection& client, const std::string& body)
{
    char kind;
    int id;
    // Without a user the account is not even searched; both cases end in the same refusal.
    Hero* chosen = !client.user.empty() && readTyped(body, kind, id) ? account().find(id) : nullptr;
    if (!chosen) return client.refuse(UnknownHero);
    enterGame(client, *chosen, MessageId::EnterGame);
}

const Answers answers{
    {MessageId::KeyTable, sendKeyTable},
    {MessageId::Login, logIn},
    {MessageId::EnterGame, enter},
    {MessageId::FriendLost, Answers::none},
    {MessageId::UndergroundCity, Answers::none}};
}

/*
 * Gives names to the numeric ids of the wording on the login and server screens; the enum is
 * unscoped and based on int, so an id goes straight into text() or a map of ints.
 */
#pragma once

#include "common/Texts.h"

// The texts of the login.
namespace LoginText
{
enum : int
{
    LoginFailed = 1748,
    LoginAgain = 1749,
    LeaveLogin = 1750,
    GameLoginRefused = 1770,
    NoGameServer = 1771,
    GameServerFull = 1772,
    LoginErrorEnd = 1785,
    LoginWithoutToken = 1787,
    LogIn = 1788,
    NoServer = 1791,
    LastServer = 1792,
    RecommendedServer = 1793,
    NoServerOffered = 1794,
    Account = 1795,
    EnterGame = 1796,
    Servers = 1797,
    ChooseServer = 1805,
    LastLogin = 1816,
    Recommended = 1817,
    ServerClosed = 1819,
    ServerFree = 1820,
    ServerBusy = 1821,
    NewGameServerAway = 1822,
    NewGameServerFull = 1823,
};
}

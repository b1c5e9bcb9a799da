/*
 * Names the numbers under which the texts of the rooms are looked up, so that RoomView can write
 * RoomText::Kicked instead of a bare 684.
 */
#pragma once

namespace RoomText
{
/* A plain enum over int converts to a text number without a cast, and the namespace keeps short
   names such as Level apart from others. */
enum : int
{
    Level = 157,
    Kicked = 684,
    RoomNumber = 991,
    JoinAny = 992,
    CreateRoom = 993,
    BadNumber = 995,
    Room = 1027,
    Army = 1160,
    EndOfInvitation = 1223,
    Player = 1453,
    Refresh = 1566,
    Friends = 1642,
    Invite = 1920,
    Bought = 1993,
    NewRoom = 2121,
    Hint = 2122,
    FirstArea = 2123,
    SecondArea = 2124,
    PurchasesLeft = 2127,
    CanBeBought = 2129,
    EntryCosts = 2130,
    Gold = 2131,
    NotSold = 2133,
    BuyEntries = 2134,
    Drops = 2137,
    InviteAll = 2138,
    AllInvited = 2139,
    Title = 2140,
    Shop = 2141,
    DungeonInvitation = 2142,
    ArenaInvitation = 2143,
    InvitesToDungeon = 2144,
    InvitesToArena = 2145,
    InvitedAlready = 3188,
    TooYoungToSweep = 3206,
};
}

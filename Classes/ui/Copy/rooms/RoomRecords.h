#pragma once

#include "proto/GetCopyRoomListProto.fwd.h"
#include "proto/GetCopyRoomPlayerListProto.fwd.h"
#include "proto/InvateAddCopyRoomProto.fwd.h"

#include <deque>
#include <string>
#include <vector>

// The rooms in which players gather for a dungeon. Messages add to the lists, and what is in them stays in
// its place, so that a window can point at it; whoever holds a record empties it.

struct CopyRoom
{
    int id = 0;
    std::string name;   // of the dungeon
    int level = 0;
    int num = 0;   // of players
};

struct MuiltyCopyInfo   // how often the player may enter a dungeon
{
    int copyId = 0;
    int times = 0, buyTimes = 0;
};

struct GetCopyRoomList   // the hall
{
    std::deque<CopyRoom> copyRoom;
    std::deque<MuiltyCopyInfo> copyInfo;
    int totalTimes = 0;
    int shopid = 0;

    void parser(const proto::getCopyRoomList::GetCopyRoomList& message);
};

struct RoomPlayer
{
    int playerBaseId = 0;
    std::string nickName;
    int level = 0;
    std::string armyName;
    int captain = 0;   // 1: leads the room
    int status = 0;
    int position = 0;                            // the seat
    std::vector<int> moduleIdList, effectList;   // of the figure
};

struct GetCopyRoomPlayerList   // one room
{
    int id = 0;
    std::string name;
    int level = 0;
    int mapId = 0;
    int captain = 0;          // a player's id
    bool isCaptain = false;   // the local player is it, or was
    std::deque<RoomPlayer> roomPlayer;

    void parser(const proto::getCopyRoomPlayerList::GetCopyRoomPlayerList& message);
};

// Unused.
struct InvateAddCopyRoom
{
    std::string nickName;   // who invites
    std::string copyName;   // into which dungeon
    int roomId = 0;

    void parser(const proto::inviteAddCopyRoom::InvateAddCopyRoom& message);
};

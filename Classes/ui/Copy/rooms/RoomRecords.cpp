/*
 * Copies server messages into plain records for the windows. Single values are overwritten, while
 * list entries are appended, so a record parsed twice holds the entries of both messages; a caller
 * that wants only the new ones starts with an empty record.
 */
#include "ui/Copy/rooms/RoomRecords.h"

#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "proto/GetCopyRoomListProto.pb.h"
#include "proto/GetCopyRoomPlayerListProto.pb.h"
#include "proto/InvateAddCopyRoomProto.pb.h"

void GetCopyRoomList::parser(const proto::getCopyRoomList::GetCopyRoomList& message)
{
    totalTimes = message.totaltimes();
    shopid = message.shopid();
    for (const auto& room : message.copyroom())
        copyRoom.push_back({room.id(), room.name(), room.level(), room.num()});
    for (const auto& info : message.copyinfo())
        copyInfo.push_back({info.copyid(), info.times(), info.buytimes()});
}

void GetCopyRoomPlayerList::parser(const proto::getCopyRoomPlayerList::GetCopyRoomPlayerList& message)
{
    id = message.id();
    name = message.name();
    level = message.level();
    mapId = message.mapid();
    captain = message.captain();

    // Read before the loop, whose variable hides the function player().
    const int localPlayer = player().playerBaseId;
    // Either sign is enough, the room's captain id or a member's flag of 1. Neither branch sets
    // false, so a record that is used again keeps an earlier true.
    if (captain == localPlayer) isCaptain = true;
    for (const auto& player : message.roomplayer())
    {
        if (player.captain() == 1 && player.playerbaseid() == localPlayer) isCaptain = true;
        roomPlayer.push_back(
            {player.playerbaseid(),
             player.nickname(),
             player.level(),
             player.armyname(),
             player.captain(),
             player.status(),
             player.position(),
             {player.moduleidlist().begin(), player.moduleidlist().end()},
             {player.effectlist().begin(), player.effectlist().end()}});
    }
}

void InvateAddCopyRoom::parser(const proto::inviteAddCopyRoom::InvateAddCopyRoom& message)
{
    nickName = message.nickname();
    copyName = message.copyname();
    roomId = message.roomid();
}

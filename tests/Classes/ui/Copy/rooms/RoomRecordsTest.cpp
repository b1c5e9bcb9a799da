/*
 * Tests that a room's record grows with each message parsed into it, and that the hero's own entry
 * decides whether he is captain.
 */
#include "ui/Copy/rooms/RoomRecords.h"

#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "proto/GetCopyRoomPlayerListProto.pb.h"

#include <gtest/gtest.h>

TEST(RoomRecords, LaterMessagesAddPlayersAndMayMakeThePlayerCaptain)
{
    player().playerBaseId = 12;
    GetCopyRoomPlayerList room;
    proto::getCopyRoomPlayerList::GetCopyRoomPlayerList message;
    auto* player = message.add_roomplayer();
    player->set_playerbaseid(12);
    player->add_effectlist(3);
    room.parser(message);
    // Used again after the list has grown, so the container must leave its elements where they
    // are.
    const RoomPlayer* first = &room.roomPlayer[0];
    EXPECT_FALSE(room.isCaptain);

    player->set_captain(1);
    room.parser(message);
    EXPECT_TRUE(room.isCaptain);
    EXPECT_EQ(room.roomPlayer.size(), 2u);
    EXPECT_EQ(first->effectList, std::vector<int>{3});
    World::shutdown();
}

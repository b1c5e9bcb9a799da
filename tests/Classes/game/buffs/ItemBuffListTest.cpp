/*
 * Checks that a buff list keeps one begin time per id, first from a whole message, then from
 * single packets.
 */
#include "game/buffs/ItemBuffList.h"

#include "net/MessageIds.h"
#include "proto/GetPlayerBuffListProto.pb.h"
#include "tests/Packets.h"

#include <gmock/gmock.h>

TEST(ItemBuffList, FollowsTheServer)
{
    auto timesOf = [](const ItemBuffList& list) {
        std::map<int, int64_t> times;
        for (auto& [id, buff] : list) times[id] = buff.beginTime;
        return times;
    };
    using Times = std::map<int, int64_t>;

    ItemBuffList list;
    proto::getPlayerBuffList::GetPlayerBuffList message;
    // A begin time of 0 or below leaves no entry here, and the later of the two entries for id 5
    // wins.
    for (auto [id, time] : {std::pair{5, 1000}, {6, 0}, {7, -1}, {5, 2000}})
    {
        auto& buff = *message.add_playerbuff();
        buff.set_id(id);
        buff.set_begintime(time);
    }
    list.parsePlayerBuffList(message);
    EXPECT_EQ(timesOf(list), (Times{{5, 2000}}));

    // Packets differ from the message: 1500.9 is cut to 1500, -3 is kept, and 0 removes buff 5.
    for (auto [id, time] : {std::pair{7, 1500.9}, {8, -3.0}, {5, 0.0}})
    {
        CReadNetData packet = packetOf(MessageId::BuffAdded, typed(id, time));
        EXPECT_EQ(list.addPlayerBuff(packet).id, id);
    }
    EXPECT_EQ(timesOf(list), (Times{{7, 1500}, {8, -3}}));

    // A packet that ends after the id must not add or drop an entry.
    CReadNetData tooShort = packetOf(MessageId::BuffAdded, typed(7));
    list.addPlayerBuff(tooShort);
    EXPECT_EQ(list.size(), 2u);
}

#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/tables/SkillTable.h"
#include "game/tables/Table.h"
#include "net/MessageIds.h"
#include "proto/GetPlayerItemProto.pb.h"
#include "proto/PlayerBase.pb.h"
#include "tests/Assets.h"
#include "tests/Notices.h"
#include "tests/Replies.h"

#include <gmock/gmock.h>

TEST(WorldLogin, ReadsTheTablesOnceAndForgetsThePlayerBefore)
{
    Assets assets;
    assets.write("config/skillBase.xm", "<skills><skill id='1'/></skills>");
    HeardNotices heard{"Designation"};
    World& world = *World::getInstance();

    // Items that come too early don't pass for a login.
    proto::getplayeritem::GetPlayerItem items;
    items.add_playeritem()->set_playeritemid(5);
    reply(MessageId::Items, items);

    proto::playerbase::PlayerBase message;
    message.set_nickname("Anh");
    reply(MessageId::EnterGame, message);
    EXPECT_EQ(world.getPlayerData().nickName, "Anh");
    EXPECT_EQ(world.getSkillPropMap().size(), 1);
    EXPECT_THAT(heard.take(), testing::ElementsAre("Designation 599 0"));
    EXPECT_TRUE(world.getItemById(5));

    assets.write("config/skillBase.xm", "<skills/>");
    world.getPlayerData().militaryRank = 3;
    world.getPlayerData().windowFlags.helperSeen = true;
    world.getActivityPanelId() = {1};
    message.set_nickname("Binh");
    reply(MessageId::CreateRole, message);
    EXPECT_EQ(world.getPlayerData().nickName, "Binh");
    EXPECT_EQ(world.getPlayerData().militaryRank, 0);
    EXPECT_FALSE(world.getPlayerData().windowFlags.helperSeen);
    EXPECT_EQ(world.getSkillPropMap().size(), 1);
    EXPECT_THAT(heard.take(), testing::IsEmpty());
    EXPECT_FALSE(world.getItemById(5));
    EXPECT_FALSE(world.getActivityState(1));
    World::shutdown();
}

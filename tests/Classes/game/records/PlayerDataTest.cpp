/*
 * Checks how a login message is copied into a PlayerData that may already hold an earlier login.
 * Fields and lists that the message covers are replaced, even by emptiness, while others survive.
 * Times, experience and membership are converted on the way.
 */
#include "game/records/PlayerData.h"

#include "proto/PlayerBase.pb.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

TEST(PlayerData, EveryLoginFillsItAnew)
{
    PlayerData player;
    player.titleName = "kept";
    player.playerBaseEquip.ring = 1;

    proto::playerbase::PlayerBase message;
    message.set_nickname("name");
    message.set_systemtime(1999);
    message.set_createtime(-1999);
    message.set_experience((int64_t(1) << 32) + 1);
    message.mutable_playerattribute()->set_levelexp(int64_t(1) << 40);
    for (int id : {3, 1}) message.add_bodyidlist(id);
    message.add_effectlist(7);
    parserPlayerData(player, message);
    EXPECT_EQ(player.nickName, "name");
    // Times come in thousandths and are cut towards zero, so -1999 becomes -1 and not -2.
    EXPECT_EQ(player.systemTime, 1);
    EXPECT_EQ(player.createTime, -1);
    // Just the low 32 bits of the experience are kept, whereas levelExp holds the full 2^40.
    EXPECT_EQ(player.experience, 1);
    EXPECT_EQ(player.playerAttribute.levelExp, 1099511627776.0);
    EXPECT_EQ(player.playerBaseEquip.ring, 0);
    EXPECT_EQ(player.titleName, "kept");
    EXPECT_THAT(player.bodyIdList, ElementsAre(3, 1));
    EXPECT_THAT(player.effectList, ElementsAre(7));

    parserPlayerData(player, {});
    EXPECT_EQ(player.nickName, "");
    EXPECT_THAT(player.bodyIdList, IsEmpty());
    EXPECT_THAT(player.effectList, IsEmpty());
}

TEST(PlayerData, AMemberIsWhoHasALevelAndTimeLeft)
{
    struct
    {
        // A leftSecond of zero still makes a member; a negative one or level 0 does not.
        int level, leftSecond, isVip;
    } const cases[] = {{0, 100, 0}, {3, 0, 1}, {3, -1, 0}};
    for (const auto& one : cases)
    {
        proto::playerbase::PlayerBase message;
        message.mutable_playervip()->set_level(one.level);
        message.mutable_playervip()->set_leftsecond(one.leftSecond);
        PlayerData player;
        parserPlayerData(player, message);
        EXPECT_EQ(player.playerVip.isVip, one.isVip) << one.level << ", " << one.leftSecond;
    }
}

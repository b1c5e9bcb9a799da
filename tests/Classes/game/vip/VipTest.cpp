/*
 * Checks the VIP membership from server notices to the figures shown, and the prices and bonuses
 * taken from the VIP table. Notices go through receive() to the mediator, which updates the shared
 * player; VipHelper is asked directly.
 */
#include "common/Multilanguage.h"
#include "game/records/PlayerData.h"
#include "game/vip/VIPMediator.h"
#include "game/vip/VipHelper.h"
#include "game/world/OwnPlayer.h"
#include "proto/UpdatePlayerVipProto.pb.h"
#include "tests/SentRequests.h"
#include "tests/WidgetStage.h"

#include <gmock/gmock.h>

namespace
{
// The mediator and the player are shared by the tests, so the constructor empties the membership.
// The reference vip is bound before the constructor's body runs, so assigning to it clears the
// player's own record.
class Vip : public WidgetStage
{
protected:
    Vip()
    {
        Multilanguage::getInstance()->loadStrings();
        vip = {};
    }

    // Delivers a membership the way the server does, as a serialized message.
    static void state(int level, int seconds)
    {
        proto::updatePlayerVip::UpdatePlayerVip message;
        message.set_level(level);
        message.set_leftsecond(seconds);
        receive(UiNotice::VipState, message.SerializeAsString());
    }

    VIPMediator& mediator = *VIPMediator::getInstance();
    PlayerVip& vip = player().playerVip;
};

TEST_F(Vip, AMembershipIsCountedDownAndThenTheServerIsAskedOnce)
{
    SentRequests& sent = SentRequests::get();
    state(3, 86401);
    wait(1.5f);
    EXPECT_EQ(vip.leftSecond, 86400);   // he may play on for longer than a day
    state(3, 1);
    // Each step lasts a little over a second, so the one second left runs out early and the other
    // steps must neither go below 0 nor ask again.
    for (int second = 0; second < 6; ++second) step(1.01f);
    EXPECT_EQ(vip.leftSecond, 0);
    EXPECT_EQ(std::ranges::count(sent.take(), requestOf(MessageId::VipState)), 1);
}

TEST_F(Vip, ARiseIsFlaggedUpToLevel12)
{
    state(12, 0);
    state(5, 0);
    // The flag stands after a rise to 12 and a fall to 5, and the rise to 13 takes it down.
    EXPECT_TRUE(mediator.getVipIsLvlUP());
    state(13, 0);
    EXPECT_FALSE(mediator.getVipIsLvlUP());
    state(0, 0);
    EXPECT_EQ(vip.isVip, 0);
}

TEST_F(Vip, ANegativeCountOfEnergyPurchasesEmptiesAllFigures)
{
    receive(UiNotice::EnergyPurchases, typed(0, 20, 50, 200));
    EXPECT_EQ(mediator.getBuyEneryPrice(), 20);
    EXPECT_EQ(mediator.getGainEnery(), 50);
    receive(UiNotice::EnergyPurchases, typed(-1, 20, 50, 200));
    // The three figures joined by | give 0 only if each is 0.
    EXPECT_EQ(mediator.getBuyEneryRemainCount() | mediator.getBuyEneryPrice() | mediator.getGainEnery(), 0);
}

TEST_F(Vip, PrivilegesAndPrices)
{
    const VipHelper helper(
        {{{.lv = 1, .strengthenProbAdd = 5},
          {.lv = 2, .strengthenProbAdd = 5},
          {.lv = 3, .strengthenProbAdd = 10}},
         {},
         {{7, "10#20"}, {7, "1#2#3"}}});
    // The bonus is a share of the rate: 50 plus 10% of 50 is 55. From 95 it would be 104.5, which
    // is capped at 100, and the unknown level 9 adds nothing.
    EXPECT_EQ(helper.getStrongSuccseRateByVipLevel(3, 50), 55);
    EXPECT_EQ(helper.getStrongSuccseRateByVipLevel(3, 95), 100);
    EXPECT_EQ(helper.getStrongSuccseRateByVipLevel(9, 95), 95);
    // Prices are counted from 1. The second comes from "10#20"; the third is beyond that row and
    // comes from "1#2#3". Where no row reaches, the answer is -1.
    for (auto [times, price] : {std::pair{0, -1}, {2, 20}, {3, 3}, {4, -1}})
        EXPECT_EQ(helper.getCopyConsumeGold(times, 7), price);

    // VIP2 is not listed because its bonus equals that of VIP1.
    EXPECT_THAT(
        helper.getVipStrongHelpContent()->getText(), testing::EndsWith("VIP1 bonus 105%\nVIP3 bonus 110%"));
    std::string caption;
    bool enabled = true;
    // Without a membership the button names VIP1 and is disabled.
    helper.helpSetVipStrongButton(0, caption, enabled);
    EXPECT_EQ(std::pair(caption, enabled), std::pair(std::string("VIP1 bonus "), false));
    helper.helpSetVipStrongButton(9, caption, enabled);
    EXPECT_EQ(std::pair(caption, enabled), std::pair(std::string("VIP9 bonus "), true));
}

TEST_F(Vip, TheTableIsRead)
{
    // These figures come from the table itself, so a change there must be matched here.
    const VipHelper& helper = *VipHelper::getInstance();
    EXPECT_EQ(helper.getTrialsResetNum(5), 2);
    EXPECT_EQ(helper.getCopyResetNum(5), 3);
    EXPECT_FLOAT_EQ(helper.getCopyExp(5), 1.3f);
    EXPECT_EQ(helper.getTrialsConsumeGold(2), 40);
    EXPECT_EQ(helper.getCopyConsumeGold(3, 30), 40);
}
}

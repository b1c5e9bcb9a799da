/*
 * Checks how a received message becomes notices: a packet is built from an id and a body, given to
 * routeReply, and the notices heard are compared in order. The other tests follow messages that
 * change shared objects, the timer and the shell's mediator. Those objects outlive a test, so what
 * one test sets is still there in the next.
 */
#include "net/ReplyRoutes.h"

#include "common/time/GameTime.h"
#include "game/world/WorldNotices.h"
#include "net/MessageIds.h"
#include "net/Timer.h"
#include "tests/Notices.h"
#include "tests/Packets.h"
#include "ui/Shell/UIMediator.h"

#include <gmock/gmock.h>

using testing::ElementsAreArray;

TEST(ReplyRoutes, TakeAMessageToItsObservers)
{
    // Lists the groups to listen to; the cases below expect notices from these.
    HeardNotices heard{"UI", "NET", "WishTree", "PeakVs", "Gallery"};
    struct
    {
        int id;
        std::vector<std::string> notices;
    } cases[] = {
        {MessageId::Login, {noticeOf(UiNotice::Login)}},
        {MessageId::VipState, {noticeOf(UiNotice::VipState), noticeOf(UiNotice::VipChanged)}},
        {MessageId::RenewVip, {noticeOf(UiNotice::VipChanged, 2)}},
        {MessageId::ClearSkillSlot, {noticeOf(UiNotice::SkillSlots)}},
        {MessageId::ClearCooldown,
         {noticeOf(WishTreeNotice::CooldownCleared), noticeOf(PeakVsNotice::CooldownCleared)}},
        {MessageId::Attack, {noticeOf(NetNotice::Attack)}},
        {MessageId::AttackSync, {noticeOf(NetNotice::Attack, 1)}},
        {MessageId::Equip, {noticeOf(UiNotice::Equip)}},
        {MessageId::StrengthenEquip, {noticeOf(UiNotice::EquipStrengthened)}},
        {MessageId::ActivityText,
         {noticeOf(UiNotice::ActivityText), noticeOf(UiNotice::ActivityHub),
          noticeOf(UiNotice::ActivityTimes)}},
        {MessageId::FirstRecharge,
         {noticeOf(UiNotice::FirstRecharge), noticeOf(UiNotice::FirstRechargeOffer, 390)}},
        {MessageId::Gallery, {noticeOf(GalleryNotice::Gallery)}},
        {MessageId::MiningPage, {noticeOf(UiNotice::Mining, 831)}},
        {MessageId::UseTalisman, {noticeOf(NetNotice::Talisman, 1004)}},
        {0, {}},
        {5, {}},
        {1016, {}},
        {2047, {}},
    };
    for (auto& [id, notices] : cases)
    {
        CReadNetData packet = packetOf(id);
        routeReply(packet);
        // Taking also clears the list, so each case sees only its own notices. The id in the
        // output tells which one failed.
        EXPECT_THAT(heard.take(), ElementsAreArray(notices)) << id;
    }
}

TEST(ReplyRoutes, DoNothingWithDamagedValues)
{
    auto receive = [](int id, const std::string& body) {
        CReadNetData packet = packetOf(id, body);
        routeReply(packet);
    };
    Timer* timer = Timer::getInstance();
    // The value comes in milliseconds and is kept in seconds, so 500 becomes 0.5.
    receive(MessageId::ServerStartTime, typed(500.0));
    EXPECT_EQ(timer->getInitServerTime(), 0.5);
    // The same number as an int has the wrong type for this message, and the earlier value stays.
    receive(MessageId::ServerStartTime, typed(500));
    EXPECT_EQ(timer->getInitServerTime(), 0.5);

    // Any value but zero would be expected to switch it on; 5 does. An empty body switches it off
    // instead of keeping the old state, unlike the time above.
    receive(MessageId::HolidayFlag, typed(char(5)));
    EXPECT_TRUE(UIMediator::getInstance()->getShowJieRiHuoDong());
    receive(MessageId::HolidayFlag, "");
    EXPECT_FALSE(UIMediator::getInstance()->getShowJieRiHuoDong());
}

TEST(ReplyRoutes, AHolidayIsItsServers)
{
    const UIMediator* shell = UIMediator::getInstance();
    CReadNetData flag = packetOf(MessageId::HolidayFlag, typed(char(1))), login = packetOf(MessageId::Login);
    routeReply(flag);
    // Leaving the world alone does not end the holiday; only the login below does, as the flag
    // belongs to the server that sent it.
    notify(WorldNotice::HeroLeft);
    EXPECT_TRUE(shell->getShowJieRiHuoDong());
    routeReply(login);   // perhaps at another one
    EXPECT_FALSE(shell->getShowJieRiHuoDong());
}

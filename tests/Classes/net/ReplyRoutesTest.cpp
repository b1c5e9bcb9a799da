#include "net/ReplyRoutes.h"

#include "common/time/GameTime.h"
#include "net/MessageIds.h"
#include "net/Timer.h"
#include "tests/Notices.h"
#include "tests/Packets.h"
#include "ui/Shell/UIMediator.h"

#include <gmock/gmock.h>

using testing::ElementsAreArray;

TEST(ReplyRoutes, TakeAMessageToItsObservers)
{
    HeardNotices heard{"UI", "NET", "WishTree", "PeakVs", "Gallery"};
    struct
    {
        int id;
        std::vector<std::string> notices;
    } cases[] = {
        {MessageId::Login, {"UI 10 0"}},
        {MessageId::VipState, {"UI 508 0", "UI 511 0"}},
        {MessageId::RenewVip, {"UI 511 2"}},
        {MessageId::ClearSkillSlot, {"UI 231 0"}},
        {MessageId::ClearCooldown, {"WishTree 536 0", "PeakVs 627 0"}},
        {MessageId::Attack, {"NET 34 0"}},
        {MessageId::AttackSync, {"NET 34 1"}},
        {MessageId::Equip, {"UI 87 0"}},
        {MessageId::StrengthenEquip, {"UI 158 0"}},
        {MessageId::ActivityText, {"UI 529 0", "UI 266 0", "UI 532 0"}},
        {MessageId::FirstRecharge, {"UI 590 0", "UI 594 390"}},
        {MessageId::Gallery, {"Gallery 660 0"}},
        {MessageId::MiningPage, {"UI 577 831"}},
        {MessageId::UseTalisman, {"NET 731 1004"}},
        {0, {}},
        {5, {}},
        {1016, {}},
        {2047, {}},
    };
    for (auto& [id, notices] : cases)
    {
        CReadNetData packet = packetOf(id);
        routeReply(packet);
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
    receive(MessageId::ServerStartTime, typed(500.0));
    EXPECT_EQ(timer->getInitServerTime(), 0.5);
    receive(MessageId::ServerStartTime, typed(500));
    EXPECT_EQ(timer->getInitServerTime(), 0.5);

    receive(MessageId::HolidayFlag, typed(char(5)));
    EXPECT_TRUE(UIMediator::getInstance()->getShowJieRiHuoDong());
    receive(MessageId::HolidayFlag, "");
    EXPECT_FALSE(UIMediator::getInstance()->getShowJieRiHuoDong());
}

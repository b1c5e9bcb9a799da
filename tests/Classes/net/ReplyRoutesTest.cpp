#include "net/ReplyRoutes.h"

#include "common/time/GameTime.h"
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
        {3, {"UI 10 0"}},
        {18, {"UI 508 0", "UI 511 0"}},
        {29, {"UI 511 2"}},
        {35, {"UI 231 0"}},
        {50, {"WishTree 536 0", "PeakVs 627 0"}},
        {74, {"NET 34 0"}},
        {565, {"NET 34 1"}},
        {101, {"UI 87 0"}},
        {130, {"UI 158 0"}},
        {267, {"UI 529 0", "UI 266 0", "UI 532 0"}},
        {390, {"UI 590 0", "UI 594 390"}},
        {664, {"Gallery 660 0"}},
        {831, {"UI 577 831"}},
        {1004, {"NET 731 1004"}},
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
    receive(995, typed(500.0));
    EXPECT_EQ(timer->getInitServerTime(), 0.5);
    receive(995, typed(500));
    EXPECT_EQ(timer->getInitServerTime(), 0.5);

    receive(738, typed(char(5)));
    EXPECT_TRUE(UIMediator::getInstance()->getShowJieRiHuoDong());
    receive(738, "");
    EXPECT_FALSE(UIMediator::getInstance()->getShowJieRiHuoDong());
}

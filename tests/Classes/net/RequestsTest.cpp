#include "net/Requests.h"

#include "game/quests/TaskMediator.h"
#include "net/requests/CostumeRequests.h"
#include "net/requests/EquipmentRequests.h"
#include "net/requests/EventRequests.h"
#include "net/requests/MineRequests.h"
#include "net/requests/RuneRequests.h"
#include "net/requests/SpareRequests.h"
#include "net/requests/TalismanRequests.h"
#include "net/requests/TradeRequests.h"
#include "tests/SentRequests.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

TEST(Requests, WriteTheirValuesInOrder)
{
    SentRequests& sent = SentRequests::get();
    NET_FashionDressEnter();
    NET_Xilian(5, 2, false);
    NET_Explode("", "3,2");
    NET_ShopDataGetFromType(WesternJourneyShop);
    NetInterface::NET_TalismanAction(1, 0);
    EXPECT_THAT(
        sent.take(), ElementsAre(
                         "771 ", "131 04 00 00 00 05 04 00 00 00 02", "139 00 00 00 00 00 03 33 2c 32",
                         "791 04 00 00 00 08", "1004 04 00 00 00 01 04 00 00 00 00"));
}

TEST(Requests, ThatNoButtonSendsAreWrittenLikeTheOthers)
{
    SentRequests& sent = SentRequests::get();
    const std::pair<void (*)(), std::string> cases[] = {
        {[] { NET_PickupRune(5); }, requestOf(455, 5)},
        {[] { NET_OneKeyGetRune(2); }, requestOf(457, 2)},
        {[] { NET_AutoCompoundLowLevelRune(); }, requestOf(459)},
        {[] { NET_UnlockRuneBag(19); }, requestOf(462, 19)},
        {[] { NET_FashionDressPutOn(106); }, requestOf(772, 106)},
        {[] { NET_ShopDataRefreshFromType(WesternJourneyShop); }, requestOf(792, 8)},
        {[] { NET_ResetSkills(); }, requestOf(33)},
        {[] { NET_GiveMallItem(7, 1); }, requestOf(53, 7, 1)},
        {[] {
             tellQuietly(MessageId::DeleteMail, std::vector{5, 6});
         },
         requestOf(181, 5, 6)},
        {[] { TaskMediator().sendGetPlayerTask(); }, requestOf(250)}};
    for (const auto& [send, expected] : cases)
    {
        send();
        EXPECT_THAT(sent.take(), ElementsAre(expected));
    }
}

TEST(Requests, AreRefusedWholeWhenTheyAreTooLong)
{
    SentRequests& sent = SentRequests::get();
    NET_Explode(std::string(4083, '#'), "");
    NET_MineRob(7);
    NET_SetConsumes("1#0");
    EXPECT_THAT(sent.take(), ElementsAre(requestOf(837, 7), requestOf(173, std::string("1#0"))));
}

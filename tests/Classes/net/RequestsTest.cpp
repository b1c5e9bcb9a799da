/*
 * Calls request functions and compares what would go out, as text: the message id, a space, then
 * the body's bytes in hex. SentRequests collects the requests in the order of the calls, and
 * taking them empties it. The first test spells the bytes out, which pins the format itself; the
 * others build the expected text from an id and values.
 */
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
    // An int is written as type 04 and four bytes, high byte first. A string is type 00, a length
    // in two bytes and its characters, so the empty one gives 00 00 00 and "3,2" gives 00 00 03 33
    // 2c 32. The false passed to NET_Xilian is not written.
    EXPECT_THAT(
        sent.take(), ElementsAre(
                         "771 ", "131 04 00 00 00 05 04 00 00 00 02", "139 00 00 00 00 00 03 33 2c 32",
                         "791 04 00 00 00 08", "1004 04 00 00 00 01 04 00 00 00 00"));
}

TEST(Requests, ThatNoButtonSendsAreWrittenLikeTheOthers)
{
    SentRequests& sent = SentRequests::get();
    const std::pair<void (*)(), std::string> cases[] = {
        {[] { NET_PickupRune(5); }, requestOf(MessageId::PickUpRune, 5)},
        {[] { NET_OneKeyGetRune(2); }, requestOf(MessageId::PickUpRunes, 2)},
        {[] { NET_AutoCompoundLowLevelRune(); }, requestOf(MessageId::CompoundLowRunes)},
        {[] { NET_UnlockRuneBag(19); }, requestOf(MessageId::UnlockRuneBag, 19)},
        {[] { NET_FashionDressPutOn(106); }, requestOf(MessageId::WearCostume, 106)},
        {[] { NET_ShopDataRefreshFromType(WesternJourneyShop); }, requestOf(MessageId::RefreshShop, 8)},
        {[] { NET_ResetSkills(); }, requestOf(MessageId::ResetSkills)},
        {[] { NET_GiveMallItem(7, 1); }, requestOf(MessageId::GiveMallItem, 7, 1)},
        {[] {
             // The list is written as its bare elements, without a count in front.
             tellQuietly(MessageId::DeleteMail, std::vector{5, 6});
         },
         requestOf(MessageId::DeleteMail, 5, 6)},
        {[] { TaskMediator().sendGetPlayerTask(); }, requestOf(MessageId::QuestList)}};
    for (const auto& [send, expected] : cases)
    {
        send();
        EXPECT_THAT(sent.take(), ElementsAre(expected));
    }
}

TEST(Requests, AreRefusedWholeWhenTheyAreTooLong)
{
    SentRequests& sent = SentRequests::get();
    // The strings take 3 + 4083 and 3 + 0 bytes, a body of 4089. It is dropped as a whole: no part
    // of it goes out, and the two requests after it are written as usual.
    NET_Explode(std::string(4083, '#'), "");
    NET_MineRob(7);
    NET_SetConsumes("1#0");
    EXPECT_THAT(
        sent.take(),
        ElementsAre(
            requestOf(MessageId::RobMine, 7), requestOf(MessageId::SetConfirmations, std::string("1#0"))));
}

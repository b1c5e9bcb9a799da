/*
 * Gives error replies to showError and checks which notices reach the windows that wait for an
 * answer. Some get a code that ends in the error in two digits, as 201 for error 1; others get a
 * fixed number or none.
 */
#include "net/ErrorNotices.h"

#include "net/MessageIds.h"
#include "tests/Notices.h"
#include "tests/Packets.h"

#include <gmock/gmock.h>

using testing::ElementsAreArray;

TEST(ErrorNotices, ReachTheWindowThatWaits)
{
    HeardNotices heard{"UI", "NET", "PeakVs", "dumpling"};
    struct
    {
        int id, error;
        // Empty where the listed channels must stay silent, which includes message 2047 with error
        // 15.
        std::vector<std::string> notices;
    } cases[] = {
        {MessageId::EnterGame, 1, {noticeOf(UiNotice::EnterGameRefused, 201)}},   // tells the code,
        {MessageId::Login, 2, {noticeOf(UiNotice::Login, -1)}},                   // a number of its own
        {MessageId::EvolveTalisman,
         4,
         {noticeOf(NetNotice::TalismanRefused, 100204)}},   // or the code without the packet
        {MessageId::EnterDungeon, 5, {noticeOf(UiNotice::InvasionRefused, 1)}},
        {MessageId::SaveCulture, 1, {noticeOf(UiNotice::CultureSaved), noticeOf(UiNotice::CultureDropped)}},
        {MessageId::PeakChallenge, 2, {noticeOf(PeakVsNotice::Refused)}},
        {MessageId::TakeQuest, 2, {}},
        {MessageId::CreateRole, 5, {}},
        {2047, 15, {}},
    };
    for (auto& [id, error, notices] : cases)
    {
        // The body is empty: message number and error have to be enough.
        CReadNetData packet = packetOf(id, "", error);
        showError(packet);
        EXPECT_THAT(heard.take(), ElementsAreArray(notices)) << id << " " << error;
    }
}

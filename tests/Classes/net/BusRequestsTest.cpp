/*
 * Sends notices on the NET side and compares the requests that go out to the server. A notice
 * carries a number and an untyped pointer, and the receiver decides by the notice what the pointer
 * means. The second test adds a condition: the kind of the current map.
 */
#include "common/Notices.h"
#include "game/scene/Map.h"
#include "tests/SentRequests.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;
using namespace std::string_literals;

struct BusRequests : testing::Test
{
    SentRequests& sent = SentRequests::get();
};

TEST_F(BusRequests, WriteWhatTheNoticeTells)
{
    int number = 77;
    std::string text = "Ann";
    std::vector<int> numbers{5, 6};
    std::vector<std::string> texts{"Ann", "hello"};
    Msg_Request_Login login;
    login.account = "me";
    login.accountKind = 4;
    // Stands for a body that the window has already written; the requests must carry it on
    // unchanged.
    CEncoderStandard body;
    body.write(9);

    struct
    {
        NetNotice::Id notice;
        int value;
        // Nothing checks the type behind this pointer, so it has to match the notice. For Chat it
        // even depends on the value: 1 comes with a list of two texts, 2 with a single one.
        void* data;
        // The first row spells out its bytes, ending in 4d, which is 77.
        std::string sent;
    } cases[] = {
        {NetNotice::EnterGame, 0, &number, "2 02 02 04 00 00 00 4d"},
        {NetNotice::CreateRole, 0, &body, requestOf(1, 9)},
        {NetNotice::DeleteRole, 8, nullptr, requestOf(8, 8)},
        {NetNotice::RoleList, 0, &login, requestOf(20, "me"s, 4)},
        {NetNotice::MailList, 1, nullptr, requestOf(180)},
        {NetNotice::DeleteMail, 0, &numbers, requestOf(181, 5, 6)},
        {NetNotice::SendMail, 0, &texts, requestOf(183, "Ann"s, "hello"s)},
        {NetNotice::Chat, 1, &texts, requestOf(200, 1, "Ann"s, "hello"s)},
        {NetNotice::Chat, 2, &text, requestOf(200, 2, "Ann"s)},
        {NetNotice::BuyVip, 3, &text, requestOf(28, 3, "Ann"s)},
        {NetNotice::BuyItem, 1, &body, requestOf(107, 9)},
        {NetNotice::ResetSkills, 0, nullptr, requestOf(33)},
        {NetNotice::GiveMallItem, 0, &body, requestOf(53, 9)},
        {NetNotice::StartDungeon, 0, &body, requestOf(82, 9)},
        {NetNotice::ArmyMembers, 1, nullptr, requestOf(404)},
    };
    for (auto& [notice, value, data, expected] : cases)
    {
        notify(notice, value, data);
        // Exactly one request per notice; a second one would fail as well.
        EXPECT_THAT(sent.take(), ElementsAre(expected)) << notice;
    }
}

TEST_F(BusRequests, LeaveTheEquipmentAloneInFights)
{
    CEncoderStandard item;
    item.write(5);
    auto equipOn = [&](Map::EMapType type) {
        // Lives until the lambda returns, so the second call isn't made with the first map still
        // held.
        RefPtr<Map> map = Map::create(1, type, 1);
        notify(NetNotice::Equip, 0, &item);
        return sent.take();
    };
    EXPECT_THAT(equipOn(Map::Room), IsEmpty());
    EXPECT_THAT(equipOn(Map::Town), ElementsAre(requestOf(101, 5)));
}

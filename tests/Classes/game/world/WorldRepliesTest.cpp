/*
 * Sends single replies and checks the value they change, the notices that follow and, for the
 * skill slots, the request that goes back. Most of the tests share a fixture that listens on four
 * channels and shuts World down at the end. heard.take() also empties the list, so a check sees
 * the notices since the last one. Replies that are too short, too long or out of range are part of
 * what is tested.
 */
#include "common/Multilanguage.h"
#include "engine/text/Label.h"
#include "game/world/OwnPlayer.h"
#include "game/world/SystemSetData.h"
#include "net/MessageIds.h"
#include "proto/GetPlayerSettingProto.pb.h"
#include "proto/UpdatePlayerAttributeProto.pb.h"
#include "tests/Notices.h"
#include "tests/Replies.h"
#include "tests/SentRequests.h"
#include "tests/WidgetStage.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::ElementsAre;
using testing::ElementsAreArray;
using testing::IsEmpty;

namespace
{
struct WorldRepliesTest : testing::Test
{
    ~WorldRepliesTest() override { World::shutdown(); }

    World& world = *World::getInstance();
    HeardNotices heard{"UI", "NET", "GAME", "ATTRCHANGE"};
};
}

TEST_F(WorldRepliesTest, ChangeOneValueAndTellTheWindows)
{
    struct
    {
        int id;
        // A reference, so the loop reads what the player's record holds after the reply and not a
        // copy from before.
        const int& value;
        std::vector<std::string> notices;
    } cases[] = {
        {10, player().power, {noticeOf(UiNotice::Energy)}},
        {11, player().silver, {noticeOf(UiNotice::Silver)}},
        {12, player().gold, {noticeOf(UiNotice::Gold)}},
        {15, player().techPoint, {noticeOf(UiNotice::SkillPoints)}},
        {16, player().bindGold, {noticeOf(UiNotice::BoundGold)}},
        {30, player().stone, {noticeOf(UiNotice::RerollStones)}},
        {109, player().bagNumber, {}},
        {114, player().wareNumber, {}},
        {143, player().starStone, {noticeOf(UiNotice::StarStones)}},
        {172, world.getSystemSetData().playersShown, {noticeOf(UiNotice::PlayersShown)}},
        {229, player().wishTreeTotalTimes, {}},
        {532, player().militaryRank, {noticeOf(GameNotice::MilitaryRank)}},
    };
    for (auto& [id, value, notices] : cases)
    {
        // The message number doubles as the value sent, which gives the rows different values:
        // reply 11 has to leave 11 in silver.
        reply(id, id);
        EXPECT_EQ(value, id);
        EXPECT_THAT(heard.take(), ElementsAreArray(notices)) << id;
        // Without a number the value has to stay as it was. Notices may come or not; they are
        // thrown away below.
        reply(id);
        EXPECT_EQ(value, id);
        heard.take();
    }

    // The fourth number is the remaining count. The energy itself keeps the 10 that the first row
    // of the table has set, although an Energy notice goes out.
    reply(MessageId::EnergyPurchases, 1, 2, 3, 4);
    EXPECT_EQ(player().aneryRemainCount, 4);
    EXPECT_EQ(player().power, 10);
    reply(MessageId::ArmyChanged, 5, std::string("Wolves"));
    EXPECT_EQ(player().armyName, "Wolves");
    reply(MessageId::TrialLandTimeLeft, 77);
    EXPECT_EQ(world.getTrialsLandLeftTime(), 77);
    EXPECT_THAT(
        heard.take(), ElementsAre(
                          noticeOf(UiNotice::Energy), noticeOf(UiNotice::PlayerArmy),
                          noticeOf(UiNotice::TrialLandTimeLeft)));
    reply(MessageId::VipTexts, 0);
    EXPECT_FALSE(world.isVipDescriptReadFromPropXml());
}

TEST_F(WorldRepliesTest, LevelAndExperience)
{
    // The experience comes as a double and is kept as an int. 1e300 doesn't fit and stops at the
    // largest int; a plain conversion would be undefined behaviour.
    reply(MessageId::Level, 5, 1e300, 2000.0);
    EXPECT_EQ(player().level, 5);
    EXPECT_EQ(player().experience, std::numeric_limits<int>::max());
    EXPECT_EQ(player().playerAttribute.levelExp, 2000);
    EXPECT_THAT(heard.take(), Contains(noticeOf(NetNotice::Level)));
    // The fraction is cut off, 30.9 to 30. The level is the same as before, so no notice goes out
    // although the experience has changed.
    reply(MessageId::Level, 5, 30.9, 2000.0);
    EXPECT_EQ(player().experience, 30);
    EXPECT_THAT(heard.take(), IsEmpty());
}

TEST_F(WorldRepliesTest, AttributesComeWithTheOldMana)
{
    player().playerAttribute.mp = 40;
    proto::updatePlayerAttribute::UpdatePlayerAttribute message;
    message.mutable_playerattribute()->set_mp(50);
    message.mutable_playerattribute()->set_avoid(3);
    reply(MessageId::Attributes, message);
    EXPECT_EQ(world.getPlayerAttributeValueByType(EAdditionPropertyType::Mp), 50);
    EXPECT_EQ(world.getPlayerAttributeValueByType(EAdditionPropertyType::Avoid), 3);
    EXPECT_EQ(world.getPlayerAttributeValueByType(EAdditionPropertyType(17)), 0);
    // The Mp notice carries the 40 from before the reply, while the record already holds 50. A
    // listener gets both values that way.
    EXPECT_THAT(heard.take(), ElementsAre(noticeOf(UiNotice::Attributes), noticeOf(AttributeNotice::Mp, 40)));
}

TEST_F(WidgetStage, ATipTellsOfAnotherFightingCapacity)
{
    Multilanguage::getInstance()->loadStrings();
    // Neither the first value nor a repeated one shows a tip; the fall from 1000 to 950 does. The
    // comparison with a bool expects 0 children in the first two rounds and 1 in the last.
    for (int fight : {1000, 1000, 950})
    {
        proto::updatePlayerAttribute::UpdatePlayerAttribute message;
        message.mutable_playerattribute()->set_fight(fight);
        reply(MessageId::Attributes, message);
        // The tip is looked for after a frame has passed.
        step();
        ASSERT_EQ(scene->getChildrenCount(), fight == 950);
    }
    const Label* tip = dynamic_cast<Label*>(scene->getChildren()[0]->getChildren()[0].get());
    ASSERT_TRUE(tip);
    EXPECT_EQ(tip->getText(), "Power 950 (-50)");
    // This fixture isn't the one above, so World has to be shut down by hand.
    World::shutdown();
}

TEST_F(WorldRepliesTest, SlotsHoldWhatTheServerSays)
{
    proto::getPlayerSetting::GetPlayerSetting message;
    struct
    {
        // Positions count from one: position 4 is index 3. The rows with 0 and 9 lie outside the
        // slots, and their setting 1 must not appear.
        int position, setting, level;
    } settings[] = {{1, 10101, 1}, {3, 10201, 1}, {4, 555, 0}, {7, 2000001, 0}, {0, 1, 1}, {9, 1, 1}};
    for (auto& [position, setting, level] : settings)
    {
        auto* slot = message.add_playersetting();
        slot->set_position(position);
        slot->set_settingid(setting);
        slot->set_level(level);
    }
    // Left in the slot of position 8, which the message doesn't mention. It has to be gone
    // afterwards, so a reply replaces the slots as a whole.
    world.getPlayerSetting()[7].settingId = 2000009;
    SentRequests& server = SentRequests::get();
    reply(MessageId::SkillSlots, message);
    // Of the six rows, 10201 alone leads to a request back to the server.
    EXPECT_THAT(server.take(), ElementsAre(requestOf(MessageId::SetSkillSlot, 10201, 1)));
    EXPECT_EQ(world.getPlayerSetting()[3].position, 4);

    std::vector<PlayerSetting> filled;
    // This overload gives the filled slots in order. The slot at position 4 isn't among them: 555
    // is dropped, though the slot keeps its position.
    world.getPlayerSetting(filled);
    std::vector<int> ids;
    for (const PlayerSetting& slot : filled) ids.push_back(slot.settingId);
    EXPECT_THAT(ids, ElementsAre(10101, 10201, 2000001));
}

TEST_F(WorldRepliesTest, ConfirmationsFitTheirPlace)
{
    // Points into the settings themselves, so the same pointer shows the text of both replies.
    const char* tips = world.getSystemSetData().consumptionTips;
    reply(MessageId::SystemSettings, 0, 0, 0, 2, std::string(300, '1'));
    EXPECT_EQ(world.getSystemSetData().playersShown, 2);
    // Of 300 characters 254 are kept, and the terminating zero follows them.
    EXPECT_EQ(std::strlen(tips), 254);
    // A shorter text has to replace the long one completely; without a zero at index 2 the old
    // ones would show behind it.
    reply(MessageId::SetConfirmations, std::string("01"));
    EXPECT_STREQ(tips, "01");
    EXPECT_EQ(tips[2], 0);
    EXPECT_THAT(
        heard.take(), ElementsAre(noticeOf(UiNotice::PlayersShown), noticeOf(UiNotice::ConsumptionTips)));
}

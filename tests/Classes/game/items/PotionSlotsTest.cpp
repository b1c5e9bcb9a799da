/*
 * Feeds item messages through the reply path and checks which potion requests go back to the
 * server. Health and mana potions each want one of two slots; finding, logging in and using up a
 * potion are the three occasions for filling them. The world is a singleton, so the fixture resets
 * bag, slots and item table before each test. Slots are set by hand between steps, and take()
 * clears the request log.
 */
#include "game/items/PotionSlots.h"
#include "game/world/OwnPlayer.h"

#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/scene/Map.h"
#include "game/tables/ItemTables.h"
#include "game/tables/Table.h"
#include "net/MessageIds.h"
#include "proto/GetPlayerItemProto.pb.h"
#include "proto/GetPlayerSettingProto.pb.h"
#include "tests/Replies.h"
#include "tests/SentRequests.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
// The numbers run on from 2000001, so Scroll is 2000005. They serve both as item ids and as the
// ids of the player's single pieces.
enum Kind
{
    SmallHealth = 2000001,
    BigHealth,
    HugeHealth,
    SmallMana,
    Scroll
};

struct PotionSlotsTest : testing::Test
{
    PotionSlotsTest()
    {
        player().level = 20;
        world.getPlayerItemsMap().clear();
        set(0, 0);
        World::getBasePropertyMap() = {};
        define(SmallHealth, "addhp_100", 1, 1);
        define(BigHealth, "addhp_500", 2, 20);
        define(HugeHealth, "addhp_900", 3, 21);
        define(SmallMana, "addmp_100", 1, 1);
        define(Scroll, "teleport", 1, 1);
        // Forgets requests left by earlier tests, since the log outlives the fixture.
        sent.take();
    }
    ~PotionSlotsTest() override { World::getBasePropertyMap() = {}; }
    static void TearDownTestSuite() { World::shutdown(); }   // and with it the connection

    void define(int kind, const char* function, int quality, int level)
    {
        BaseProperty_Data* item = World::getBasePropertyMap().add(kind);
        item->id = kind;
        item->fuction = function;
        item->quality = quality;
        item->levelFlag = level;
    }
    void find(int kind)   // and keep
    {
        proto::getplayeritem::GetPlayerItem message;
        auto* item = message.add_playeritem();
        // Using the kind as the piece's id lets a later DestroyItem reply name it directly.
        item->set_playeritemid(kind);
        item->set_itemid(kind);
        item->set_itemnumber(1);
        item->set_itemplace(int(EItemPlace::Bag));
        item->set_itemtype(int(EItemType::Property));
        item->set_subclass(int(EItemPropSubclassType::Consumable));
        reply(MessageId::ItemsAdded, message);
    }
    void set(int first, int second)
    {
        // Settings 6 and 7 are the slots that requests call positions 7 and 8.
        world.getPlayerSetting()[6].settingId = first;
        world.getPlayerSetting()[7].settingId = second;
    }
    static std::string slot(int kind, int position)
    {
        return requestOf(MessageId::SetSkillSlot, kind, position);
    }

    World& world = *World::getInstance();
    SentRequests& sent = SentRequests::get();
};
}

TEST_F(PotionSlotsTest, TakeWhatIsFound)
{
    // Neither is taken: the scroll is no potion, and HugeHealth needs level 21 while the player
    // has 20.
    find(Scroll);
    find(HugeHealth);
    EXPECT_THAT(sent.take(), IsEmpty());
    find(SmallMana);
    EXPECT_THAT(sent.take(), ElementsAre(slot(SmallMana, 8)));
    find(SmallHealth);
    EXPECT_THAT(sent.take(), ElementsAre(slot(SmallHealth, 7)));

    set(SmallHealth, 0);
    // Health already has a slot, so a better potion doesn't push the smaller one out.
    find(BigHealth);
    EXPECT_THAT(sent.take(), IsEmpty());
    find(SmallMana);
    EXPECT_THAT(sent.take(), ElementsAre(slot(SmallMana, 8)));
    set(SmallHealth, SmallMana);
    find(SmallMana);
    EXPECT_THAT(sent.take(), IsEmpty());
}

TEST_F(PotionSlotsTest, TakeTheBestOfTheBagWhenTheyAreEmpty)
{
    for (int kind : {SmallHealth, BigHealth, HugeHealth}) find(kind);
    sent.take();
    loginCheckPlayerSetting();
    // BigHealth is the best that level 20 allows. No mana potion is in the bag, so 0 is sent for
    // the second slot.
    EXPECT_THAT(sent.take(), ElementsAre(slot(BigHealth, 7), slot(0, 8)));

    set(0, SmallHealth);
    loginCheckPlayerSetting();
    // The second slot already holds health, so the first is not given BigHealth; it gets 0 for
    // want of mana.
    EXPECT_THAT(sent.take(), ElementsAre(slot(0, 7)));
}

TEST_F(PotionSlotsTest, AreFilledAgainWhenAPotionIsUsedUp)
{
    // A reference, so the checks below see the flag as it is at that moment.
    const bool& missing = player().propSettingMissing;
    set(SmallMana, SmallHealth);
    for (int kind : {SmallHealth, BigHealth}) find(kind);
    sent.take();
    // Health sits in the second slot this time, and its replacement goes to that same position, 8.
    reply(MessageId::DestroyItem, int(SmallHealth));
    EXPECT_THAT(sent.take(), ElementsAre(slot(BigHealth, 8)));

    set(SmallMana, BigHealth);
    reply(MessageId::DestroyItem, int(BigHealth));
    EXPECT_FALSE(missing);
    find(BigHealth);
    // The same loss is repeated with a room map alive. Now the missing potion is flagged and no
    // request goes out, so the map has to be held until the reply is handled.
    const RefPtr<Map> battle = Map::create(1, Map::Room, 1);
    sent.take();
    reply(MessageId::DestroyItem, int(BigHealth));
    EXPECT_TRUE(missing);
    EXPECT_THAT(sent.take(), IsEmpty());
}

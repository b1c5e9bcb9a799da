/*
 * Checks which requests go out when items are used or put on. SentRequests collects what would be
 * sent, and take hands it over and empties the list, so each check sees just the calls since the
 * last one.
 */
#include "net/requests/ItemRequests.h"

#include "game/items/ItemAttribute.h"
#include "game/scene/Map.h"
#include "game/world/World.h"
#include "tests/SentRequests.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

TEST(ItemRequests, AskForANameBeforeItsItemIsUsed)
{
    SentRequests& sent = SentRequests::get();
    auto& items = World::getInstance()->getPlayerItemsMap();
    for (int itemId : {2050167, 2050168})
    {
        items[5] = std::make_unique<ITEM_ATTRIBUTE>();
        items[5]->itemId = itemId;
        NET_UseItem(5, 0, 1);
        const bool renamesHero = itemId == 2050167;   // for whom the server offers names
        // The bool serves as the count of the vector: one expected request for 2050167, and none
        // for the other item.
        EXPECT_EQ(sent.take(), std::vector<std::string>(renamesHero, requestOf(MessageId::RandomNames, 0)));
        NET_UseItem(5, 1, 1);
        NET_UseItem(6, 0, 1);
        EXPECT_THAT(
            sent.take(),
            ElementsAre(requestOf(MessageId::UseItem, 5, 1, 1), requestOf(MessageId::UseItem, 6, 0, 1)));
    }
    // The world is a singleton, so the item would otherwise still be there in later tests.
    items.clear();
}

TEST(ItemRequests, LeaveTheEquipmentAloneInFights)
{
    SentRequests& sent = SentRequests::get();
    auto equipOn = [&](Map::EMapType type) {
        // requestEquipment is not told the map, so this one has to stay alive until the request
        // was made.
        RefPtr<Map> map = Map::create(1, type, 1);
        requestEquipment(MessageId::Equip, 5);
        return sent.take();
    };
    EXPECT_THAT(equipOn(Map::Room), IsEmpty());
    EXPECT_THAT(equipOn(Map::Town), ElementsAre(requestOf(MessageId::Equip, 5)));
}

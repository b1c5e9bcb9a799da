/*
 * Follows the player's items through the replies that list, add, change, move, swap, tidy and
 * destroy them. The fixture fills World with four items, two of them in the bag; the tests then
 * send further replies and compare the records, the queries and the order of the notices. Windows
 * may hold on to a record, so an update has to keep it in place until the item is removed. World
 * is shut down after each test, and the next one starts with the same four.
 */
#include "game/items/ItemAttribute.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/MessageIds.h"
#include "proto/AddPlayerItemProto.pb.h"
#include "proto/GetPlayerItemProto.pb.h"
#include "tests/Notices.h"
#include "tests/Replies.h"
#include "ui/Backpack/BackpackHelper.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
constexpr int Potion = 2000001, Sword = 100001;

// The braces in the tests fill this in order: id, kind, place, number, position. What they omit
// keeps its default, so {7, Sword, EItemPlace::Worn} is one sword at position 0.
struct Item
{
    int id, kind;
    EItemPlace place;
    int number = 1, position = 0;
    EItemPropSubclassType subclass = EItemPropSubclassType::Jewel;
};

// A template because the list and the single change carry items of different generated types with
// the same setters.
template <class Message>
void write(Message& message, const Item& item)
{
    message.set_playeritemid(item.id);
    message.set_itemid(item.kind);
    // Whatever isn't the potion counts as equipment.
    message.set_itemtype(int(item.kind == Potion ? EItemType::Property : EItemType::Equipment));
    message.set_itemplace(int(item.place));
    message.set_itemposition(item.position);
    message.set_itemnumber(item.number);
    message.set_subclass(int(item.subclass));
}

struct WorldItemsTest : testing::Test
{
    // The ids come unsorted, 9, 3, 5, 7, to show that the queries answer in the order of the ids.
    // The listener already exists when this body runs, so notices sent for the first list would be
    // heard.
    WorldItemsTest()
    {
        receive(
            MessageId::Items, {{9, Potion, EItemPlace::Bag, 10, 4},
                               {3, Potion, EItemPlace::Bag, 4, 2},
                               {5, Potion, EItemPlace::Warehouse, 100, 1},
                               {7, Sword, EItemPlace::Worn}});
    }
    ~WorldItemsTest() override { World::shutdown(); }

    void receive(MessageId::Id id, const std::vector<Item>& items)
    {
        proto::getplayeritem::GetPlayerItem message;
        for (const Item& item : items) write(*message.add_playeritem(), item);
        reply(id, message);
    }
    // Tells how many slots of the bag are taken. With a bag of size 0 the helper's count of empty
    // slots goes below zero: two stacks give -2, returned as 2. The player's bagNumber stays 0
    // afterwards.
    int room()
    {
        player().bagNumber = 0;
        return -BackpackHelper::getInstance()->getEmptySlotNum();
    }

    World& world = *World::getInstance();
    HeardNotices heard{"UI"};
};
}

TEST_F(WorldItemsTest, AreFoundByWhatTheyAreAndWhereTheyLie)
{
    auto ids = [](auto query) {
        World::Items items;
        query(items);
        std::vector<int> ids;
        for (const ITEM_ATTRIBUTE* item : items) ids.push_back(item->playerItemId);
        return ids;
    };
    EXPECT_THAT(ids([&](auto& items) { world.getAllItems(items); }), ElementsAre(3, 5, 7, 9));
    EXPECT_THAT(ids([&](auto& items) { world.getItemsByPlace(EItemPlace::Bag, items); }), ElementsAre(3, 9));
    // The sword was written with the subclass Jewel, yet Belt finds it: the two enums share that
    // number, and the item's type decides which of them applies.
    EXPECT_THAT(
        ids([&](auto& items) { world.getItemsByEquipmentSubclass(EItemEquipSubclassType::Belt, items); }),
        ElementsAre(7));
    EXPECT_THAT(
        ids([&](auto& items) { world.getItemsByPropertySubclass(EItemPropSubclassType::Jewel, items); }),
        ElementsAre(3, 5, 9));
    // 10 + 4 from the two stacks in the bag; the 100 in the warehouse don't count.
    EXPECT_EQ(world.getBackpackItemNum(Potion), 14);
    EXPECT_EQ(world.getItemById(7)->itemId, Sword);
    EXPECT_EQ(world.getItemById(4), nullptr);
}

TEST_F(WorldItemsTest, TellWhereTheyLeaveAndArrive)
{
    // The complete list of the fixture goes in without a notice, unlike the additions that follow.
    EXPECT_THAT(heard.take(), IsEmpty());

    // Item 3 is already known and is still announced as added. The notice for the place comes
    // before the general one.
    receive(MessageId::ItemsAdded, {{11, Sword, EItemPlace::BuyBack}, {3, Potion, EItemPlace::Bag}});
    EXPECT_THAT(
        heard.take(), ElementsAre(
                          noticeOf(UiNotice::RepurchaseItemAdded), noticeOf(UiNotice::ItemAdded),
                          noticeOf(UiNotice::BackpackItemAdded), noticeOf(UiNotice::ItemAdded)));

    proto::addplayeritem::AddPlayerItem change;
    write(*change.mutable_playeritem(), {7, Sword, EItemPlace::Bag});
    reply(MessageId::ItemChanged, change);
    EXPECT_THAT(
        heard.take(), ElementsAre(
                          noticeOf(UiNotice::WornItemRemoved), noticeOf(UiNotice::WornItemAdded),
                          noticeOf(UiNotice::ItemModified)));
    EXPECT_EQ(world.getItemById(7)->itemPlace, EItemPlace::Bag);

    // A move names the old place in the first notice and the new one in the second; the last field
    // is the new position.
    reply(MessageId::ItemMoved, 7, 0, int(EItemPlace::Worn), 1);
    EXPECT_THAT(
        heard.take(), ElementsAre(
                          noticeOf(UiNotice::BackpackItemRemoved), noticeOf(UiNotice::WornItemAdded),
                          noticeOf(UiNotice::ItemGone)));

    // Both items leave before either arrives. The sword takes over the potion's place in the bag,
    // hence position 4.
    reply(MessageId::ItemsSwapped, 9, 0, 0, 7, 0, 0);
    EXPECT_THAT(
        heard.take(), ElementsAre(
                          noticeOf(UiNotice::BackpackItemRemoved), noticeOf(UiNotice::WornItemRemoved),
                          noticeOf(UiNotice::WornItemAdded), noticeOf(UiNotice::BackpackItemAdded)));
    EXPECT_EQ(world.getItemById(7)->itemPosition, 4);

    reply(MessageId::DestroyItem, 5);
    EXPECT_THAT(
        heard.take(), ElementsAre(noticeOf(UiNotice::WarehouseItemRemoved), noticeOf(UiNotice::ItemGone)));
    EXPECT_EQ(world.getItemById(5), nullptr);
}

TEST_F(WorldItemsTest, UnknownOnesAndShortRepliesChangeNothing)
{
    proto::addplayeritem::AddPlayerItem change;
    write(*change.mutable_playeritem(), {100, Sword, EItemPlace::Bag});
    reply(MessageId::ItemChanged, change);
    reply(MessageId::DestroyItem, 100);
    reply(MessageId::DestroyItem);
    reply(MessageId::ItemMoved, 100, 0, 1, 1);
    // A known item this time, but the position is missing, so the sword has to stay worn.
    reply(MessageId::ItemMoved, 7, 0, 1);
    // One known partner is not enough for a swap; item 9 must not leave its place either.
    reply(MessageId::ItemsSwapped, 9, 0, 0, 100);
    EXPECT_THAT(heard.take(), IsEmpty());
    EXPECT_EQ(world.getPlayerItemsMap().size(), 4);
    EXPECT_EQ(world.getItemById(7)->itemPlace, EItemPlace::Worn);
}

TEST_F(WorldItemsTest, LieInTheOrderThatTidyingGivesThem)
{
    // Positions count from one along the list. The unknown 100 still uses up the second, so item 3
    // lands on 3.
    reply(MessageId::TidyBackpack, 9, 100, 3);
    EXPECT_EQ(world.getItemById(9)->itemPosition, 1);
    EXPECT_EQ(world.getItemById(3)->itemPosition, 3);
    EXPECT_THAT(heard.take(), ElementsAre(noticeOf(UiNotice::BackpackTidied)));
}

TEST_F(WorldItemsTest, RecordsStayWhereTheyAreUntilTheItemIsGone)
{
    // Stands for a window that keeps a record. Both later replies have to write into this same
    // record, or the pointer would be lost.
    const WeakPtr<ITEM_ATTRIBUTE> icon(world.getItemById(9));
    receive(MessageId::ItemsAdded, {{9, Potion, EItemPlace::Bag, 11}});
    receive(MessageId::Items, {{9, Potion, EItemPlace::Bag, 12}});
    ASSERT_TRUE(icon);
    EXPECT_EQ(icon->itemNumber, 12);
    // The last list named item 9 alone, yet item 3 is still in the bag: a list adds and updates,
    // but removes nothing.
    EXPECT_EQ(room(), 2);

    ITEM_ATTRIBUTE copy;
    // The record is copied out before it goes. A second call finds nothing, says so and leaves the
    // copy as it was.
    EXPECT_TRUE(world.removeItemById(9, &copy));
    EXPECT_FALSE(world.removeItemById(9, &copy));
    EXPECT_EQ(copy.itemNumber, 12);
    EXPECT_FALSE(icon);
    EXPECT_EQ(room(), 1);
}

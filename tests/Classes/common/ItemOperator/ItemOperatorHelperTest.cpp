/*
 * Checks how the item operator is chosen, what the local one does when an item is destroyed, and
 * which cells an item vector accepts. The first two tests work on singletons, so what they leave
 * behind matters to later tests.
 */
#include "common/ItemOperator/ItemOperatorHelper.h"

#include "common/ItemOperator/ItemOperatorFromLocal.h"
#include "game/world/World.h"
#include "tests/Notices.h"
#include "tests/SentRequests.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

TEST(ItemOperatorHelper, KeepsTheFirstChoice)
{
    // This holds only while nothing in the process has called run() yet. After that call the
    // switch to the local operator changes nothing.
    EXPECT_FALSE(IsItemNeedNotify());
    ItemOperatorHelper::getInstance()->run();
    ItemOperatorHelper::getInstance()->switchOperatorType(ItemOperatorType_Local);
    EXPECT_TRUE(IsItemNeedNotify());
}

TEST(ItemOperatorFromLocal, DestroysAnItemAtOnce)
{
    World& world = *World::getInstance();
    auto item = std::make_unique<ITEM_ATTRIBUTE>();
    item->playerItemId = 9;
    item->itemPlace = EItemPlace::Bag;
    item->itemPosition = 2;
    world.getPlayerItemsMap()[9] = std::move(item);
    ItemOperatorFromLocal local;
    SentRequests& sent = SentRequests::get();
    // The listener must exist before the request, or the notices would pass unheard.
    HeardNotices heard{"UI"};

    local.requestDestroyItem(9);
    // The removal from the backpack is told before the item's end, and the item is gone without
    // waiting for the server's reply.
    EXPECT_THAT(
        heard.take(), ElementsAre(noticeOf(UiNotice::BackpackItemRemoved), noticeOf(UiNotice::ItemGone)));
    EXPECT_THAT(sent.take(), ElementsAre(requestOf(MessageId::DestroyItem, 9)));
    EXPECT_EQ(world.getItemById(9), nullptr);
    World::shutdown();
}

TEST(ItemVector, HasOneItemInACell)
{
    ItemVector items(2);
    ITEM_ATTRIBUTE item;
    item.playerItemId = 5;
    // With two cells, 1 and 2 are valid: the second try finds cell 2 taken, and 0 and 3 lie
    // outside.
    EXPECT_TRUE(items.insertItem(item, 2));
    EXPECT_FALSE(items.insertItem(item, 2));
    EXPECT_FALSE(items.insertItem(item, 0));
    EXPECT_FALSE(items.insertItem(item, 3));
    items.deleteItemByPlayerItemId(5);
    EXPECT_TRUE(items.insertItem(item, 2));
}

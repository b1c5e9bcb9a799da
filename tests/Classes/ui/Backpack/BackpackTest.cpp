/*
 * Checks what opening locked bag cells costs, how waiting times are worded, and how the bag view
 * redraws two items that trade places. The helper tests work on plain numbers, and toOpen builds a
 * fresh LockFrameHelper for each call, so no state passes between them. The last test needs a
 * stage, because it changes the bag through server messages and reads the outcome from the view's
 * rectangles.
 */
#include "game/items/ItemAttribute.h"
#include "proto/AddPlayerItemProto.pb.h"
#include "tests/Replies.h"
#include "tests/WindowStage.h"
#include "ui/Backpack/BackpackView.h"
#include "ui/Backpack/LockFrameHelper.h"
#include "ui/Backpack/LockOpenGridNotify.h"

namespace
{
using Bag = WindowStage;

// Position, seconds and price. The prices double, so a sum tells which cells were paid: 12 can
// only be 4 + 8.
const std::vector<BackpackTime> Cells{{26, 100, 2}, {27, 200, 4}, {28, 400, 8}, {29, 800, 16}};

std::array<int, 3>
toOpen(int position, long now, LockTime told, int limit = 29, const std::vector<BackpackTime>& cells = Cells)
{
    const auto [time, money, count] =
        LockFrameHelper{cells, limit, 25, told}.getOpenTimeMoneyByPosition(position, now);
    return {time, money, count};
}
}

TEST(LockFrameHelper, ReadyCellsAreCountedButCostNothing)
{
    // One cell is ready and the next has 150 seconds left, as told at 1000. Ten seconds later 140
    // are left, so cell 28 takes 140 + 400 = 540 and costs 4 + 8 = 12, while the ready cell 26
    // still counts among the three.
    const LockTime told{1, 150, 1000};
    EXPECT_EQ(toOpen(28, 1010, told), (std::array{540, 12, 3}));
    EXPECT_EQ(toOpen(26, 1010, told), (std::array{0, 0, 0}));
    EXPECT_EQ(toOpen(30, 1010, told), (std::array{0, 0, 0}));
    EXPECT_EQ(toOpen(27, 1010, told, 26), (std::array{0, 0, 0}));
}

TEST(LockFrameHelper, HasNoPriceWhereTheTableLacksACell)
{
    // The way to 28 and 29 leads through the missing 27, so they get no price although they have
    // rows of their own.
    const std::vector<BackpackTime> cells{Cells[0], Cells[2], Cells[3]};
    EXPECT_EQ(toOpen(26, 0, {}, 29, cells), (std::array{100, 2, 1}));
    for (int position : {27, 28, 29}) EXPECT_EQ(toOpen(position, 0, {}, 29, cells), (std::array{0, 0, 0}));
}

TEST(LockFrameHelper, TheRunningCellsPriceIsTakenOffOnceAtMost)
{
    EXPECT_EQ(toOpen(27, 1'781'000'000, {}), (std::array{300, 6, 2}));
    // At 1099 one of the 100 seconds is left and both prices are due, 2 + 4. From 1100 on the 2 of
    // cell 26 falls away, but the 4 of cell 27 stays however late it gets.
    EXPECT_EQ(toOpen(27, 1099, {0, 100, 1000})[1], 6);
    EXPECT_EQ(toOpen(27, 1100, {0, 100, 1000})[1], 4);
    EXPECT_EQ(toOpen(27, 90'000, {0, 100, 1000})[1], 4);
}

TEST(LockFrameHelper, ATimeOutsideTheCellsOwnCountsAsItsBeginningOrEnd)
{
    const LockFrameHelper helper{Cells, 29, 25, {}};
    for (const auto& [secondsLeft, percent] : {std::pair{101, 0}, {75, 25}, {-1, 100}})
        EXPECT_EQ(helper.getProgressByTimeAndPosition(secondsLeft, 26), percent);
}

TEST(LockOpenGridNotify, TellsWaitingTimes)
{
    // A larger unit appears only once the smaller one is exceeded: 60 is still all seconds and
    // 3600 still all minutes.
    const std::pair<int, const char*> cases[] = {{0, "0:0"},     {60, "0:60"},    {61, "1:1"},
                                                 {3600, "60:0"}, {3661, "1:1:1"}, {86400, "24:0:0"}};
    for (const auto& [seconds, shown] : cases)
        EXPECT_EQ(LockOpenGridNotify::getDescriptionBySecond(seconds), shown);
}

// Two items change their places in two messages, so that for a moment they share a cell.
TEST_F(Bag, WhatLiesInACellIsShownOnceTheOtherItemHasLeftIt)
{
    constexpr int Sword = 110101, Boots = 110723;
    for (const auto& [kind, cell] : {std::pair{Sword, 1}, {Boots, 2}})
    {
        auto& item = *(world().getPlayerItemsMap()[kind] = std::make_unique<ITEM_ATTRIBUTE>());
        std::tie(item.playerItemId, item.itemId, item.itemPosition) = std::tuple(kind, kind, cell);
        std::tie(item.itemPlace, item.itemType) = std::tuple(EItemPlace::Bag, EItemType::Equipment);
    }
    const BackpackView* bag = put(world().getScene(), BackpackView::create(BackpackView::BesideStore));
    // Taken before the messages, as the places that the items have to swap.
    const auto sword = bag->getItemRect(Sword), boots = bag->getItemRect(Boots);
    for (const auto& [kind, cell] : {std::pair{Sword, 2}, {Boots, 1}})
    {
        proto::addplayeritem::AddPlayerItem changed;
        auto& item = *changed.mutable_playeritem();
        item.set_playeritemid(kind);
        item.set_itemid(kind);
        item.set_itemposition(cell);
        item.set_itemplace(int(EItemPlace::Bag));
        item.set_itemtype(int(EItemType::Equipment));
        reply(MessageId::ItemChanged, changed);
    }
    ASSERT_TRUE(sword && boots && bag->getItemRect(Sword) && bag->getItemRect(Boots));
    EXPECT_EQ(bag->getItemRect(Sword)->x, boots->x);
    EXPECT_EQ(bag->getItemRect(Boots)->x, sword->x);
}

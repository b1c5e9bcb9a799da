/*
 * Checks which ranking a billboard opens on and how a ranking is cut into pages. The first test
 * opens the window through the hub and compares the requests it sends; the second gives packets
 * straight to a BillboardModel. levelsOf builds both kinds of reply, with player 100 + n at rank
 * n.
 */
#include "proto/RangeLevelProto.pb.h"
#include "tests/Packets.h"
#include "tests/SentRequests.h"
#include "tests/TownStage.h"
#include "ui/Rank/BillboardController.h"

namespace
{
using BillboardTest = TownStage;

CReadNetData levelsOf(int players)
{
    proto::rangeLevel::RangeLevel board;
    for (int rank = 1; rank <= players; ++rank)
    {
        auto& entry = *board.add_rangelevellist();
        entry.set_playerbaseid(100 + rank);
        entry.set_range(rank);
    }
    return packetOf(MessageId::LevelRanking, board.SerializeAsString());
}
}

TEST_F(BillboardTest, OpensOnTheBoardThatIsWanted)
{
    logIn(60);
    enterTown();
    const std::string level = requestOf(MessageId::LevelRanking);
    // The level ranking is asked for first whatever the target is, and the wanted board follows
    // it. Targets outside the known ones, such as -1 and 5, stay on the level board.
    const std::pair<int, std::vector<std::string>> openings[] = {
        {RankingTarget::First, {level}},
        {RankingTarget::Second, {level, requestOf(MessageId::FightRanking)}},
        {RankingTarget::Third, {level, requestOf(MessageId::SilverRanking)}},
        {RankingTarget::FirstOfArmies, {level, requestOf(MessageId::ArmyProsperityRanking)}},
        {RankingTarget::SecondOfArmies, {level, requestOf(MessageId::ArmyFightRanking)}},
        {-1, {level}},
        {5, {level}}};
    for (const auto& [target, requests] : openings)
    {
        SentRequests& sent = SentRequests::get();
        hub().onOpenRankUIWithTargetType(target);
        CReadNetData reply = levelsOf(3);
        notify(UiNotice::LevelRanking, 0, reply);
        EXPECT_EQ(sent.take(), requests) << target;
        // Closes the window and lets a step pass, so that the next target meets a fresh one.
        inScene<BillboardController>().at(0)->close();
        step();
    }
}

TEST_F(BillboardTest, HasPagesOfTwentyAndKeepsAHundred)
{
    // Player 121 has rank 21, the first place on page 2. With 20 entries sent he is not on the
    // board and his page is 0.
    player().playerBaseId = 121;
    const struct
    {
        // Of 150 entries 100 are kept, which makes 5 full pages, while 45 make 3 with 5 on the
        // last. The page after the last is empty rather than an error.
        int sent, pages, onLastPage, ownPage;
    } boards[] = {{0, 0, 0, 0}, {20, 1, 20, 0}, {21, 2, 1, 2}, {45, 3, 5, 2}, {150, 5, 20, 2}};
    BillboardModel model;
    for (const auto& [sent, pages, onLastPage, ownPage] : boards)
    {
        SCOPED_TRACE(sent);
        model.read(Billboard::of(BillboardKind::Level), levelsOf(sent));
        EXPECT_EQ(model.getMaxPages(), pages);
        EXPECT_EQ(std::ssize(model.getPage(pages)), onLastPage);
        EXPECT_TRUE(model.getPage(pages + 1).empty());
        EXPECT_EQ(model.calcMyselfRankAtPage(), ownPage);
    }
}

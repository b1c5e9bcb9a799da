/*
 * Plays the life of a dropped item: it falls, is asked for, and vanishes when the server names who
 * picked it up. The tests drive time and notices by hand and read the outgoing requests from
 * SentRequests, whose take() also empties the list. Weak pointers to the drops show whether the
 * manager has let them go.
 */
#include "game/quests/TaskMediator.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/DropMaterialManager.h"
#include "game/tables/ItemTables.h"
#include "game/tables/Table.h"
#include "tests/FightStage.h"
#include "tests/SentRequests.h"
#include "tests/Shown.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
constexpr int Pelt = 2020101;

struct DropMaterialTest : FightStage
{
    DropMaterialTest()
    {
        if (BaseProperty_Data* pelt = World::getBasePropertyMap().add(Pelt)) pelt->name = "Pelt";
        enter(Map::StoryDungeon);
        hero = addPlayer(HeroId, {100, 100});
        addPlayer(OtherId, {900, 100});
        // Requests sent while entering the map would otherwise turn up in the first expectation of
        // a test.
        sent.take();
    }
    WeakPtr<DropMaterial> drop(int id, Point place, bool isPublic = false)
    {
        return static_cast<DropMaterial*>(
            put(map, drops.CreateMaterial(id, Pelt, 1, isPublic, {500, 100}, place)));
    }
    static void give(int dropId, int picker) { notify(NetNotice::DropPickedUp, picker, dropId); }

    SentRequests& sent = SentRequests::get();
    DropMaterialManager& drops = *DropMaterialManager::GetInstance();
    Player* hero;
};
}

TEST_F(DropMaterialTest, IsAskedForWhenItLiesWithinReachAndTheOthersWithTheResult)
{
    // The hero stands at 100, 100. A distance of 69 across and 59 up is within reach, one of 71
    // across is not.
    const WeakPtr<DropMaterial> near = drop(11, {169, 159});
    drop(12, {171, 100});
    wait(0.45f);
    EXPECT_THAT(sent.take(), IsEmpty());
    // The loop has a limit, so a drop that never lands fails the test instead of hanging it.
    for (int frame = 0; frame < 6 && !near->IsDrop(); ++frame) step();
    notify(BattleNotice::PickUpAllDrops);   // before the server can answer
    // Drop 11 has been asked for on landing, so the notice adds a request for 12 alone.
    EXPECT_THAT(
        sent.take(), ElementsAre(requestOf(MessageId::PickUpDrop, 11), requestOf(MessageId::PickUpDrop, 12)));

    constexpr Refusal BagFull{MessageId::PickUpDrop, 2};
    notify(NetNotice::PickUpRefused, BagFull, packetOf(65, typed(11)));
    notify(BattleNotice::PickUpAllDrops);
    // The refusal frees drop 11 for another try, while 12 still waits for its answer and is not
    // asked for again.
    EXPECT_THAT(sent.take(), ElementsAre(requestOf(MessageId::PickUpDrop, 11)));
}

TEST_F(DropMaterialTest, IsAskedForOnceWhenTheResultFindsItInTheAir)
{
    drop(13, {100, 100});
    notify(BattleNotice::PickUpAllDrops);
    wait(1);
    // The request made in flight also counts for the landing, although the drop comes down right
    // at the hero.
    EXPECT_THAT(sent.take(), ElementsAre(requestOf(MessageId::PickUpDrop, 13)));
}

TEST_F(DropMaterialTest, WhatIsPublicStaysWhenAnotherPicksItUp)
{
    const WeakPtr<DropMaterial> own = drop(1, {600, 100}), common = drop(2, {600, 100}, true);
    give(1, 99);
    EXPECT_EQ(drops.GetMatVec().size(), 2u) << "nobody has that id";
    give(1, OtherId);
    give(2, OtherId);
    // A picked-up drop takes a while to disappear, so its pointer is checked after a wait.
    wait(0.6f);
    EXPECT_FALSE(own);
    EXPECT_THAT(drops.GetMatVec(), ElementsAre(common.get()));
    give(2, HeroId);
    wait(0.6f);
    EXPECT_FALSE(common);
}

TEST_F(DropMaterialTest, TellsWhatAQuestStillNeedsFromThisDungeon)
{
    PlayerTask quest;
    quest.playerTaskCounterList = {
        {.counterType = PlayerTaskCounter::Drops,
         .targetId = Pelt,
         .counterNumber = 2,
         .totoalNumber = 5,
         .copyId = SceneId}};
    Task* quests = World::getInstance()->getTaskMed()->getTask();
    quests->addData(0, quest);
    drop(1, {600, 100});
    give(1, HeroId);
    wait(0.6f);
    // The counter stood at 2 of 5, and the label already includes the new piece.
    EXPECT_NE(findLabel(World::getInstance()->getScene(), "Pelt(3/5)"), nullptr);
    // The quest hangs on the shared World and would stay there after the test.
    quests->delData(0);
}

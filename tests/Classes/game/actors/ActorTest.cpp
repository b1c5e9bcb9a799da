/*
 * Changes the health of players and checks what follows: calls to watchers, notices to the
 * interface and the red tint after a hit. Watchers log what they hear, so one string shows both
 * the calls and their order.
 */
#include "game/scene/SceneNotices.h"
#include "tests/FightStage.h"
#include "tests/Notices.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
using ActorTest = FightStage;

struct Watcher : Node, IActorHandler
{
    void onActorChangeHP(Actor* actor) override
    {
        log += std::to_string(actor->getHP()) + " ";
        // Leaves in the middle of the call, while the actor is still telling its watchers.
        if (leaves) actor->removeActorHandler(this);
    }
    void onActorDeath(Actor*) override { log += "dead "; }

    std::string log;
    bool leaves = false;
};
}

TEST_F(ActorTest, WatchersMayLeaveOrEndAtAnyTime)
{
    enter(Map::Room);
    Player* player = addPlayer(OtherId, {400, 100});
    RefPtr<Watcher> once = created(new Watcher), always = created(new Watcher);
    once->leaves = true;
    // The first watcher is held by nobody here, unlike the other two, so it may be gone by the
    // time health changes.
    for (Watcher* watcher : {created(new Watcher), once.get(), always.get()})
        player->addActorHandler(watcher);
    step();
    // Health is kept from 0 to 1000, so 5000 is told as 1000 and -4 as 0. The old ratio then comes
    // from the value before the last: 300 of 1000.
    for (int hp : {5000, 300, -4}) player->setHP(hp);
    EXPECT_EQ(once->log, "1000 ");
    EXPECT_EQ(always->log, "1000 300 0 dead ");
    EXPECT_FLOAT_EQ(player->getOldHPRatio(), 0.3f);
}

TEST_F(ActorTest, OnlyTheLivingHeroIsWarnedOfLowHp)
{
    enter(Map::Room);
    Player *hero = addPlayer(HeroId, {400, 100}), *other = addPlayer(OtherId, {500, 100});
    HeardNotices heard{"UI"};
    other->setHP(1);
    // 300 is not yet low and 299 is; at 0 the warning is taken back.
    for (int hp : {300, 299, 0}) hero->setHP(hp);
    EXPECT_THAT(
        heard.take(),
        ElementsAre(
            noticeOf(SceneNotice::LowHp), noticeOf(SceneNotice::LowHp, 1), noticeOf(SceneNotice::LowHp)));
}

TEST_F(ActorTest, StaysRedForHalfASecondAfterTheLastHit)
{
    enter(Map::Room);
    Player* player = addPlayer(OtherId, {400, 100});
    for (int hit = 0; hit < 2; ++hit)
    {
        strike(player, hitOf(0));
        wait(0.4f);
        EXPECT_EQ(player->getAvatar()->getColor().g, 0);
    }
    // The last hit fell at 0.4 s, so the red ends at 0.9 s; this wait reaches 0.95 s.
    wait(0.15f);
    EXPECT_EQ(player->getAvatar()->getColor().g, 255);
}

/*
 * Lets the hero fight by himself and checks whom he picks, where he walks and what he asks for.
 * Each test starts through one helper that enters a map, stops the monsters from thinking and
 * places the hero with a single skill. Monsters therefore stay where they are put, and distances
 * decide the outcome. The switch for fighting alone is static and is turned on last, once the
 * scene is set.
 */
#include "game/ai/PlayerAIStateManager.h"

#include "game/scene/BattleNotices.h"
#include "game/scene/DropMaterialManager.h"
#include "tests/MonsterStage.h"
#include "tests/Notices.h"

namespace
{
struct AutoFight : MonsterStage
{
    void begin(Map::EMapType type = Map::StoryDungeon, int mapId = ArenaMap)
    {
        enter(type, mapId);
        // This has to follow the entering of the map, as the other monster tests do it, so that
        // the wolves neither approach nor strike back.
        Monster::setRunLocalAI(false);
        hero = addPlayer(HeroId, {700, 150}, {skillOf(10101, 101)});
        hero->setSpeed(300);
        step();
    }

    Player* hero = nullptr;
};
}

TEST_F(AutoFight, KillsTheNearestFirstAndThenWalksToTheDrops)
{
    begin();
    BattleMonster record = wolf(7);
    record.dropList = {{1, 2990001, 5, 0}};
    // From 700 the near one is 300 away and the far one 500. Owning pointers keep both readable
    // after they have died.
    const RefPtr<Monster> far = addMonster(record, {200, 150}), near = addMonster(wolf(8), {1000, 150});
    Player::setFightsAlone(true);

    ASSERT_TRUE(comes(10, [&] { return near->isDeath(); }));
    EXPECT_EQ(far->getHP(), 100);
    ASSERT_TRUE(comes(10, [&] { return far->isDeath(); }));
    const Point drop = DropMaterialManager::GetInstance()->GetMatVec().at(0)->GetDropPos();
    EXPECT_TRUE(comes(5, [&] { return distance(hero->getPosition(), drop) < 60; }));
}

TEST_F(AutoFight, LeavesToTheEndWhomNoWayLeadsTo)
{
    begin(Map::StoryDungeon, CampMap);
    hero->setPosition(1450, 100);
    // The penned wolf is 250 away behind the fence and the other 950 away in the open. Going by
    // distance alone, the hero would pick the one he cannot reach.
    const RefPtr<Monster> penned = addMonster(wolf(7), {1700, 100}), far = addMonster(wolf(8), {500, 250});
    Player::setFightsAlone(true);
    EXPECT_TRUE(comes(10, [&] { return far->isDeath(); }));
    EXPECT_EQ(penned->getHP(), 100);
}

TEST_F(AutoFight, WaitsForTheEndOfAWalkAndForAnEnemyWhoCanBeHit)
{
    begin();
    Monster* monster = addMonster(wolf(7), {200, 150});
    monster->setHurtable(false);
    hero->move(std::list<Point>{{1000, 150}});
    Player::setFightsAlone(true);
    // The walk of 300 units takes one second at speed 300. In the other second he must stay put,
    // since the only enemy cannot be hurt.
    pass(2);
    EXPECT_EQ(hero->getPosition(), (Point{1000, 150}));

    monster->setHurtable(true);
    EXPECT_TRUE(comes(5, [=] { return monster->getHP() < 100; }));
}

TEST_F(AutoFight, AsksOnceForThePotionThatIsNeeded)
{
    for (Map::EMapType type : {Map::StoryDungeon, Map::PeakDuel})
    {
        begin(type);
        hero->setHP(FullHp * 0.4);
        hero->setMP(60);
        HeardNotices notices{"GAME"};
        Player::setFightsAlone(true);
        // Several frames pass with his HP at four tenths, and still the request may go out just
        // once. In the peak duel it must not go out at all.
        pass(0.2f);
        EXPECT_EQ(
            std::ranges::count(notices.take(), noticeOf(BattleNotice::UseHpItem)),
            type == Map::PeakDuel ? 0 : 1);
    }
}

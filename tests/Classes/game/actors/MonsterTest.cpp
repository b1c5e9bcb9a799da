/*
 * Takes monsters on a staged map through walking, being hit, dying, leaving drops and showing
 * their HP gauges. Tests place actors, move or strike them, let time pass and then read state, HP
 * and position. The fixture makes bosses and searches the children of the scene for slow motion
 * and gauges, since both hang there and not on a monster. A dead monster is removed after a while,
 * so tests that wait for this hold it by a weak pointer that turns null.
 */
#include "game/marks/MonsterHead.h"
#include "game/playerState/HurtState.h"
#include "game/scene/DropMaterialManager.h"
#include "game/scene/TimeSlowly.h"
#include "tests/MonsterStage.h"

namespace
{
struct Monsters : MonsterStage
{
    // The battle settings belong to a singleton, so a finishType set by one test would otherwise
    // still hold in the next.
    ~Monsters() override { GameMediator::getInstance()->getBattleInit() = {}; }

    static BattleMonster boss(int id)
    {
        BattleMonster record = wolf(id);
        record.quality = Monster::Boss;
        return record;
    }
    static Node* slowMotion() { return World::getInstance()->getScene()->getChildByTag(TimeSlowly::Tag); }
    static int headsShown()
    {
        return std::ranges::count_if(World::getInstance()->getScene()->getChildren(), [](Node* child) {
            return dynamic_cast<MonsterHead*>(child) != nullptr;
        });
    }
};
}

TEST_F(Monsters, WalksAPathAndTurnsOnTheWay)
{
    enter(Map::Room);
    Monster* monster = addMonster(wolf(7), {500, 100});
    // The target is half a unit away on each axis, which counts as having arrived, so no walk
    // begins.
    monster->move({500.5f, 100.5f});
    EXPECT_EQ(monster->getState(), StateId::Idle) << "it stands there already";

    monster->move(std::list<Point>{{500, 160}, {740, 160}, {620, 160}});
    EXPECT_EQ(monster->getAvatar()->getDirection(), Avatar::Left) << "straight up it keeps its facing";
    pass(1);
    EXPECT_EQ(monster->getAvatar()->getDirection(), Avatar::Right);
    // The legs of 60 up, 240 right and 120 left take about two seconds together. One second has
    // passed, in which the monster had reached the second leg and faced right.
    EXPECT_NEAR(timeInState(monster), 1, 0.1);
    EXPECT_EQ(monster->getAvatar()->getDirection(), Avatar::Left);
    EXPECT_EQ(monster->getPosition(), (Point{620, 160}));
}

TEST_F(Monsters, BreathesOnAfterASkillThatItsModelCannotShow)
{
    enter(Map::Room);
    BattleMonster record = wolf(7);
    record.skillList = {skillOf(Howl, 999)};
    Monster* monster = addMonster(record, {500, 100});
    monster->attack(Avatar::Left, Howl);
    pass(0.5f);
    // Idle alone would not prove enough: the avatar must also be playing again, or the monster
    // would stand frozen after the failed skill.
    EXPECT_EQ(monster->getState(), StateId::Idle);
    EXPECT_TRUE(monster->getAvatar()->getAnimation(0u)->isPlaying());
}

TEST_F(Monsters, TakesTheServersHitsButNotTheHerosTwice)
{
    enter(Map::Room);
    addPlayer(HeroId, {100, 100});
    Monster* monster = addMonster(wolf(7), {500, 100});
    HurtSyncData hit = hitOf(HurtKind::Stiff);
    hit.attackerType = Actor::PlayerType;

    hit.attackerId = HeroId;
    EXPECT_FALSE(strike(monster, hit));
    EXPECT_EQ(monster->getHP(), 100);

    // Ten times the hero's id is still a different attacker, so the hit that was refused above now
    // takes 10 HP.
    hit.attackerId = HeroId * 10;
    EXPECT_TRUE(strike(monster, hit));
    EXPECT_EQ(monster->getHP(), 90);
    EXPECT_EQ(monster->getState(), StateId::Idle);

    hit.attackerId = OtherId;
    hit.remainHp = 35;
    EXPECT_TRUE(monster->hurtByNetSynch(&hit, true));
    EXPECT_EQ(monster->getHP(), 35);
    EXPECT_EQ(monster->getState(), StateId::Hurt);

    hit.remainHp = 60;   // struck earlier, told later
    hit.hurtType = HurtKind::Float;
    monster->hurtByNetSynch(&hit, true);
    // The HP keeps the lower value, 35 and not 60, while the kind of the late hit still takes
    // effect.
    EXPECT_EQ(monster->getHP(), 35);
    EXPECT_TRUE(monster->getHurtState()->isIn(HurtKind::Float));
}

TEST_F(Monsters, LeavesItsDropsOnWalkableGroundAndFades)
{
    enter(Map::Room);
    BattleMonster record = wolf(7);
    record.dropList = {{1, 2990001, 5, 0}, {2, 2990001, 5, 1}};
    const WeakPtr<Monster> monster = addMonster(record, {160, 40});
    strike(monster.get(), hitOf(HurtKind::Stiff, 100));

    // In a corner only the ring's right and upper right are free.
    const std::vector<DropMaterial*> drops = DropMaterialManager::GetInstance()->GetMatVec();
    ASSERT_EQ(drops.size(), 2u);
    // Both spots lie 100 from the monster at {160, 40}: one straight to the right, the other at 45
    // degrees, where 100 * 0.707 gives 70.7 on each axis.
    EXPECT_LT(distance(drops[0]->GetDropPos(), {260, 40}), 1);
    EXPECT_LT(distance(drops[1]->GetDropPos(), {230.7f, 110.7f}), 1);
    EXPECT_TRUE(drops[1]->IsPublic());

    EXPECT_FALSE(monster->move({300, 100}));
    EXPECT_TRUE(comes(5, [&] { return !monster; }));
    EXPECT_TRUE(GameMediator::getInstance()->getMonsters().empty());
}

TEST_F(Monsters, WhatItDropsBesideAFenceCanBeFetched)
{
    enter(Map::StoryDungeon, CampMap);
    const Player* hero = addPlayer(HeroId, {300, 100});
    // Wherever the monster falls, each of its eight drop points must have a path from the hero, so
    // a point across the fence from him would fail here.
    for (const Point place : {Point{1520, 100}, {1680, 100}})   // on either side
        for (const Point drop : addMonster(wolf(7), place)->GetDropPoints(8))
            EXPECT_TRUE(map->hasPath(hero->getPosition(), drop)) << drop.x << ' ' << drop.y;
}

TEST_F(Monsters, AllFallWithTheLastBoss)
{
    enter(Map::Room);
    GameMediator::getInstance()->getBattleInit().finishType = 2;
    const WeakPtr<Monster> follower = addMonster(wolf(7), {300, 100});
    Monster* first = addMonster(boss(8), {500, 100});
    Monster* last = addMonster(boss(9), {700, 100});

    strike(first, hitOf(HurtKind::Stiff, 100));
    EXPECT_FALSE(slowMotion());
    EXPECT_FALSE(follower->isDeath());

    strike(last, hitOf(HurtKind::Stiff, 100));
    EXPECT_TRUE(slowMotion());
    // The follower was never struck. It dies because no boss is left, which the first boss's death
    // did not yet bring about.
    EXPECT_EQ(follower->getState(), StateId::Death);
    EXPECT_TRUE(comes(6, [&] { return !follower; }));
}

TEST_F(Monsters, OneGaugeShowsAtATimeEvenAfterItsMonster)
{
    enter(Map::Room);
    const WeakPtr<Monster> first = addMonster(wolf(7), {300, 100});
    Monster* second = addMonster(wolf(8), {500, 100});
    first->showHead();
    first->hurtOnlyNumber(100, Avatar::Left, false);
    // The first monster has to be gone before the second shows its gauge, because the case at
    // stake is a gauge that outlasts its owner.
    ASSERT_TRUE(comes(5, [&] { return !first; }));
    second->showHead();
    EXPECT_EQ(headsShown(), 1);
}

TEST_F(Monsters, StrongerOnesHaveMoreBars)
{
    enter(Map::Room);
    Monster* monster = addMonster(wolf(7), {300, 100});
    // Each row is quality, level and expected bars. The pairs 30 and 31, and 10 and 11, sit on
    // either side of a step. The same monster serves for all rows, so the number must be worked
    // out from its record at each call.
    const int cases[][3] = {{1, 90, 1}, {2, 30, 1}, {2, 31, 2}, {2, 56, 3},
                            {2, 81, 4}, {3, 10, 3}, {3, 11, 4}, {3, 35, 9}};
    for (const auto& [quality, level, bars] : cases)
    {
        monster->getBattleMonster().quality = quality;
        monster->getBattleMonster().level = level;
        EXPECT_EQ(monster->getHpBarNumber(), bars) << quality << " " << level;
    }
}

/*
 * Lets monsters and a pet act by themselves and checks when they attack, wander or follow. The
 * fixture enters a story dungeon, and a test places a hero and a wolf whose record decides its
 * temper. Attacks are awaited by polling the monster's state up to a time limit, so a test goes on
 * as soon as one begins. Changes to a record are made before the monster is created from it.
 */
#include "game/actors/Pet.h"
#include "game/ai/AIStateManager.h"
#include "tests/MonsterStage.h"

namespace
{
struct MonsterMind : MonsterStage
{
    MonsterMind() { enter(Map::StoryDungeon); }

    bool attacksWithin(float seconds, const Monster* monster)
    {
        return comes(seconds, [=] { return monster->getState() == StateId::Attack; });
    }
};
}

TEST_F(MonsterMind, NoticesTheHeroClosesInAndStrikes)
{
    for (int invadeType : {Monster::Charging, 0})
    {
        BattleMonster record = wolf(7);
        record.invadeType = invadeType;
        enter(Map::StoryDungeon);
        // The wolf stands at 800, so 399 puts the hero 401 away, just out of notice. Moving him to
        // 400 makes it exactly 400, which is near enough.
        Player* hero = addPlayer(HeroId, {399, 150});
        Monster* monster = addMonster(record, {800, 150});
        pass(1);
        EXPECT_EQ(monster->getPosition(), (Point{800, 150}));

        hero->setPositionX(400);
        EXPECT_TRUE(attacksWithin(8, monster)) << invadeType;
        EXPECT_EQ(monster->getAvatar()->getDirection(), Avatar::Left);
        EXPECT_TRUE(comes(8, [=] { return hero->getHP() < FullHp; }));
    }
}

TEST_F(MonsterMind, APeacefulOneWandersUntilItIsHitAndIsFierceThen)
{
    addPlayer(HeroId, {700, 150});
    BattleMonster record = wolf(7);
    record.type = 0;
    record.move = Monster::Wandering;
    Monster* monster = addMonster(record, {800, 150});
    // The hero is only 100 away, yet no attack may come. The changed position shows that the
    // monster was active meanwhile and not merely idle.
    EXPECT_FALSE(attacksWithin(4, monster));
    EXPECT_NE(monster->getPosition(), (Point{800, 150}));

    strike(monster, hitOf(HurtKind::Stiff));
    EXPECT_TRUE(attacksWithin(5, monster));
    // Being hit rewrites the monster's own record, so the change of temper lasts beyond this one
    // attack.
    EXPECT_EQ(monster->getBattleMonster().aiType, AIType::Fierce);
}

TEST_F(MonsterMind, FollowsAHeroWhoWalksAway)
{
    Player* hero = addPlayer(HeroId, {700, 150});
    hero->setSpeed(150);
    Monster* monster = addMonster(wolf(7), {320, 150});
    // A walk of 800 units at 150 a second takes more than five seconds. The monster has four, so
    // it must catch him while he is still walking.
    hero->move(std::list<Point>{{1500, 150}});
    hero->setPositionX(600);
    EXPECT_TRUE(attacksWithin(4, monster));
    EXPECT_EQ(hero->getState(), StateId::Walk);
}

TEST_F(MonsterMind, WhatKeepsAMonsterFromAttacking)
{
    // Each case spoils one thing in a setting where the hero stands 60 from the wolf. The last one
    // turns off a static switch, so no later case runs under it.
    const std::pair<const char*, std::function<void(BattleMonster&, Player*)>> cases[] = {
        {"it never listens", [](BattleMonster& record, Player*) { record.listenAttackProp = 0; }},
        {"it has no mind", [](BattleMonster& record, Player*) { record.aiType = 3; }},
        {"it lacks the skill", [](BattleMonster& record, Player*) { record.skillList.clear(); }},
        {"the hero is dead", [](BattleMonster&, Player* hero) { hero->setHP(0); }},
        {"the hero is gone", [](BattleMonster&, Player* hero) { hero->removeFromParent(); }},
        {"the fight waits", [](BattleMonster&, Player*) { Monster::setRunLocalAI(false); }}};
    for (const auto& [reason, bringAbout] : cases)
    {
        enter(Map::StoryDungeon);
        BattleMonster record = wolf(7);
        record.move = Monster::Wandering;
        bringAbout(record, addPlayer(HeroId, {740, 150}));
        // One frame passes so that the hero's death or removal has taken effect before the monster
        // arrives.
        step();
        EXPECT_FALSE(attacksWithin(1.5f, addMonster(record, {800, 150}))) << reason;
    }
}

TEST_F(MonsterMind, APetKeepsToItsOwner)
{
    Player* hero = addPlayer(HeroId, {300, 150});
    BattleMonster record = wolf(7);
    record.type = 0;
    record.monsterAiList.clear();
    Pet* pet = Pet::create(7, record.partList, {}, hero);
    pet->setBattleMonster(record);
    put(map, pet).at(900, 150);
    // The pet starts 600 away and has to come within 60 of its owner.
    EXPECT_TRUE(comes(4, [=] { return distance(pet->getPosition(), hero->getPosition()) < 60; }));

    hero->removeFromParent();
    // Nothing is compared here: the second must simply pass without the pet reaching for the owner
    // who was removed.
    pass(1);   // the pet goes on without its master
}

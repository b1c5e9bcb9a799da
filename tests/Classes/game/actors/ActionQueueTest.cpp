/*
 * Pushes server messages for walks, casts and hits into a player's queue and checks when each
 * takes effect, in what state it leaves him and which are dropped. Times are in milliseconds from
 * the present, so a negative one has already passed. The fixture's other player receives most
 * messages; begin must come first, as it enters the map and creates him.
 */
#include "game/playerState/HurtParams.h"
#include "tests/FightStage.h"

namespace
{
struct ActionQueueTest : FightStage
{
    void begin(Map::EMapType type)
    {
        enter(type);
        other = addPlayer(OtherId, {400, 100});
    }
    void pushWalk(short endX, double startTime, double endTime, int flag = 0)
    {
        // The direction is the one to face after stopping, so it stays Left even for walks to the
        // right.
        const SynchTargetMove walk{
            .startX = 400,
            .startY = 100,
            .startTime = startTime,
            .endX = endX,
            .endY = 100,
            .endTime = endTime,
            .direction = Avatar::Left,
            .stop = 1,
            .flag = flag};
        other->pushPreActionData(Player::SynchWalk, startTime, std::make_shared<SynchTargetMove>(walk));
    }

    Player* other = nullptr;
};
}

TEST_F(ActionQueueTest, AWalkStartsAtItsTimeAndKeepsUpWithTheServer)
{
    // Each walk covers 300. A start 2000 ms ahead is waited for only 1 s, and an end that lies
    // before its start gives the highest speed here, 576.
    const struct
    {
        double start, end;
        float wait, speed;
    } cases[] = {{5, 2000, 0, 360}, {500, 500, 0.5, 500}, {2000, 200, 1, 576}, {0, 0, 0, 360}};
    for (auto& [start, end, wait, speed] : cases)
    {
        SCOPED_TRACE(start);
        begin(Map::Room);
        pushWalk(700, start, end);
        EXPECT_NEAR(other->getState() == StateId::Idle ? timeInState(other) : 0, wait, 0.02);
        EXPECT_FLOAT_EQ(other->getSpeed(), speed);
        EXPECT_EQ(other->getAvatar()->getDirection(), Avatar::Right);
        // Called for the time it lets pass: it runs the walk to its end.
        timeInState(other);
        EXPECT_EQ(other->getPosition(), Point(700, 100));
        EXPECT_EQ(other->getAvatar()->getDirection(), Avatar::Left);
        EXPECT_EQ(other->getSpeed(), Player::WalkSpeed);
    }
}

TEST_F(ActionQueueTest, AWalkWaitsForTheEndOfAReactionWhileHitsFindHimOnHisWay)
{
    begin(Map::Room);
    strike(other, hitOf(HurtKind::Stiff));
    // A quarter of the walk's 1000 ms has passed, so on his way from 400 to 800 he counts as being
    // at 500, though the reaction still holds him.
    pushWalk(800, -250, 750);
    EXPECT_EQ(other->getHurtPosition(), Point(500, 100));
    EXPECT_NEAR(timeInState(other), 0.3, 0.04);
    EXPECT_EQ(other->getState(), StateId::Walk);
}

TEST_F(ActionQueueTest, InADuelAHitMakesEarlierWalksStale)
{
    begin(Map::NewFight);
    HurtSyncData hit = hitOf(HurtKind::None);
    hit.flag = 3;
    strike(other, hit);
    // The lower flag must not replace the 3 already seen; otherwise the walk with flag 2 below
    // would be accepted.
    hit.flag = 2;   // of another player, who struck at the same time
    strike(other, hit);
    pushWalk(700, 0, 0, 2);
    EXPECT_EQ(other->getState(), StateId::Idle);
    pushWalk(700, 0, 0, 3);
    EXPECT_EQ(other->getState(), StateId::Walk);

    // Whoever comes back into a fight has missed some.
    begin(Map::NewFight);
    pushWalk(700, 0, 0, 5);
    EXPECT_EQ(other->getState(), StateId::Walk);
    EXPECT_EQ(other->getSyncWalkFlag(), 5);
}

TEST_F(ActionQueueTest, ARefusedCastDoesNotThawTheHero)
{
    enter(Map::NewFight);
    Player* hero = addPlayer(HeroId, {400, 100});
    strike(hero, hitOf(HurtKind::Frozen, 10, 1000));
    // He was given no skills, so the cast is refused. Had it changed his state, the second of
    // frost would end early.
    hero->pushPreActionData(Player::CastEcho, 0, std::make_shared<AttackSynch>(AttackSynch{.skillId = 1}));
    EXPECT_NEAR(timeInState(hero), 1, 0.05);
}

TEST_F(ActionQueueTest, HitsCountByTheirValueOrByWhatRemains)
{
    // In the first two maps the hit's value is taken off, 1000 - 10 = 990; in a room the remaining
    // 600 is taken as it stands.
    for (auto [type, hp] : {std::pair{Map::NewFight, 990}, {Map::Siege, 990}, {Map::Room, 600}})
    {
        begin(type);
        Player* hero = addPlayer(HeroId, {500, 100});
        auto hits = std::make_shared<HurtSynch>();
        // The list also names the attacker himself and 99, an id no player here has; neither may
        // upset the hero's hit.
        for (int victim : {HeroId, OtherId, 99})
            hits->syncDatas.push_back(
                {.attackerId = OtherId, .hurterId = victim, .hurtValue = 10, .remainHp = 600});
        other->pushPreActionData(Player::Hurts, 0, hits);
        EXPECT_EQ(hero->getHP(), hp) << type;
        EXPECT_EQ(other->getHP(), FullHp);   // nobody hits himself
    }
}

TEST_F(ActionQueueTest, APlayerMayLeaveWhileAnActionWaits)
{
    begin(Map::Room);
    pushWalk(700, 300, 1000);
    pushWalk(500, 600, 2000);
    // Taken before he leaves, since the plain pointer may dangle afterwards. The second that
    // follows outlasts both starting times.
    const WeakPtr<Player> gone = other;
    other->removeFromParent();
    wait(1);
    EXPECT_FALSE(gone);
}

TEST_F(ActionQueueTest, OfWhatAFallenPlayerHasYetToDoOnlyHisHitsCount)
{
    begin(Map::NewFight);
    const Player* hero = addPlayer(HeroId, {500, 100});
    strike(other, hitOf(HurtKind::Stiff, FullHp));
    const AttackSynch cast{.skillId = 1, .x = 400, .y = 100};
    other->pushPreActionData(Player::RemoteCast, 0, std::make_shared<AttackSynch>(cast));
    HurtSynch hits;
    hits.syncDatas = {{.attackerId = OtherId, .hurterId = HeroId, .hurtValue = 10}};
    other->pushPreActionData(Player::Hurts, 0, std::make_shared<HurtSynch>(hits));
    pushWalk(700, 0, 0);
    // The hit is not counted at once but waits its turn in the queue, even though he has fallen.
    // The walk behind it is dropped, so he stands idle once revived.
    EXPECT_EQ(hero->getHP(), FullHp);
    wait(2);
    EXPECT_EQ(hero->getHP(), FullHp - 10);
    other->revive();
    EXPECT_EQ(other->getState(), StateId::Idle);
}

TEST_F(ActionQueueTest, WhatComesAtOnceAfterAStallHoldsHimUpNoLongerThanOneCast)
{
    constexpr int Blow = 20001, Casts = 8;   // of 0.6 s
    begin(Map::NewFight);
    SkillInfo blow;
    blow.id = Blow;
    blow.type = 1;
    blow.action = 22;
    // The player now carries the blow, and the pushes below must go to him, so the pointer is set
    // anew.
    other = addPlayer(OtherId, {400, 100}, {blow});
    const Player* hero = addPlayer(HeroId, {500, 100});
    HurtSynch hits;
    hits.syncDatas = {{.attackerId = OtherId, .hurterId = HeroId, .hurtValue = 10}};
    // The casts ended 8 to 1 seconds ago, oldest first, each followed by its hit. Played in full
    // they would take 8 * 0.6 = 4.8 s, but after one second all hits must count and he must be
    // idle.
    for (int second = Casts; second > 0; --second)
    {
        const AttackSynch cast{.skillId = Blow, .x = 400, .y = 100, .endTime = second * -1000.0};
        other->pushPreActionData(Player::RemoteCast, 0, std::make_shared<AttackSynch>(cast));
        other->pushPreActionData(Player::Hurts, 0, std::make_shared<HurtSynch>(hits));
    }
    wait(1);
    EXPECT_EQ(hero->getHP(), FullHp - 10 * Casts);
    EXPECT_EQ(other->getState(), StateId::Idle);
}

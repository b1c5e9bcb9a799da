/*
 * Strikes a player with hits of different kinds and checks how they combine, how long they hold
 * him and how he gets free again. A test places a victim with victimAt, hits him through strike,
 * and lets frames pass until he leaves the hurt state. The helpers then read the kinds, height and
 * pose of the latest victim, so they need one to be placed first. Many cases look at the end of
 * the state, where nothing of the hit may remain on the figure.
 */
#include "game/playerState/HurtState.h"

#include "tests/FightStage.h"

using namespace HurtKind;

namespace
{
struct HurtStateTest : FightStage
{
    HurtStateTest() { enter(Map::Room); }

    Player* victimAt(Point place = {400, 100}) { return victim = addPlayer(OtherId, place); }
    // Asks for one kind after another and joins the answers to a mask, so that an unexpected kind
    // shows up as well as a missing one.
    int active() const
    {
        int kinds = None;
        for (Kind kind : {Normal, Stiff, Float, Down, Away, Frozen, Stun})
            if (victim->getHurtState()->isIn(kind)) kinds |= kind;
        return kinds;
    }
    float height() const { return victim->getAvatar()->getPositionY(); }
    int pose() const { return victim->getAvatar()->getAnimation(0u)->getFrameIndex(); }

    Player* victim = nullptr;
};
}

TEST_F(HurtStateTest, KindsCombine)
{
    const struct
    {
        // The second hit does not simply add to the first. Float brings Away along and drives out
        // Normal; Down does the same but leaves Stiff. Frozen replaces Stun and Away and then lets
        // no other kind in, yet it has no effect on someone who is already floating or down.
        int first, second, both;
    } cases[] = {
        {Normal, Stiff | Away, Normal | Stiff | Away},
        {Normal, Float, Float | Away},
        {Normal | Stiff, Down, Stiff | Down | Away},
        {Normal | Stiff | Away, Stun, Stun | Away},
        {Stun | Away, Frozen, Frozen},
        {Float, Frozen | Normal, Float | Away},
        {Frozen, Float | Down | Stun | Stiff | Away | Normal, Frozen},
        {Down, Float | Frozen | Stun | Stiff | Normal, Down | Away},
    };
    for (auto& [first, second, both] : cases)
    {
        victimAt();
        strike(victim, hitOf(first));
        strike(victim, hitOf(second));
        EXPECT_EQ(active(), both) << first << " and " << second;
    }
}

TEST_F(HurtStateTest, EachEndsInItsTimeAndLeavesTheFigureAsItWas)
{
    const struct
    {
        // The last kind can differ from the one that struck: whoever floats comes down lying, so
        // Float takes longer than Down and ends as Down.
        Kind kind;
        float least, most;
        Kind last;
    } cases[] = {
        {Normal, 0.15, 0.2, Normal}, {Stiff, 0.3, 0.34, Stiff}, {Frozen, 0.3, 0.34, Frozen},
        {Stun, 0.3, 0.34, Stun},     {Down, 1, 2, Down},        {Float, 1.5, 2.5, Down},
    };
    for (auto& [kind, least, most, last] : cases)
    {
        SCOPED_TRACE(kind);
        strike(victimAt(), hitOf(kind));
        const float time = timeInState(victim);
        EXPECT_TRUE(time >= least && time <= most) << time;
        EXPECT_EQ(victim->getState(), StateId::Idle);
        EXPECT_EQ(victim->getHurtState()->getLastHurtType(), last);
        // Height is an offset of the avatar within the player, so a leftover here would leave him
        // standing in the air.
        EXPECT_EQ(victim->getAvatar()->getPosition(), Point());
        EXPECT_TRUE(victim->getAvatar()->getAnimation(0u)->isPlaying());
        // Only those who had to get up are protected for a while afterwards; the other kinds leave
        // him open to the next hit at once.
        EXPECT_EQ(victim->isHurtable(), last != Down);
        victim->removeFromParent();
    }
}

TEST_F(HurtStateTest, WhoeverRisesIsSafeForAWholeSecondAlsoIfAShieldIsAboutToEnd)
{
    strike(victimAt(), hitOf(Down));
    const float time = timeInState(victim);
    strike(victimAt(), hitOf(Down));
    // The first fall only measures how long lying takes. The shield would therefore run out 0.1 s
    // after he rises, and the longer protection for rising has to win: still protected at 0.9 s,
    // open at 1.1 s.
    victim->UnHurtableWithTime(time + 0.1f);
    timeInState(victim);
    wait(0.9f);
    EXPECT_FALSE(victim->isHurtable());
    wait(0.2f);
    EXPECT_TRUE(victim->isHurtable());
}

TEST_F(HurtStateTest, NobodyHangsInTheAirOrSlidesTooFarInLongFrames)
{
    // The rates are frames per second. At 7 a single frame lasts about 0.14 s, enough to jump past
    // the landing or past the 60 units of the slide if a step were not cut off at its end.
    for (Kind kind : {Down, Float, Away})
        for (float rate : {30, 20, 7})
        {
            SCOPED_TRACE(testing::Message() << kind << " at " << rate);
            HurtSyncData hit = hitOf(kind);
            hit.targetX = 460;
            hit.targetY = 100;
            strike(victimAt(), hit);
            for (float time = 0; time < 5; time += 1 / rate) step(1 / rate);
            EXPECT_EQ(victim->getState(), StateId::Idle);
            EXPECT_TRUE(victim->isHurtable());
            EXPECT_EQ(height(), 0);
            EXPECT_TRUE(kind != Away || std::abs(victim->getPositionX() - 460) < 3);
            victim->removeFromParent();
        }
}

TEST_F(HurtStateTest, ASlideEndsNearItsTargetOrAtTheWall)
{
    // Each pair is the target and the place where he stops, starting from 1300. A slide towards
    // 1600 is held at about 1455, and with a target of 0 he stays where he was.
    for (auto [target, end] : {std::pair{1400.f, 1400.f}, {1200, 1200}, {1600, 1455}, {0, 1300}})
    {
        HurtSyncData hit = hitOf(Away);
        hit.targetX = target;
        hit.targetY = 100;
        strike(victimAt({1300, 100}), hit);
        timeInState(victim);
        EXPECT_NEAR(victim->getPositionX(), end, 15);
        EXPECT_TRUE(map->isWalkable(victim->getPosition()));
    }
}

TEST_F(HurtStateTest, NobodyIsJuggledForMoreThanFiveSeconds)
{
    victimAt();
    // The 24 hits, 0.2 s apart, fill 4.8 s, and each keeps him above 100. The wait after them
    // passes the limit of 5 s, from which on he cannot be hit although he is still up.
    for (int hit = 0; hit < 24; ++hit)
    {
        EXPECT_TRUE(victim->isHurtable());
        strike(victim, hitOf(hit == 0 ? Float : Stiff));
        wait(0.2f);
        EXPECT_GT(height(), 100);
    }
    wait(0.25f);
    EXPECT_FALSE(victim->isHurtable());
    // The limit of 300 frames makes a victim who never lands fail the test instead of hanging it.
    for (int frame = 0; frame < 300 && victim->getState() == StateId::Hurt; ++frame, step())
        ASSERT_GE(height(), 0);
    EXPECT_EQ(victim->getState(), StateId::Idle);
}

TEST_F(HurtStateTest, NoHitOfAnotherPlayerHoldsForEver)
{
    for (int kind : {Stiff, Float, Frozen, Stun})
        for (float extreme : {1e9f, std::numeric_limits<float>::quiet_NaN()})
        {
            SCOPED_TRACE(testing::Message() << kind << " " << extreme);
            HurtSyncData hit = hitOf(kind, 10, extreme);
            hit.flyHeight = hit.secondFlyHeight = extreme;
            strike(victimAt(), hit);
            // The second hit finds him already hurt, so prolonging a hit is covered as well as
            // starting one.
            strike(victim, hit);
            for (int frame = 0; frame < 700 && victim->getState() == StateId::Hurt; ++frame) step();
            EXPECT_EQ(victim->getState(), StateId::Idle);
            victim->removeFromParent();
        }
}

TEST_F(HurtStateTest, TheDeadFallAndStayDown)
{
    // A deadly hit fells him whatever its kind, even with none, and even Frozen does not keep him
    // upright.
    for (int kinds : {None, Stiff, Float, Frozen})
    {
        SCOPED_TRACE(kinds);
        strike(victimAt(), hitOf(kinds, FullHp));
        timeInState(victim);
        wait(0.5f);
        EXPECT_EQ(victim->getState(), StateId::Death);
        EXPECT_EQ(pose(), HurtFrame::Lying);
        EXPECT_EQ(height(), 0);
        victim->removeFromParent();
    }
}

TEST_F(HurtStateTest, LeftFromOutsideItEndsEveryKind)
{
    for (int kinds : {Frozen, Down, Float, Stun})
    {
        SCOPED_TRACE(kinds);
        victimAt();
        // Counted before the hit, so that whatever the hit hangs on the player can be seen to be
        // gone afterwards.
        const int onActor = victim->getChildrenCount();
        strike(victim, hitOf(kinds, 10, 5000));
        wait(0.1f);
        // Leaving this way skips the rising, so there is no protection afterwards, unlike after a
        // fall that runs its course.
        victim->stand();
        EXPECT_EQ(active(), None);
        EXPECT_TRUE(victim->isHurtable());
        EXPECT_EQ(height(), 0);
        EXPECT_EQ(victim->getChildrenCount(), onActor);
        // Some time passes first, since a tint that is still running could colour the figure again
        // after the state has ended.
        wait(0.5f);
        EXPECT_EQ(victim->getAvatar()->getColor().r, 255);
    }
}

TEST_F(HurtStateTest, AWalkerHoldsThePose)
{
    // The walk is still under way when the hit comes. Its animation must not replace the hurt one
    // during the 1000 ms of the hit, so the pose is checked after 800 ms.
    victimAt()->move(UnsynchTargetMove{.x = 900, .y = 100, .direction = Avatar::Right});
    wait(0.1f);
    strike(victim, hitOf(Stiff, 10, 1000));
    wait(0.8f);
    EXPECT_EQ(victim->getAvatar()->getAnimType(), Avatar::Hurt);
    EXPECT_EQ(pose(), HurtFrame::Hit);
}

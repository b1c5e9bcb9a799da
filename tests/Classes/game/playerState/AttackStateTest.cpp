/*
 * Drives a player through casts on a fight stage and checks what can interrupt a cast, how long it
 * lasts and where it leaves him. Each test enters the room anew through addCaster, gives orders,
 * and then lets time run by wait, step or timeInState, which also measures the stay in the state.
 * His own casts start from a skill id, those of another player from a message with place and
 * times.
 */
#include "game/playerState/AttackState.h"

#include "game/playerState/HurtParams.h"
#include "game/skills/BaseSkill.h"
#include "game/skills/SkillIds.h"
#include "tests/FightStage.h"

namespace
{
constexpr int Blow = 20001, Passive = 20002;   // 0.6 s, with the hit after 0.3 s

struct AttackStateTest : FightStage
{
    // The three skills share one action and differ in id and type; type 2 makes Passive a skill
    // that cannot be cast.
    static std::vector<SkillInfo> skills()
    {
        std::vector<SkillInfo> all;
        for (int id : {int(SkillId::Slash), Blow, Passive})
        {
            SkillInfo& skill = all.emplace_back();
            skill.id = id;
            skill.type = id == Passive ? 2 : 1;
            skill.action = 22;
            skill.invincibility = {{90, 90, 5}};
        }
        return all;
    }
    Player* addCaster(int id)
    {
        enter(Map::Room);
        return addPlayer(id, {400, 100}, skills());
    }
};
}

TEST_F(AttackStateTest, OnlyACastOfAnActiveSkillHoldsHimUp)
{
    Player* hero = addCaster(HeroId);
    for (int id : {Passive, 12345})
    {
        hero->skill(id);
        EXPECT_EQ(hero->getState(), StateId::Idle);
    }
    // The later skill and the move both come during the cast. They neither turn him nor shift him,
    // and neither is made up for afterwards, since he is idle after the 0.7 s of this one cast.
    hero->skill(Blow, Avatar::Left);
    hero->skill(SkillId::Slash, Avatar::Right);
    hero->move({{600, 100}});
    EXPECT_NEAR(timeInState(hero), 0.1 + 0.6, 0.05);
    EXPECT_EQ(hero->getState(), StateId::Idle);
    EXPECT_EQ(hero->getAvatar()->getDirection(), Avatar::Left);
    EXPECT_EQ(hero->getPosition(), Point(400, 100));
}

TEST_F(AttackStateTest, AnotherSkillCallsOffTheNextStageOfACombo)
{
    // The orders come 0.15 s apart. The second Slash books the next stage, and a third adds no
    // further one, so the stage ends at 2. Blow as the third order cancels the booking, and Slash
    // stays at stage 1.
    for (auto [third, stages] : {std::pair<int, int>{SkillId::Slash, 2}, {Blow, 1}})
    {
        Player* hero = addCaster(HeroId);
        for (int id : {int(SkillId::Slash), int(SkillId::Slash), third})
        {
            hero->skill(id);
            wait(0.15f);
        }
        timeInState(hero);
        EXPECT_EQ(hero->getAttackState()->getSkill(SkillId::Slash)->getStage(), stages);
    }
}

TEST_F(AttackStateTest, TheFrameOfACastTellsHowMuchHeEndures)
{
    Player* hero = addCaster(HeroId);
    EXPECT_EQ(hero->getInvincibility(), 20);
    hero->skill(Blow);
    wait(0.15f);
    // A cast begins with 0.1 s of delay, so these samples fall in the middle of its frames of 0.1
    // s: 90, 90, 5. After the last entry his usual 20 is back.
    for (int endure : {90, 90, 5, 20})
    {
        EXPECT_EQ(hero->getInvincibility(), endure);
        wait(0.1f);
    }
}

TEST_F(AttackStateTest, AHitEndsTheCastWhereHeLastCouldStand)
{
    Player* hero = addCaster(HeroId);
    hero->skill(Blow);
    // A height of 200 can be stood on and 500 cannot. The step after each lets the cast see the
    // place, so the hit puts him back to 200.
    for (float y : {200, 500})
    {
        hero->setPositionY(y);
        step();
    }
    strike(hero, hitOf(HurtKind::Stiff));
    EXPECT_EQ(hero->getPosition(), Point(400, 200));
    // A skill ordered while he is hurt is dropped: the stiffness still lasts its 0.3 s, and he
    // then stands instead of casting.
    hero->skill(Blow);
    EXPECT_NEAR(timeInState(hero), 0.3, 0.04);
    wait(0.2f);
    EXPECT_EQ(hero->getAvatar()->getAnimType(), Avatar::BattleStand);
}

TEST_F(AttackStateTest, ARemoteCastEndsWhenItDidForItsCaster)
{
    // Times are in milliseconds. A late end does not stretch the cast beyond 0.6 s, and an early
    // one at 300 still leaves 0.5 s. A cast that is already over is played for 0.4 s, and one that
    // starts 300 ahead waits first.
    const struct
    {
        double start, end;
        float seconds;
    } cases[] = {{0, 2000, 0.6}, {0, 300, 0.5}, {-900, -300, 0.4}, {300, 900, 0.3 + 0.6}};
    for (auto& [start, end, seconds] : cases)
    {
        Player* other = addCaster(OtherId);
        other->skill(AttackSynch{
            .skillId = Blow, .dir = Avatar::Left, .x = 500, .y = 150, .startTime = start, .endTime = end});
        EXPECT_NEAR(timeInState(other), seconds, 0.05) << end;
        EXPECT_EQ(other->getPosition(), Point(500, 150));
    }
}

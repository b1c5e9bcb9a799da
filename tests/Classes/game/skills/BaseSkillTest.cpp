/*
 * Checks what skills have in common: the zone they hit, the place they are cast from, and how a
 * cast runs, is confirmed, is paid for and ends. The geometry tests use a bare BaseSkill without a
 * caster and set its shape by hand. The duel tests cast through the player, hand his attack state
 * an echo that carries the start time of the cast, and then count wounds and the notices that
 * stand for payment. The last tests cover casts that have no animation and replays that come too
 * late.
 */
#include "game/skills/BaseSkill.h"

#include "game/playerState/HurtParams.h"
#include "game/skills/SkillFactory.h"
#include "tests/Notices.h"
#include "tests/SkillStage.h"

#include <gmock/gmock.h>

namespace
{
using BaseSkillTest = SkillStage;

TEST_F(BaseSkillTest, AZoneHasItsShapeAndDepthCountsTwice)
{
    enter(Map::StoryDungeon);
    Monster* target = addMonster({});
    step();
    // The offsets below are measured from the target's rim, so they hold for a monster of whatever
    // size.
    const float radius = target->getAvatar()->getHurtRadius();
    const Point from{500, 150};
    BaseSkill skill(1, nullptr, nullptr);
    skill.setAttackRect({50, 0, 200, 40});
    skill.setBurstRange(100);
    skill.setAttackHeight(120);
    // Types 1 and 3 use the rectangle, type 2 the circle. Straight ahead the limit lies between
    // 152 and 153 plus the radius. A step in depth counts double, so (42 + radius) / 2 is as far
    // as 42 + radius and still hits, while 44 is too far. At the corner both distances are allowed
    // singly but not together, since the zone is rounded there. Type 3 differs from type 1 in
    // missing whatever is even 1 behind.
    const struct
    {
        const char* what;
        int type, facing;
        Point offset;
        float height;
        bool hit;
    } cases[] = {
        {"the far edge", 1, Avatar::Right, {152 + radius, 0}, 0, true},
        {"beyond it", 1, Avatar::Right, {153 + radius, 0}, 0, false},
        {"mirrored", 1, Avatar::Left, {-152 - radius, 0}, 0, true},
        {"a little behind", 1, Avatar::Right, {-1, 0}, 0, true},
        {"behind an effect", 3, Avatar::Right, {-1, 0}, 0, false},
        {"level with an effect", 3, Avatar::Right, {0, 0}, 0, true},
        {"the back edge", 1, Avatar::Right, {50, (42 + radius) / 2}, 0, true},
        {"further back", 1, Avatar::Right, {50, (44 + radius) / 2}, 0, false},
        {"round the corner", 1, Avatar::Right, {152 + radius, (42 + radius) / 2}, 0, false},
        {"in the air", 1, Avatar::Right, {50, 0}, 121, false},
        {"a circle has no height", 2, Avatar::Right, {-100.9f - radius, 0}, 500, true},
        {"outside it", 2, Avatar::Right, {0, (101 + radius) / 2}, 0, false},
    };
    for (const auto& c : cases)
    {
        // Skill and target are shared by all rows, so each row sets everything that it depends on.
        skill.setAttackType(c.type);
        skill.setAttackDir(c.facing);
        target->setPosition(from + c.offset);
        // Height belongs to the avatar; the y of the actor itself is his depth on the ground.
        target->getAvatar()->setPositionY(c.height);
        EXPECT_EQ(skill.isInAttackZoom(from, target), c.hit) << c.what;
    }
}

TEST_F(BaseSkillTest, ACircleIsCastFromTheNearSideUnlessNobodyCanStandThere)
{
    enter(Map::StoryDungeon);
    Monster* target = addMonster({800, 150});
    BaseSkill skill(1, nullptr, nullptr);
    skill.setAttackType(BaseSkill::Burst);
    skill.setAttackRect({300, 0, 0, 0});
    skill.setBurstRange(50);
    // The circle lies 300 ahead of the caster, so he has to stand 300 away from the target, on the
    // side he comes from and at the target's depth: 800 - 300 = 500 from the left, 800 + 300 =
    // 1100 from the right.
    EXPECT_EQ(skill.getAttackOffsetPos({200, 100}, target), (Point{500, 150}));
    EXPECT_EQ(skill.getAttackOffsetPos({1400, 100}, target), (Point{1100, 150}));
    EXPECT_TRUE(skill.isInAttackRange({1100, 150}, target));
    // Standing on the target is too close: the circle's centre is then 300 away from him, and its
    // radius is only 50.
    EXPECT_FALSE(skill.isInAttackRange({800, 150}, target));

    // Now the near side would be 200 - 300 = -100, off the map, so the far side at 200 + 300 = 500
    // is taken.
    target->setPositionX(200);
    EXPECT_EQ(skill.getAttackOffsetPos({100, 100}, target), (Point{500, 150}));
}

TEST_F(BaseSkillTest, InADuelACastHitsOnceAndIsPaidOnceWheneverItsEchoComes)
{
    const struct
    {
        const char* when;
        int skillId;
        // Rows without a foeAt put the foe at 600, 100 ahead of the hero. At 860 he is out of the
        // first blow's way, so that a later stage of the rush has to hit him.
        float echoAfter, foeAt = 600;
    } cases[] = {
        {"during the preparation", SkillId::RisingDragon, 0.05f},
        {"before the hit frame", SkillId::RisingDragon, 0.2f},
        {"after it", SkillId::RisingDragon, 0.55f},
        {"after the cast", SkillId::RisingDragon, 1.5f},
        {"in another stage", SkillId::ThunderRush, 0.25f, 860},
        {"after the rush has passed him", SkillId::ThunderRush, 0.4f},
        {"after the rush", SkillId::ThunderRush, 1.5f},
        {"after the thrust", SkillId::WindThrust, 2},
        {"after the whirlwind", SkillId::Whirlwind, 3},
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.when);
        enter(Map::NewFight);
        Player* hero = addCaster(HeroId, {500, 150}, {infoOf(c.skillId)});
        const auto wounds = watch(addPlayer(OtherId, {c.foeAt, 150}));
        HeardNotices heard{"GAME"};
        hero->skill(c.skillId, Avatar::Right);
        wait(c.echoAfter);
        // Until the echo comes nobody is hurt, even in the rows where the whole cast is long over.
        EXPECT_EQ(wounds->count, 0);

        AttackState* state = hero->getAttackState();
        AttackSynch echo{.skillId = c.skillId, .dir = Avatar::Right, .x = 500, .y = 150};
        // The echo has to carry the start time of this very cast to be matched with it.
        echo.startTime = state->getSkill(c.skillId)->getCastTime();
        state->confirm(echo);
        wait(1);
        // One wound is all that a late echo may bring, even for Whirlwind and WindThrust, which
        // hit a monster several times.
        EXPECT_EQ(wounds->count, 1);
        // A notice with this beginning is the payment. Times(1) fails on a missing one as well as
        // on a second one.
        EXPECT_THAT(heard.take(), testing::Contains(testing::StartsWith("GAME 40 ")).Times(1));
    }
}

TEST_F(BaseSkillTest, InADuelACastThatIsCutShortIsPaidIfItWasEchoed)
{
    for (const int skillId : {SkillId::RisingDragon, SkillId::Thunderclap, SkillId::MagicArrow})
        for (const bool isEchoed : {true, false})
        {
            SCOPED_TRACE(testing::Message() << skillId << (isEchoed ? " echoed" : ""));
            enter(Map::NewFight);
            Player* hero = addCaster(HeroId, {500, 150}, {infoOf(skillId)});
            const auto wounds = watch(addPlayer(OtherId, {560, 150}));
            HeardNotices heard{"GAME"};
            hero->skill(skillId, Avatar::Right);
            // Long enough for the cast to be under way, but too short for any of the three to have
            // hit.
            wait(0.2f);
            AttackSynch echo{.skillId = skillId, .dir = Avatar::Right, .x = 500, .y = 150};
            echo.startTime = hero->getAttackState()->getSkill(skillId)->getCastTime();
            if (isEchoed) hero->getAttackState()->confirm(echo);
            strike(hero, hitOf(HurtKind::Normal));
            wait(1);
            // A cast may shift the avatar against its actor; after the interruption it has to be
            // back at the origin.
            EXPECT_EQ(hero->getAvatar()->getPosition(), Point());
            EXPECT_EQ(wounds->count, 0);
            // isEchoed becomes a count here: one payment with an echo, none without. The blow
            // itself is lost in both cases.
            EXPECT_THAT(heard.take(), testing::Contains(testing::StartsWith("GAME 40 ")).Times(isEchoed));
        }
}

TEST_F(BaseSkillTest, ACastWithoutItsAnimationIsOverAtOnce)
{
    using namespace SkillId;
    enter(Map::StoryDungeon);
    for (const int id : std::initializer_list<int>{
             20901, Slash, ThunderRush, Whirlwind, WindThrust, Thunderclap, EnergyBolt, LightningBeam,
             FrostNova, IceArrow, GaleDash, Swoop, Vines, Ray, Blink, Fog,
             Fist})   // the last one lacks its hero
    {
        SkillInfo info = infoOf(id);
        // An action for which there is no animation, so nothing could ever report the end of the
        // cast.
        info.action = 77;
        Monster* monster = addMonster({500, 150}, {info});
        monster->attack(Avatar::Left, id);
        // Asked before any frame has run: the cast must not even last until the next one.
        EXPECT_NE(monster->getState(), StateId::Attack) << id;
        wait(0.1f);
        // GaleDash, Swoop and Blink would otherwise carry the monster away, so an unchanged place
        // shows that no movement was left running.
        EXPECT_EQ(monster->getPosition(), (Point{500, 150})) << id;
    }
}

TEST_F(BaseSkillTest, ALateReplayCatchesUpByNoMoreThanTenSeconds)
{
    enter(Map::Room);
    Player* archer = addCaster(OtherId, {300, 150}, {infoOf(SkillId::MagicArrow)});
    archer->skill(AttackSynch{
        .skillId = SkillId::MagicArrow, .dir = Avatar::Right, .x = 300, .y = 150, .endTime = -1000});
    BaseSkill* skill = archer->getAttackState()->getCurrSkill();
    // The replay's end already lies in the past, so it is played one and a half times as fast.
    EXPECT_EQ(skill->getSkillPlaySpeedMuti(), 1.5f);

    // A lateness this large is far beyond the ten seconds, so the limit has to take hold.
    skill->setAttackSyncData(std::make_shared<AttackSynch>(
        AttackSynch{.dir = Avatar::Right, .x = 300, .y = 150, .effectLateness = 1.8e12}));
    const int before = map->getChildrenCount();
    // This runs the frames until he leaves the state, so the children have to be counted before
    // and after it.
    EXPECT_NEAR(timeInState(archer), 0.4, 0.11);
    EXPECT_EQ(map->getChildrenCount(), before);   // the arrow has long arrived
}
}

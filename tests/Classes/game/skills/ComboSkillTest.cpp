/*
 * Plays skills that go on to a further stage when they are cast again during the current one.
 * begin puts the hero on a map, starts the skill and lets 0.1 s pass; the tests then press again
 * early, late, in each frame or not at all, and read the stage, the wounds and the places. In a
 * duel a stage also needs a confirmed echo before it hurts anybody.
 */
#include "game/skills/ComboSkill.h"

#include "engine/base/Clock.h"
#include "game/playerState/HurtState.h"
#include "tests/SkillStage.h"

namespace
{
using namespace SkillId;

class ComboSkillTest : public SkillStage
{
protected:
    void begin(int skillId, Map::EMapType type = Map::StoryDungeon)
    {
        enter(type);
        // The skill with the next id goes along, so that a test can switch to another one.
        hero = addCaster(HeroId, {500, 150}, {infoOf(skillId), infoOf(skillId + 1)});
        skill = hero->getAttackState()->getSkill(skillId);
        hero->skill(skillId, Avatar::Right);
        wait(0.1f);
    }

    // Presses once in each stage but the last.
    void playThrough(int stages)
    {
        for (int stage = 1; stage < stages; ++stage)
        {
            wait(0.2f);
            ASSERT_EQ(skill->getStage(), stage);
            hero->skill(skill->getId());
            hero->skill(skill->getId());   // changes nothing
            // A round takes 0.62 s, so with the 0.1 s of begin the second stage is looked for 0.72
            // s after the cast. The queued press takes effect in this wait.
            wait(0.42f);
        }
        EXPECT_EQ(skill->getStage(), stages);
        // In the last stage there is nothing left to queue, so a further press is refused.
        EXPECT_FALSE(skill->onEnterAgain());
    }

    // Both are set by begin, which has to run before they are used, and again after each change of
    // map.
    Player* hero = nullptr;
    BaseSkill* skill = nullptr;
};

TEST_F(ComboSkillTest, TheWarriorStepsForwardAndKnocksDownWithHisFourthCut)
{
    begin(Slash);
    Monster* foe = addMonster({620, 150});
    const auto wounds = watch(foe);
    foe->setInitEndure(0);
    playThrough(4);
    wait(0.4f);
    EXPECT_EQ(wounds->count, 4);
    EXPECT_TRUE(foe->getHurtState()->isIn(HurtKind::Down));
    // Only two of the four cuts take a step, of 46 each, so he ends at 592.
    EXPECT_EQ(hero->getPositionX(), 500 + 2 * 46);
    EXPECT_EQ(skill->getAttackRect().width, infoOf(Slash).rangex);

    // Lets the combo run out, so that the next press starts at the first stage and does not
    // continue.
    timeInState(hero);
    hero->skill(Slash);
    wait(0.2f);
    EXPECT_EQ(skill->getStage(), 1);
}

TEST_F(ComboSkillTest, OnlyTheChargedShotMovesAFoe)
{
    for (const int id : {EnergyBolt, Shot})
    {
        begin(id);
        Monster* foe = addMonster({750, 150});
        const auto wounds = watch(foe);
        foe->setInitEndure(0);
        playThrough(3);
        // playThrough returns early in the third stage, before its shot has arrived. Two wounds
        // without any movement show that the weak shots do not push, although the foe endures
        // nothing.
        EXPECT_EQ(wounds->count, 2);
        EXPECT_EQ(foe->getPositionX(), 750);
        wait(1.2f);
        EXPECT_EQ(wounds->count, 3);
        EXPECT_GT(foe->getPositionX(), 750);
        EXPECT_EQ(hero->getState(), StateId::Idle);
    }
}

TEST_F(ComboSkillTest, ARobotBeginsItAnewAfterItsLastStage)
{
    enter(Map::NewFight);
    Player* robot = addCaster(-1, {500, 150}, {infoOf(Shot)});
    const BaseSkill* shot = robot->getAttackState()->getSkill(Shot);
    std::vector<int> stages;
    for (int frame = 0; frame < 240; ++frame)
    {
        robot->skill(Shot, Avatar::Right);
        if (stages.empty() || stages.back() != shot->getStage()) stages.push_back(shot->getStage());
        step();
    }
    // Cuts off what came after the fourth change. With fewer changes it fills up with zeros, so
    // that the comparison fails in the ordinary way.
    stages.resize(4);
    EXPECT_EQ(stages, (std::vector{1, 2, 3, 1}));
}

TEST_F(ComboSkillTest, ALatePressMakesTheNextStageWaitForTheTimeThatTheServerIsTold)
{
    begin(Slash);
    wait(0.57f);
    hero->skill(Slash);
    // He presses 0.67 s after the cast. The stage must start at the time named here and not at
    // once: after four frames it is still to come, after eight it has begun.
    EXPECT_NEAR(skill->getNextCastTime(), 100, 0.01);
    steps(4);
    EXPECT_EQ(skill->getStage(), 1);
    steps(4);
    EXPECT_EQ(skill->getStage(), 2);
}

TEST_F(ComboSkillTest, LongFramesDontSlowItDown)
{
    // The clock stands still, so the skill can only get on by the lengths of the frames.
    setClockTicks([] { return int64_t(0); });
    // The first round has even frames for comparison; in the second each sixth frame takes 0.3 s.
    for (const float longest : {0.05f, 0.3f})
    {
        begin(Slash);
        const auto wounds = watch(addMonster({620, 150}));
        float seconds = 0.1f;
        for (int frame = 1; seconds < 2.5f; ++frame)
        {
            hero->skill(Slash);
            const float length = frame % 6 == 0 ? longest : 0.05f;
            step(length);
            seconds += length;
        }
        EXPECT_EQ(wounds->count, 4) << longest;
    }
    // The clock outlives this test, so the real one has to be put back.
    setClockTicks(nullptr);
}

TEST_F(ComboSkillTest, AnotherSkillCallsOffTheQueuedStage)
{
    for (const float after : {0.2f, 0.57f})   // the second waits at the end of its animation
    {
        begin(Slash);
        wait(after);
        hero->skill(Slash);
        steps(4);
        hero->skill(ThunderRush);
        // One stage is over after about 0.7 s. If the second were still queued, he would stay in
        // the state well beyond that.
        EXPECT_LT(after + timeInState(hero), 0.7);
        EXPECT_EQ(skill->getStage(), 1);
    }
}

TEST_F(ComboSkillTest, InADuelEachStageNeedsAnEchoOfItsOwn)
{
    begin(Slash, Map::NewFight);
    const auto wounds = watch(addPlayer(OtherId, {600, 150}));
    // Stage and start time are read when this is called, so it echoes whatever was pressed last
    // and has to follow that press.
    const auto echo = [&] {
        AttackSynch cast{
            .skillId = Slash, .stage = skill->getNextStage(), .dir = Avatar::Right, .x = 500, .y = 150};
        cast.startTime = skill->getNextCastTime();
        hero->getAttackState()->confirm(cast);
    };
    echo();
    wait(0.1f);
    hero->skill(Slash);
    echo();
    wait(0.9f);
    EXPECT_EQ(wounds->count, 2);

    hero->skill(Slash);
    wait(0.7f);
    EXPECT_EQ(wounds->count, 2);
    echo();
    // The blow of the third stage was held back and lands within the echo itself, without another
    // frame.
    EXPECT_EQ(wounds->count, 3);
}
}

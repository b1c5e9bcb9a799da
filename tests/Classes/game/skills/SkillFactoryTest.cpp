/*
 * Casts the skills of heroes and monsters one by one and checks how often they hit, how long they
 * take and where the caster ends up. SkillFactoryTest uses tables of expected results and plays
 * them in both facings, and also covers walls, fences, corrected places and skills with targets of
 * their own. SkillReachTest drives clock and frames together, so that the same casts can be
 * repeated at other frame rates, with long frames and with late echoes. Within a test the map
 * usually stays and clearField makes room for the next cast, so the actors have to be added anew
 * each time.
 */
#include "game/skills/SkillFactory.h"

#include "common/Notices.h"
#include "engine/base/Clock.h"
#include "net/Timer.h"
#include "tests/Packets.h"
#include "tests/SkillStage.h"

namespace
{
using namespace SkillId;
using SkillFactoryTest = SkillStage;

// Stands for a number of hits that is not fixed. It is negative, so it cannot be mistaken for a
// real count; each test sets its own minimum for it.
constexpr int Several = -1;

// Distances are measured in the direction of the cast and multiplied by the side, so one row
// serves both facings. A negative foeAhead puts the foe behind the caster.
struct Cast
{
    int skillId;
    float foeAhead;
    int hits;
    float seconds;   // in the attack state
    float moves = 0;
};

TEST_F(SkillFactoryTest, EveryHerosSkillHitsMovesAndEndsAlikeInBothFacings)
{
    // Whirlwind and FrostNova have their foe behind them, because they reach all round.
    // ThunderRush is listed twice, since a foe at 140 is passed on the way and one at 440 lies
    // beyond the 280 that the rush covers.
    const Cast casts[] = {
        {Slash, 120, 1, 0.7f},
        {ThunderRush, 140, 1, 0.7f, 280},   // on the way, and not again
        {ThunderRush, 440, 1, 0.7f, 280},   // by the last blow
        {RisingDragon, 120, 1, 0.7f},
        {Whirlwind, -120, 6, 2.08f},
        {WindThrust, 160, 2, 1.3f},
        {Thunderclap, 320, 1, 0.7f, 220},
        {EnergyBolt, 400, 1, 0.7f},
        {FrostSeal, 300, 1, 0.7f},
        {LightningBeam, 500, 3, 1.3f},
        {LightningOrb, 300, 4, 0.7f},
        {FrostNova, -200, 3, 0.7f},
        {MeteorShower, 260, 7, 0.7f},
        {Shot, 500, 1, 0.7f},
        {MagicArrow, 600, 1, 0.7f},
        {IceArrow, 400, 1, 0.7f},
        {MultipleArrows, 400, 1, 0.7f},
        {EagleWings, 120, 3, 0.7f},
        {ArrowRain, 160, Several, 0.7f},
    };
    enter(Map::StoryDungeon);
    for (const Cast& cast : casts)
        for (const int side : {-1, 1})
        {
            SCOPED_TRACE(std::to_string(cast.skillId) + " to " + std::to_string(side));
            clearField();
            Player* hero = addCaster(HeroId, {800, 150}, {infoOf(cast.skillId)});
            const auto wounds = watch(addMonster({800 + side * cast.foeAhead, 150}));
            hero->skill(cast.skillId, side < 0 ? Avatar::Left : Avatar::Right);
            const float seconds = timeInState(hero);
            EXPECT_NEAR(seconds, cast.seconds, 0.06);
            // Arrows and meteors may still be on their way when the caster is done. Each cast gets
            // 2.4 s in all, so after a state of 0.7 s another 1.7 s are waited.
            wait(2.4f - seconds);
            EXPECT_TRUE(cast.hits == Several ? wounds->count > 2 : wounds->count == cast.hits)
                << wounds->count;
            EXPECT_NEAR(hero->getPositionX(), 800 + side * cast.moves, 12);
        }
}

TEST_F(SkillFactoryTest, EveryMonstersSkillHitsAHeroInItsReach)
{
    // A monster's charge does not hit along its whole way: GaleDash covers 320 but misses at 280.
    // Pillars rise on both sides, and while those at 240 behind hit, 480 is reached only in front.
    const Cast casts[] = {
        {20901, 100, 1, 0.6f},
        {20903, 500, 1, 0.6f},
        {GaleDash, 150, 1, 0.6f, 320},
        {GaleDash, 280, 0, 0.6f, 320},   // the swept zone lies around the start
        {SavageCharge, 150, 1, 0.6f, 300},
        {Swoop, 130, 1, 0.6f, 260},
        {Ram, 300, 1, 0.6f, 360},
        {Vines, 200, 1, 0.6f},
        {Ray, 300, 10, 5},
        {Ray, 40, 10, 5},
        {Blink, 300, 1, 1, 240},
        {GroundSpikes, 200, 1, 0.6f},
        {Pillars, 480, 1, 0.6f},
        {Pillars, -240, 1, 0.6f},
        {Pillars, -480, 0, 0.6f},
        {Eruption, 250, 2, 0.6f},
        {Fist, 400, 1, 2.6f},
    };
    enter(Map::StoryDungeon);
    for (const Cast& cast : casts)
        for (const int side : {-1, 1})
        {
            SCOPED_TRACE(std::to_string(cast.skillId) + " to " + std::to_string(side));
            clearField();
            const auto wounds = watch(addPlayer(HeroId, {800 + side * cast.foeAhead, 150}));
            Monster* monster = addMonster({800, 150}, {infoOf(cast.skillId)});
            monster->attack(side < 0 ? Avatar::Left : Avatar::Right, cast.skillId);
            EXPECT_NEAR(timeInState(monster), cast.seconds, 0.06);
            wait(0.5f);
            EXPECT_EQ(wounds->count, cast.hits);
            EXPECT_NEAR(monster->getPositionX(), 800 + side * cast.moves, 12);
            // Skills that lift the avatar, such as a leap, must have put it back on the ground.
            EXPECT_EQ(monster->getAvatar()->getPositionY(), 0);
        }
}

// Frames of any length, and a server that echoes a cast after a while. The clock goes with the frames.
class SkillReachTest : public SkillStage
{
protected:
    // Besides leaving out the echo this makes the foe a monster. Real values are milliseconds, so
    // a negative one is free for it.
    static constexpr int NoEcho = -1;

    SkillReachTest()
    {
        // The clock is replaced first, so that the timer already reads the test's time when it
        // hears of the server's.
        setClockTicks([] { return s_now; });
        Timer::getInstance();   // listens
        notify(NetNotice::ServerClock, 0, packetOf(0, typed(0, 0, 1e6, 0.0)));
    }
    ~SkillReachTest() override
    {
        // Timer and clock are shared by the whole program, so both have to be reset for the tests
        // that follow.
        Timer::getInstance()->resetServerTime();
        setClockTicks(nullptr);
    }

    void frame(float seconds)
    {
        // The clock is put forward first, so that whatever reads it during the step sees the time
        // at the end of the frame. A tick is a microsecond: 0.05 s makes 50000.
        s_now += int64_t(seconds * 1'000'000);
        step(seconds);
    }
    void pass(float seconds, int rate)
    {
        // Rounds to whole frames, so that a product just below a whole number does not lose one:
        // 0.05 s at 20 frames a second is one frame, 0.4 s at 60 are 24.
        for (int frames = int(seconds * rate + 0.5f); frames > 0; --frames) frame(1.f / rate);
    }

    int hitsOf(int skillId, float foeAhead, int rate, int echoAfter)
    {
        clearField();
        Player* hero = addCaster(HeroId, {400, 150}, {infoOf(skillId)});
        const Point place{400 + foeAhead, 150};
        // With an echo the foe is another player, since only casts in a duel wait for one. He gets
        // ample HP to outlast the skills with many hits.
        const auto wounds = watch(
            echoAfter == NoEcho ? static_cast<Actor*>(addMonster(place))
                                : addPlayer(OtherId, place, {}, Ample));
        hero->skill(skillId, Avatar::Right);
        if (echoAfter != NoEcho)
        {
            // Made right after the cast and delivered later, so it names the true start however
            // late it comes.
            AttackSynch echo = echoOf(*hero->getAttackState()->getSkill(skillId));
            pass(echoAfter / 1000.f, rate);
            EXPECT_EQ(wounds->count, 0) << skillId << " before its echo";
            hero->getAttackState()->confirm(echo);
        }
        // Counts from the echo on, if there is one, so that even the latest leaves time for
        // missiles to arrive.
        pass(1.6f, rate);
        return wounds->count;
    }

private:
    static AttackSynch echoOf(BaseSkill& skill)
    {
        // Start times are in milliseconds while play time and delay are in seconds, hence the
        // factors of 1000. A stage without an effect gets an effect start of 0.
        const int stage = skill.getNextStage();
        const double start = skill.getNextCastTime();
        const SkillEffectSyncData effect = skill.getEffectSyncData(stage);
        return {
            .skillId = skill.getId(),
            .stage = stage,
            .dir = Avatar::Right,
            .x = 400,
            .y = 150,
            .startTime = start,
            .endTime = start + skill.getSkillPlayTime(-1) * 1000,
            .effectStartTime = effect.isPresent ? start + effect.delay * 1000 : 0};
    }

    // Static, because the function given to the clock captures nothing. It is not set back between
    // tests, so time only goes forward.
    static inline int64_t s_now = 0;   // ticks
};

TEST_F(SkillReachTest, ASkillHitsWhoeverStandsInItsReachAtAnyRateAndWithALateEcho)
{
    const struct
    {
        int skillId;
        // The range ahead of the hero in which a foe must be hit. Only ArrowRain has a nearest
        // distance above 0, as it falls some way off.
        float nearest, furthest;
        int hits = Several;
    } reaches[] = {
        {Slash, 0, 190, 1},          {ThunderRush, 0, 480, 1}, {RisingDragon, 0, 210, 1},
        {Whirlwind, 0, 160},         {WindThrust, 0, 440},     {Thunderclap, 0, 440, 1},
        {EnergyBolt, 0, 600, 1},     {FrostSeal, 0, 360, 1},   {LightningBeam, 0, 560},
        {LightningOrb, 0, 400},      {FrostNova, 0, 200},      {MeteorShower, 0, 300},
        {Shot, 0, 660, 1},           {MagicArrow, 0, 740, 1},  {IceArrow, 0, 660, 1},
        {MultipleArrows, 0, 640, 1}, {EagleWings, 0, 600, 3},  {ArrowRain, 260, 340},
    };
    // Each delay of the echo, in milliseconds, with the frame rates to try it at. At 20 frames a
    // second 50 ms is a single frame; 800 ms come after most of these casts have ended.
    const std::pair<int, std::vector<int>> ratesByEcho[] = {
        {NoEcho, {60, 30, 20}}, {50, {20}}, {400, {60, 30}}, {800, {20}}};
    for (const auto& [echoAfter, rates] : ratesByEcho)
    {
        enter(echoAfter == NoEcho ? Map::StoryDungeon : Map::NewFight);
        for (const int rate : rates)
            for (const auto& [skillId, nearest, furthest, hits] : reaches)
                for (const float ahead : {nearest, nearest + 40, furthest})
                {
                    const int count = hitsOf(skillId, ahead, rate, echoAfter);
                    // Here Several only asks for at least one hit, since a late echo may cost a
                    // skill some of its blows.
                    EXPECT_TRUE(hits == Several ? count > 0 : count == hits)
                        << skillId << " at " << ahead << ", " << rate << " frames a second, echo after "
                        << echoAfter << ": " << count;
                }
    }
}

// The system is busy for a moment, or for longer than anybody could take for a frame.
TEST_F(SkillReachTest, ASingleLongFrameChangesNeitherTheHitsNorThePlaces)
{
    const struct
    {
        int skillId;
        float foeAhead;
        // Both lengths are tried unless a row names its own, as LightningOrb does with 0.3 s
        // alone.
        std::vector<float> stalls = {0.3f, 1.2f};
    } casts[] = {
        {Slash, 120}, {ThunderRush, 140}, {WindThrust, 160}, {LightningOrb, 300, {0.3f}},
        {20901, 100}, {GaleDash, 150},    {Swoop, 130},      {Ram, 100},
        {Ram, 300},
    };
    struct Outcome
    {
        int hits;
        float caster, foe;
    };
    const auto play = [this](int skillId, float foeAhead, float stallAfter, float stall) {
        clearField();
        // In this table the heroes' skills have ids below 20000 and the monsters' ones above. This
        // decides who casts, who is the foe and through which method the cast starts.
        const bool isHeros = skillId < 20000;
        const Point from{600, 150}, place{600 + foeAhead, 150};
        Combatant* caster = isHeros ? static_cast<Combatant*>(addCaster(HeroId, from, {infoOf(skillId)}))
                                    : addMonster(from, {infoOf(skillId)});
        Combatant* foe = isHeros ? static_cast<Combatant*>(addMonster(place)) : addPlayer(HeroId, place);
        const auto wounds = watch(foe);
        // Without endurance the foe is thrown by the blows, so his final place also shows whether
        // a push was lost or doubled.
        foe->setInitEndure(0);
        if (isHeros)
            static_cast<Player*>(caster)->skill(skillId, Avatar::Right);
        else
            static_cast<Monster*>(caster)->attack(Avatar::Right, skillId);
        // The stall is one frame amid ordinary ones of 0.05 s: after 0.2 s, for example, it is the
        // fifth. The 3 s behind it let all movement come to rest.
        pass(stallAfter, 20);
        frame(stall);
        pass(3, 20);
        return Outcome{wounds->count, caster->getPositionX(), foe->getPositionX()};
    };
    enter(Map::StoryDungeon);
    for (const auto& [skillId, foeAhead, stalls] : casts)
    {
        // A stall of 0.05 s is just another frame at this rate, so this run gives the undisturbed
        // result.
        const Outcome usual = play(skillId, foeAhead, 0, 0.05f);
        // Without this, a skill that never hits would pass all the comparisons below.
        EXPECT_GT(usual.hits, 0) << skillId;
        for (const float stall : stalls)
            for (const float after : {0.f, 0.2f, 0.4f})
            {
                SCOPED_TRACE(testing::Message() << skillId << ": " << stall << " s after " << after);
                const Outcome outcome = play(skillId, foeAhead, after, stall);
                EXPECT_EQ(outcome.hits, usual.hits);
                EXPECT_NEAR(outcome.caster, usual.caster, 3);
                EXPECT_NEAR(outcome.foe, usual.foe, 3);
            }
    }
}

// The charges run to the left from places near the edge, towards a hero who stands at most 100
// ahead.
TEST_F(SkillFactoryTest, AChargeEndsAtAWallAndOnlyOnce)
{
    const std::pair<Point, int> cases[] = {// a sweep hits around the way that it has covered
                                           {{50, 150}, 1},
                                           {{300, 150}, 1},
                                           {{160, 150}, 0},
                                           {{160, 400}, 0}};
    enter(Map::StoryDungeon);
    for (const int charge : {GaleDash, SavageCharge, Swoop, Ram})
        for (const auto& [from, hits] : cases)
        {
            SCOPED_TRACE(std::to_string(charge) + " from " + std::to_string(int(from.x)));
            clearField();
            // The hero is kept at 45 or more: for a start at 50 he would be at -50, so he stands
            // at 45, while a start at 300 puts him at 200.
            const auto wounds = watch(addPlayer(HeroId, {std::max(from.x - 100, 45.f), from.y}));
            Monster* monster = addMonster(from, {infoOf(charge)});
            monster->attack(Avatar::Left, charge);
            timeInState(monster);
            // A charge may not leave walkable ground. The comparison with the start also serves a
            // start that is not walkable itself, where no more can be asked.
            EXPECT_EQ(map->isWalkable(monster->getPosition()), map->isWalkable(from));
            // Ram hits in all four cases; the number in the table is for the other three charges.
            EXPECT_EQ(wounds->count, charge == Ram ? 1 : hits);
        }
}

TEST_F(SkillFactoryTest, APlaceThatTheServerCorrectsIsNoRush)
{
    enter(Map::StoryDungeon);
    for (const int rush : {ThunderRush, WindThrust})
        for (const float after : {0.15f, 0.3f, 0.5f})
        {
            clearField();
            Player* hero = addCaster(HeroId, {1100, 150}, {infoOf(rush)});
            const auto wounds = watch(addMonster({640, 150}));
            hero->skill(rush, Avatar::Right);
            wait(after);
            // The server moves him from about 1100 back to 150 in the middle of the rush, right
            // across the foe at 640. The zone swept by a rush must not take this jump for a part
            // of the way.
            notify(NetNotice::CorrectPosition, 0, packetOf(0, typed(short(150), short(150))));
            timeInState(hero);
            EXPECT_EQ(wounds->count, 0) << rush << " after " << after;
        }
}

TEST_F(SkillFactoryTest, NobodyIsCarriedOrThrownThroughAFence)
{
    enter(Map::StoryDungeon, CampMap);
    // Runs 1.5 s at the given rate and tells whether the actor is then beyond 1310, on the other
    // side of the fence.
    const auto passes = [this](const Actor* actor, float rate) {
        for (float seconds = 0; seconds < 1.5f; seconds += 1 / rate) step(1 / rate);
        return actor->getPositionX() > 1310;
    };
    SkillInfo mighty = infoOf(ThunderRush);
    // A push of 400 would take a foe from 1200 to 1600, far past the fence, if nothing stopped
    // him.
    mighty.knockBackLength = 400;
    for (const float rate : {60, 20})
        for (const float x : {1200, 1280})
        {
            SCOPED_TRACE(std::to_string(x) + " at " + std::to_string(rate));
            clearField();
            Monster* charging = addMonster({x, 60}, {infoOf(SavageCharge)});
            charging->attack(Avatar::Right, SavageCharge);
            EXPECT_FALSE(passes(charging, rate));

            clearField();
            Monster* thrown = addMonster({x, 60});
            // The hero starts 100 to the left of the monster, so the rush drives it towards the
            // fence.
            addCaster(HeroId, {x - 100, 60}, {mighty})->skill(ThunderRush, Avatar::Right);
            EXPECT_FALSE(passes(thrown, rate));
        }
}

TEST_F(SkillFactoryTest, TheAutoFightSteersOnlyTheHerosWhirlwind)
{
    enter(Map::Room);
    Player::setFightsAlone(true);   // before he is there, so that he only casts what the test has him cast
    Player* hero = addCaster(HeroId, {300, 150}, {infoOf(Whirlwind)});
    Player* other = addCaster(OtherId, {400, 150}, {infoOf(Whirlwind)});
    hero->SetTarget(addMonster({1400, 150}));
    hero->skill(Whirlwind);
    other->skill(Whirlwind);
    wait(1);
    // The setting is static and holds for all players, so it must not be left on for later tests.
    Player::setFightsAlone(false);
    // Both cast the same skill without a direction. Only the hero moves towards the monster at
    // 1400; the other player stays exactly where he was.
    EXPECT_GT(hero->getPositionX(), 500);
    EXPECT_EQ(other->getPositionX(), 400);
}

TEST_F(SkillFactoryTest, StonesFallOnlyWhereThereIsAHeroAndTakeTheirShadowsAlong)
{
    enter(Map::StoryDungeon);
    Monster* boss = addMonster({1400, 150}, {infoOf(Stones)});
    // Stones and shadows are children of the map, so their number tells whether any are falling.
    const int withoutHero = map->getChildrenCount();
    boss->attack(Avatar::Left, Stones);
    wait(1.2f);
    EXPECT_EQ(map->getChildrenCount(), withoutHero);

    addPlayer(HeroId, {800, 150})->setHurtable(false);
    // Counted again, because the hero has now joined the map.
    const int withHero = map->getChildrenCount();
    wait(1);
    EXPECT_GT(map->getChildrenCount(), withHero);
    // The cast has run for 1.2 + 1 s by now, so with these 1.3 s it takes about 3.5 s.
    EXPECT_NEAR(timeInState(boss), 1.3, 0.06);
    wait(1);
    // Back at the count from before the stones: neither a stone nor its shadow may stay behind.
    EXPECT_EQ(map->getChildrenCount(), withHero);
}
}

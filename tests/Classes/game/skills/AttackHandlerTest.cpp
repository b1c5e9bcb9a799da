/*
 * Lets attackers burst on many kinds of map and compares the list of those hit, then checks how
 * much damage a stage deals and whether it makes a foe reel. The bursts go through hitBy, which
 * attacks twice with one skill and one list; burstOf turns that list into a string that also shows
 * who has lost HP. The two tests at the end call shareOfDamage and getHurtType directly, without
 * any burst. Actors have to be on the map before the burst, and a tower also has to be in the
 * mediator's own map of towers.
 */
#include "game/skills/AttackHandler.h"

#include "game/actors/CityWarTower.h"
#include "game/actors/WorldBoss.h"
#include "game/playerState/HurtParams.h"
#include "game/skills/HurtMeasure.h"
#include "tests/SkillStage.h"

namespace
{
class AttackHandlerTest : public SkillStage
{
protected:
    static constexpr int RobotId = -1;

    // Whom a burst hits that reaches everybody.
    static std::vector<Actor*> hitBy(Actor* attacker)
    {
        BaseSkill skill(1, attacker, attacker->getAvatar());
        skill.setAttackType(BaseSkill::Circle);
        // The cast is at x 500 and the actors of the map tests stand at 500 to 650, so 2000 covers
        // them all, but not the tower at 5000.
        skill.setBurstRange(2000);
        std::vector<Actor*> hit;
        // The second attack uses the same list. Whoever is in it already must not be added again,
        // so an expected name appears once.
        for (int twice = 0; twice < 2; ++twice)
            AttackHandler::getInstance()->handleAttack(attacker, &skill, {500, 150}, &hit);
        return hit;
    }

    // Their names, with a star for those who have lost HP.
    static std::string burstOf(Actor* attacker, const std::map<Actor*, std::string>& names)
    {
        std::string told;
        // The burst is over before the first name is written, so the HP compared here is what both
        // attacks have left. An actor that is not in names makes at() throw, which fails the test.
        for (Actor* actor : hitBy(attacker))
            told += names.at(actor) + (actor->getHP() < actor->getMaxHP() ? "* " : " ");
        return told;
    }
};

TEST_F(AttackHandlerTest, TheMapDecidesWhoHitsWhom)
{
    const struct
    {
        Map::EMapType type;
        const char* attacker;
        // The names in the order in which they were hit. No star means that the actor is in the
        // list but has kept its HP: in a Room the other player hits the monster without hurting
        // it, while the hero does hurt it.
        const char* hit;
    } cases[] = {
        {Map::Room, "hero", "monster* "},
        {Map::Room, "other", "monster "},
        {Map::Room, "monster", "hero* "},
        {Map::WesternJourney, "hero", "monster* "},
        {Map::Hunt, "hero", "monster* "},
        {Map::ExperienceDungeon, "monster", "hero* "},
        {Map::Siege, "hero", "robot* other* monster* "},
        {Map::Siege, "other", "monster "},
        {Map::NewFight, "hero", "robot* other* "},
        {Map::NewFight, "other", "robot hero "},
        {Map::NewFight, "robot", "hero* other* "},
    };
    for (const auto& c : cases)
    {
        enter(c.type);
        // New actors for each case, so that a star can only come from this case's burst.
        const std::map<Actor*, std::string> names = {
            {addPlayer(HeroId, {500, 150}), "hero"},
            {addPlayer(OtherId, {550, 150}), "other"},
            {addPlayer(RobotId, {600, 150}), "robot"},
            {addMonster({650, 150}), "monster"}};
        // The map is keyed by actor for burstOf, so the attacker has to be searched by his name. A
        // name that nobody bears would dereference the end.
        Actor* attacker =
            std::ranges::find_if(names, [&](auto& entry) { return entry.second == c.attacker; })->first;
        EXPECT_EQ(burstOf(attacker, names), c.hit) << c.attacker << " on " << c.type;
    }
}

TEST_F(AttackHandlerTest, WhereverThereAreFoesTheHeroHitsThem)
{
    constexpr int WithoutPictures = 0;   // loading them would take long
    for (int type = Map::SiegeHall; type <= SCHAR_MAX; ++type)
    {
        enter(Map::EMapType(type), WithoutPictures);
        // Where neither players nor monsters are fought there is nobody to hit.
        if (!map->IsPVE() && !map->IsPVP() && !map->IsCreateMonsterAI()) continue;
        addPlayer(OtherId, {550, 150});
        BattleMonster foe;
        foe.monsterId = WorldBoss::StoneBoss;   // what comes on the boss's map is one
        foe.partList = {Bandit};
        foe.hp = foe.monsterAttribute.hp = Ample;
        GameMediator::getInstance()->createMonster(foe);
        // Exactly one may be hit, although another player has been added and a monster asked for.
        EXPECT_EQ(hitBy(addPlayer(HeroId, {500, 150})).size(), 1u) << "on a map of type " << type;
    }
}

TEST_F(AttackHandlerTest, ATowerThatCannotBeHitDoesNotShieldTheNext)
{
    enter(Map::Siege);
    std::map<Actor*, std::string> names;
    // The two that cannot be hit come first: one has no HP and the other stands 4500 from the
    // cast, beyond the burst's 2000. A search that stopped at either would never get to the third.
    for (const auto& [name, x, hp] : {std::tuple{"dead", 500, 0}, {"far", 5000, Ample}, {"near", 500, Ample}})
    {
        BattleMonster record;
        // names grows by one with each tower, so the ids are 0, 1 and 2.
        record.id = int(names.size());
        record.partList = {830001};
        record.camp = -1;
        record.hp = hp;
        record.monsterAttribute.hp = Ample;
        CityWarTower* tower = put(map, CityWarTower::create(record)).at(x, 150);
        // These towers do not come through createMonster, so the test enters them by hand under
        // their own ids.
        GameMediator::getInstance()->getCityWarTowerMap()[tower->getId()] = tower;
        names[tower] = name;
    }
    EXPECT_EQ(burstOf(addPlayer(HeroId, {500, 150}), names), "near* ");
}

TEST_F(AttackHandlerTest, AHitOfSeveralDoesItsShareAndNeverNothing)
{
    const struct
    {
        // least and most are equal where the result is fixed. Whirlwind divides by weakenPer, 100
        // / 3 = 33, but -1 leaves the 100 whole. In the last row 100 / 200 would be 0 in whole
        // numbers, and 10 to 19 must come out instead. Slash goes by its stage: 95 percent of 200
        // is 190 in the first, 110 percent of 100 is 110 in the fourth.
        int skillId, stage, weakenPer, damage, level, least, most;
    } cases[] = {
        {SkillId::Slash, 1, 5, 200, 1, 190, 190},      {SkillId::Slash, 3, 5, 100, 1, 100, 100},
        {SkillId::Slash, 4, 5, 100, 1, 110, 110},      {SkillId::Shot, 3, 5, 100, 1, 120, 120},
        {SkillId::Shot, 9, 5, 100, 1, 100, 100},       {SkillId::EnergyBolt, 2, 0, 1, 19, 5, 8},
        {SkillId::Whirlwind, 0, 3, 100, 1, 33, 33},    {SkillId::Whirlwind, 0, -1, 100, 1, 100, 100},
        {SkillId::Whirlwind, 0, 200, 100, 20, 10, 19},
    };
    for (const auto& c : cases)
    {
        BaseSkill skill(c.skillId, nullptr, nullptr);
        SkillInfo info;
        info.weakenPer = c.weakenPer;
        skill.setSkillInfo(info);
        skill.setStage(c.stage);
        const int share = shareOfDamage(&skill, c.damage, c.level);
        EXPECT_TRUE(share >= c.least && share <= c.most)
            << c.skillId << " in stage " << c.stage << ": " << share;
    }
}

TEST_F(AttackHandlerTest, AFoeEnduresTheStagesThatAreTooWeak)
{
    enter(Map::StoryDungeon);
    Player* hero = addCaster(HeroId, {500, 150}, {infoOf(SkillId::Slash)});
    Monster* foe = addMonster({600, 150});
    foe->setInitEndure(30);
    BaseSkill* skill = hero->getAttackState()->getSkill(SkillId::Slash);
    // With 30 to endure, stages 0 and 3 do not move the foe, while stage 4 makes him both stiff
    // and pushed away. Stage 9, which Slash does not reach in play, has to count like a strong
    // one.
    for (const auto& [stage, reels] : {std::pair{0, false}, {3, false}, {4, true}, {9, true}})
    {
        skill->setStage(stage);
        EXPECT_EQ(getHurtType(skill, hero, foe), reels ? HurtKind::Stiff | HurtKind::Away : 0) << stage;
    }
}
}

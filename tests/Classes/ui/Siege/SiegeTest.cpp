/*
 * Lets bosses and towers fight a hero in a stepped world, and checks the rules for reading bids,
 * times and incomes of cities. Boss tests write a monster record with skills and their conditions,
 * wake the boss through the mediator and then watch its state, its current skill and the hero's
 * HP. Boss and city records are shared by the whole program, so tests fill them as they need and
 * the fixture clears them at the end. The last tests only call functions that turn server text
 * into values.
 */
#include "common/Multilanguage.h"
#include "game/actors/CityWarTower.h"
#include "game/actors/WorldBoss.h"
#include "game/skills/AttackHandler.h"
#include "game/skills/HurtMeasure.h"
#include "tests/SkillStage.h"
#include "ui/CityWar/CityWarUI.h"
#include "ui/Siege/SiegeRecords.h"
#include "ui/Siege/SiegeValues.h"
#include "ui/WorldBoss/WorldBossUI.h"

namespace
{
class SiegeTest : public SkillStage
{
protected:
    static constexpr int BossId = 50, WaitTime = 1008;

    // These records outlive a test; a camp or an attack bonus left in them would change the next
    // one.
    ~SiegeTest() override
    {
        *WorldBossUI::getWorldBossInfo() = {};
        *CityWarUI::getCityWarInfo() = {};
    }

    // The HP passed in is the current one, while the maximum is always FullHp, so a damaged actor
    // can be made.
    static BattleMonster recordOf(int kind, int hp)
    {
        BattleMonster record;
        record.id = BossId;
        record.monsterId = record.headModule = kind;
        record.partList = {kind};
        record.hp = hp;
        record.monsterAttribute.hp = FullHp;
        return record;
    }

    // With its fist, which takes a tenth of the hero's HP, and then its stones.
    WorldBoss* addBoss(const std::vector<AICondition>& ofFist, const std::vector<AICondition>& ofStones)
    {
        BattleMonster record = recordOf(WorldBoss::StoneBoss, FullHp);
        record.skillList = {infoOf(SkillId::Fist), infoOf(SkillId::Stones)};
        record.skillList.front().condition = 0;   // a hero who lies can't be hurt, and that stops the timers
        record.monsterAiList = {
            {.action = {.skillId = SkillId::Fist, .staticHurtPer = 10}, .condition = ofFist},
            {.action = {.skillId = SkillId::Stones}, .condition = ofStones}};
        return wake(record);
    }
    // The boss is looked up under the id that recordOf gives, so the record has to carry BossId.
    // The map keeps the boss; callers get a plain pointer.
    static WorldBoss* wake(const BattleMonster& record)
    {
        GameMediator::getInstance()->createMonster(record);
        WorldBoss::setRunAi(true);
        return GameMediator::getInstance()->getWorldBossMap()[BossId].get();
    }

    // Returns 0 while no skill is being cast. The cast needs a boss that has an attack state.
    static int castOf(const WorldBoss* boss)
    {
        const BaseSkill* skill =
            static_cast<AttackState*>(boss->getStatePtr(FixedActor::Attack))->getCurrSkill();
        return skill ? skill->getId() : 0;
    }
};

TEST_F(SiegeTest, TheBossCastsByItsTimersOneSkillAfterTheOther)
{
    enter(Map::WorldBoss);
    Player* hero = addPlayer(HeroId, {500, 150});
    // The fist has no condition and the stones wait for two timers, of 5 seconds and of 1.
    WorldBoss* boss = addBoss({}, {{WaitTime, 5000}, {WaitTime, 1000}});

    hero->setHurtable(false);
    // These two seconds must not count: the wait measured afterwards is still the full five
    // seconds of the longer timer.
    wait(2);
    hero->setHurtable(true);
    EXPECT_NEAR(timeInState(boss), 5, 0.05);
    EXPECT_EQ(castOf(boss), SkillId::Fist);
    wait(3);
    // One blow of the fist, a tenth of the HP, has landed, and the stones follow it.
    EXPECT_EQ(hero->getHP(), FullHp - FullHp / 10);
    EXPECT_EQ(castOf(boss), SkillId::Stones);
}

TEST_F(SiegeTest, NobodyStandsBetweenTwoStepsOfTheFog)
{
    BattleMonster record = recordOf(WorldBoss::StoneBoss, FullHp);
    record.skillList = {infoOf(SkillId::Fog)};
    record.skillList.front().condition = 0;
    record.monsterAiList = {{.action = {.skillId = SkillId::Fog, .staticHurtPer = 10}, .condition = {}}};
    // Ten places from 300 to 525, each in a newly entered map. They lie 25 apart, a tenth of what
    // the fog covers in one step, so a hero passed over between two steps would keep his full HP
    // here.
    for (float x = 300; x < 550; x += 25)
    {
        enter(Map::WorldBoss);
        Player* hero = addPlayer(HeroId, {x, 150});
        wake(record);
        for (int tenth = 0; tenth < 80; ++tenth) step(0.1f);   // 250 points of their way each
        EXPECT_LT(hero->getHP(), FullHp) << x;
    }
}

TEST_F(SiegeTest, ADeadBossHurtsNobodyAndLeavesNoShadows)
{
    enter(Map::WorldBoss);
    Player* hero = addPlayer(HeroId, {500, 150});
    // The fist's timer of 100 seconds keeps it out of the way, so that the stones are cast after
    // 0.1 seconds. The nodes are counted before, as the cast adds its shadows to the map.
    WorldBoss* boss = addBoss({{WaitTime, 100000}}, {{WaitTime, 100}});
    const int nodes = map->getChildrenCount();
    wait(1.3f);
    ASSERT_EQ(castOf(boss), SkillId::Stones);
    EXPECT_GT(map->getChildrenCount(), nodes);

    // The boss dies in the middle of the cast. A blow handed in directly must then do no harm, and
    // the shadows must go although the cast was not finished.
    boss->setHP(0);
    BaseSkill* fist =
        static_cast<AttackState*>(boss->getStatePtr(FixedActor::Attack))->getSkill(SkillId::Fist);
    fist->setAttackType(BaseSkill::Burst);
    AttackHandler::getInstance()->handleAttack(boss, fist, hero->getPosition(), nullptr);
    EXPECT_EQ(hero->getHP(), FullHp);
    wait(3);
    EXPECT_EQ(map->getChildrenCount(), nodes);
}

TEST_F(SiegeTest, OnlyTheServerWoundsTheBossAndItStaysDead)
{
    enter(Map::WorldBoss);
    // A kind that is no world boss gives no boss at all.
    EXPECT_EQ(WorldBoss::create(recordOf(Bandit, FullHp)), nullptr);
    WorldBoss* boss = addBoss({{WaitTime, 100}}, {});
    // The hit is accepted, which the true tells, but the HP stays as it was.
    EXPECT_TRUE(boss->hurtOnlyNumber(FullHp, Avatar::Left, false));
    EXPECT_EQ(boss->getHP(), FullHp);

    boss->setHP(0);
    EXPECT_FALSE(boss->hurtOnlyNumber(1, Avatar::Left, false));
    // HP given back after the fall does not revive it: half a second later the boss is in its
    // death state.
    boss->setHP(FullHp);
    wait(0.5f);
    EXPECT_EQ(boss->getState(), FixedActor::Death);
}

TEST_F(SiegeTest, InspirationRaisesTheAttackAgainstTheBoss)
{
    enter(Map::WorldBoss);
    Player* hero = addPlayer(HeroId, {500, 150}, {infoOf(SkillId::ThunderRush)});
    WorldBoss* boss = addBoss({}, {});
    // Adds up 200 hits, so that chance in single hits, such as critical ones, hardly moves the
    // ratios compared below.
    const auto damageWith = [&](int percent) {
        WorldBossUI::getWorldBossInfo()->bossInfo.fightAdd = percent;
        int sum = 0;
        bool critical = false;
        for (int hit = 0; hit < 200; ++hit)
            sum += getHurtValue(hero, boss, hero->getAttackState()->getSkill(SkillId::ThunderRush), critical);
        return double(sum);
    };
    EXPECT_GT(damageWith(200) / damageWith(0), 1.5);
    // A negative bonus counts as none; it must not lower the damage.
    EXPECT_NEAR(damageWith(-50) / damageWith(0), 1, 0.1);
}

TEST_F(SiegeTest, AFallenTowerIsWholeAgainOnTheOtherSide)
{
    enter(Map::Siege);
    CityWarUI::getCityWarInfo()->camp = 1;
    CityWarTower* tower = put(map, CityWarTower::create(recordOf(830001, 100)));
    EXPECT_FALSE(tower->isFriend());

    // A hit of 0 is accepted but must not colour the tower.
    EXPECT_TRUE(tower->hurtOnlyNumber(0, Avatar::Left, false));
    EXPECT_EQ(tower->getAvatar()->getColor(), White);
    tower->hurtOnlyNumber(10, Avatar::Left, false);
    wait(0.4f);
    // Takes far more than the 90 HP left. The fallen tower has its own colour again, is faded to
    // 100 and accepts no further hit.
    tower->hurtOnlyNumber(500, Avatar::Left, false);
    wait(0.2f);
    EXPECT_EQ(tower->getAvatar()->getColor(), White);
    EXPECT_EQ(tower->getAvatar()->getOpacity(), 100);
    EXPECT_FALSE(tower->hurtOnlyNumber(1, Avatar::Left, false));

    // Without the change of side that true stands for, it stays dead. With it the tower gets its
    // full HP, though it began with only 100.
    tower->changeHost(false);
    EXPECT_TRUE(tower->isDeath());
    tower->changeHost(true);
    EXPECT_EQ(tower->getHP(), FullHp);
    EXPECT_EQ(tower->getAvatar()->getOpacity(), 255);
    EXPECT_EQ(tower->getState(), FixedActor::Idle);
}

TEST_F(SiegeTest, TheHeroIsFadedByTheLatestStatusAlone)
{
    enter(Map::SiegeHall);
    const Avatar* hero = addPlayer(HeroId, {500, 150})->getAvatar();
    // Each call makes a new status window, as an update from the server would.
    const auto showStatus = [](int revivalTime) {
        CityWarInfo info;
        info.revivalTime = revivalTime;
        CityWarUI::create(info)->showInScene();
    };

    showStatus(30);
    EXPECT_EQ(hero->getOpacity(), 100);
    showStatus(0);
    wait(1.1f);
    EXPECT_EQ(hero->getOpacity(), 255);

    // The later status says 2 seconds and must win: the hero is whole after 2.1, although 30 were
    // announced before.
    showStatus(30);
    showStatus(2);
    EXPECT_EQ(hero->getOpacity(), 100);
    wait(2.1f);
    EXPECT_EQ(hero->getOpacity(), 255);
}

TEST_F(SiegeTest, ABidIsAPlainNumberThatFitsTheRequest)
{
    // The bid is in units of ten thousand, so 214748 is the largest that fits an int once
    // multiplied: INT_MAX / 10000, rounded down. Signs, spaces and leading zeros are refused.
    EXPECT_EQ(siege::readBid("5"), 5);
    EXPECT_EQ(siege::readBid("214748"), 214748);
    for (const char* typed : {"", "0", "05", "12a", "-5", "+5", " 5", "214749", "999999"})
        EXPECT_EQ(siege::readBid(typed), std::nullopt) << typed;

    GetManorProtos city;
    city.minAuctionValue = 59999;
    // With no bid yet the minimum counts, 59999 / 10000 = 5. Otherwise it is one unit above the
    // highest, rounded down: 15000 gives 1 + 1 = 2. For INT_MAX the result is 214749, which
    // readBid no longer accepts.
    for (const auto& [highest, lowest] : {std::pair{0, 5}, {15000, 2}, {INT_MAX, 214749}})
    {
        city.mostAuctionValue = highest;
        EXPECT_EQ(siege::lowestBid(city), lowest);
    }
}

TEST_F(SiegeTest, ACitysValuesAreReadFromWhateverTheServerWrites)
{
    Multilanguage::getInstance()->loadStrings();
    EXPECT_EQ(siege::amountText(9999), "9999");
    // Amounts from ten thousand on are cut to whole ten thousands: 25000 gives 2 of them, shown as
    // 20K.
    EXPECT_EQ(siege::amountText(25000), "20K");
    for (const auto& [time, shown] :
         {std::pair{"3-20:00", "Wednesday 20:00"},
          {"0-8-9", "Sunday 8-9"},
          {"2", "Tuesday 2"},
          {"", "Sunday "}})
        EXPECT_EQ(siege::timeText(time), shown);

    // Entries are parted by '#', each an id and an amount. Silver is 2990001; the last of two
    // entries counts, a missing entry or amount gives 0, and only an empty text gives no value.
    const std::pair<const char*, std::optional<int>> incomes[] = {
        {"2990001,5#7,1#2990001,8", 8}, {"7,1", 0}, {"7,1#2990001", 0}, {"", std::nullopt}};
    GetManorProtos city;
    for (const auto& [income, silver] : incomes)
    {
        city.income = income;
        EXPECT_EQ(siege::incomeOf(city), silver) << income;
    }
}
}

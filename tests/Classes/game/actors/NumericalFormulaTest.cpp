/*
 * Checks damage and rating formulas against sums worked out by hand. Each case scripts the random
 * numbers that the formula draws, in their order: hit, critical, size of the spread, its direction
 * and the level bonus. A miss ends the drawing after the first, and a hit too small to spread
 * skips the third and fourth. One helper runs both the monster and the player formula, which it
 * gets as a member pointer.
 */
#include "game/actors/NumericalFormula.h"

#include "game/records/BattleRecords.h"

#include <gtest/gtest.h>

#include <deque>

namespace
{
constexpr long Hits = 0, Critical = 0, Plain = 999, Up = 0, Down = 1;

struct Case
{
    const char* what;
    int level, style, attack, defence;
    std::deque<long> rolls;   // all that are drawn, in their order
    int damage;
    bool critical = false;
};

void check(Case one, decltype(&NumericalFormula::getAttackDamageValue) formula)
{
    SCOPED_TRACE(one.what);
    // Drawing more numbers than scripted makes at() throw, and drawing fewer leaves some behind
    // for the last check. The case is passed by value, so taking rolls off leaves the table
    // intact.
    NumericalFormula dice([&] {
        const long roll = one.rolls.at(0);
        one.rolls.pop_front();
        return roll;
    });
    SkillInfo skill;
    skill.level = one.level;
    skill.style = one.style;
    // This raises an attack of 1000 to 1500, so it works as ten-thousandths, and baseHurt is added
    // on top.
    skill.seniorHurt = 15000;
    skill.baseHurt = 20;
    const BattleAttribute attacker{.physicalAttack = one.attack, .magicAttack = 2 * one.attack, .level = 19};
    const BattleAttribute defender{
        .physicalDefend = one.defence, .magicDefend = one.defence / 2, .level = 19};
    bool critical = false;
    EXPECT_EQ((dice.*formula)(skill, attacker, defender, critical), one.damage);
    EXPECT_EQ(critical, one.critical);
    EXPECT_TRUE(one.rolls.empty());
}
}

TEST(NumericalFormula, AgainstMonstersDefenceIsSubtracted)
{
    // A hit roll of 90 strikes and 91 misses. The spread is at least a hundredth: 1000 gives 10
    // although the roll is 3. A bonus roll of 0 adds 5 at level 19, and a roll of 3 adds 8.
    const Case cases[] = {
        {"a miss", 1, 1, 1000, 520, {91}, 0},
        {"1500 - 520 + 20, and the least spread", 1, 1, 1000, 520, {90, Plain, 3, Up, 0}, 1000 + 10 + 5},
        {"critical, spread down", 1, 1, 1000, 520, {Hits, Critical, 29, Down, 3}, 1500 - 29 + 8, true},
        {"magic", 1, 2, 1000, 40, {Hits, Plain, 0, Up, 0}, 3000 + 30 + 5},
        {"no level: plain and physical", 0, 2, 1000, 20, {Hits, Plain, 0, Up, 0}, 1000 + 10 + 5},
        {"too little to spread", 1, 1, 10, 9999, {Hits, Plain, 1}, 20 + 6},
    };
    for (const Case& one : cases) check(one, &NumericalFormula::getAttackDamageValue);
}

TEST(NumericalFormula, AgainstPlayersDefenceScales)
{
    // Here baseHurt is added after the spread. In the critical case the spread of 59 stays below
    // 60, a fiftieth of the plain 3000, and is added to the raised 4500.
    const Case cases[] = {
        {"no defence", 1, 1, 1000, 0, {Hits, Plain, 0, Up, 0}, 3000 + 30 + 20 + 5},
        {"the spread is that of the plain hit",
         1,
         1,
         1000,
         100,
         {Hits, Critical, 119, Up, 0},
         4500 + 59 + 20 + 5,
         true},
        {"half of 3.5 defences", 1, 1, 1750, 1000, {Hits, Plain, 0, Down, 0}, 865 - 8 + 20 + 5},
        {"no more than the defence", 1, 1, 7000, 8000, {Hits, Plain, 0}, 10 + 20 + 5},
        {"nothing against nothing", 1, 1, 0, 0, {Hits, Plain, 0}, 1 + 20 + 5},
    };
    for (const Case& one : cases) check(one, &NumericalFormula::getPVPAttackDamageValue);
}

TEST(NumericalFormula, RatingsCountLessAtHigherLevels)
{
    EXPECT_FLOAT_EQ(NumericalFormula::getHit(174, 1, 245, 1), 0.9f);
    EXPECT_FLOAT_EQ(NumericalFormula::getCritical(1560, 10, 0, 10), 0.5f);
    // The result is signed: a rating that stands wholly on the other side gives a negative value
    // instead of being cut off at zero.
    EXPECT_FLOAT_EQ(NumericalFormula::getPenetrate(0, 10, 1560, 10), -0.5f);
    NumericalFormula highest([] { return 39; });
    EXPECT_EQ(highest.rollLevelBonus(19), 8);
    EXPECT_EQ(highest.rollLevelBonus(20), 19);
}

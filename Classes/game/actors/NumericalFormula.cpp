/*
 * Works out the damage of one hit from the skill and the fighters' ratings. Both damage methods
 * roll for a miss first, then weigh attack against defence, then apply the critical factor, a
 * small spread and a bonus by level. The order of the rolls matters where the dice are fixed,
 * since each takes the next number from the same source. The static methods roll nothing and can
 * be used to show figures.
 */
#include "game/actors/NumericalFormula.h"

#include "engine/base/Clock.h"
#include "game/records/BattleRecords.h"

#include <cmath>
#include <random>

namespace
{
constexpr int MagicStyle = 2;
constexpr float Steepness = 154, AvoidSteepness = 225;

// How much of a whole a rating is worth at a level.
float share(float rating, float level, float steepness = Steepness)
{
    // At level 1 a rating of 174 is worth 174 / (154 + 174 + 20) = 0.5; at level 10 the same
    // rating is worth only about 0.1. A positive rating never reaches a full 1.
    const float whole = level * steepness + rating + 20;
    return whole != 0 ? rating / whole : 0;
}

// Values come from the server, and their product may be beyond an int.
int truncated(float value)
{
    return int(std::clamp(value, -2e9f, 2e9f));
}

float factorOf(const SkillInfo& skill)
{
    return skill.seniorHurt / 10000.f;
}

// What is left of an attack against another player's defence.
float pvpFactor(float attack, float defence)
{
    if (defence == 0) return 2;
    // The ratio is 1 when the attack is 3.5 times the defence, and from there the factor stays at
    // 2. The bound 0.2857143 is 1 / 3.5, where attack equals defence; at or below it the fifth
    // power leaves almost nothing. An attack of 350 against 200 gives 0.5, so a factor of about
    // 0.33.
    const float ratio = attack / (defence * 3.5f);
    if (ratio <= 0.2857143f) return std::pow(ratio, 5.f);
    return ratio < 1 ? 2 * std::pow(ratio, 2.6f) : 2;
}
}

NumericalFormula* NumericalFormula::getInstance()
{
    static auto* instance = new NumericalFormula(std::minstd_rand(wallClock().tv_sec));
    return instance;
}

int NumericalFormula::getAttackDamageValue(
    const SkillInfo& skill, const BattleAttribute& attacker, const BattleAttribute& defender, bool& critical)
{
    if (!rollHit(attacker, defender)) return 0;
    const double attack = getTotalAttack(skill, attacker.physicalAttack, attacker.magicAttack);
    const double defence = getTotalDefend(skill, defender.physicalDefend, defender.magicDefend);
    float damage = std::max(0.0, attack - defence) + skill.baseHurt;
    damage *= rollCritical(attacker, defender, critical);
    // With this floor and a level bonus of at least 5, a hit that lands can't come out as 0, which
    // means a miss.
    if (damage <= 0) damage = 1;
    damage += rollSpread(damage);
    return truncated(damage + rollLevelBonus(attacker.level));
}

int NumericalFormula::getPVPAttackDamageValue(
    const SkillInfo& skill, const BattleAttribute& attacker, const BattleAttribute& defender, bool& critical)
{
    if (!rollHit(attacker, defender)) return 0;
    // The plain attack is taken, since pvpFactor compares it with the defence before the skill's
    // factor is applied.
    const float attack = skill.style == MagicStyle ? attacker.magicAttack : attacker.physicalAttack;
    const float defence = getTotalDefend(skill, defender.physicalDefend, defender.magicDefend);
    float base = factorOf(skill) * attack * pvpFactor(attack, defence);
    if (base <= 0) base = 1;
    float damage = base * rollCritical(attacker, defender, critical);
    damage += rollSpread(base);
    // Added after the critical factor, which therefore doesn't multiply it as it does against
    // monsters.
    damage += skill.baseHurt;
    return truncated(damage + rollLevelBonus(attacker.level));
}

int NumericalFormula::getTotalAttack(const SkillInfo& skill, int physicalAttack, int magicAttack)
{
    if (skill.level == 0) return physicalAttack;
    return truncated(factorOf(skill) * (skill.style == MagicStyle ? magicAttack : physicalAttack));
}

int NumericalFormula::getTotalDefend(const SkillInfo& skill, int physicalDefend, int magicDefend)
{
    return skill.level != 0 && skill.style == MagicStyle ? magicDefend : physicalDefend;
}

float NumericalFormula::getHit(float hit, float attackerLevel, float avoid, float defenderLevel)
{
    return share(hit, attackerLevel) + 0.9f - share(avoid, defenderLevel, AvoidSteepness);
}

float NumericalFormula::getCritical(float critical, float attackerLevel, float tenacity, float defenderLevel)
{
    return share(critical, attackerLevel) - share(tenacity, defenderLevel);
}

float NumericalFormula::getPenetrate(float penetrate, float attackerLevel, float stem, float defenderLevel)
{
    return share(penetrate, attackerLevel) - share(stem, defenderLevel);
}

bool NumericalFormula::rollHit(const BattleAttribute& attacker, const BattleAttribute& defender)
{
    return m_roll() % 100 <= getHit(attacker.hit, attacker.level, defender.avoid, defender.level) * 100;
}

// Answers the factor of the damage.
float NumericalFormula::rollCritical(
    const BattleAttribute& attacker, const BattleAttribute& defender, bool& critical)
{
    const float chance = getCritical(attacker.critical, attacker.level, defender.tenacity, defender.level);
    critical = m_roll() % 1000 <= chance * 1000;
    if (!critical) return 1;
    return getPenetrate(attacker.penetrate, attacker.level, defender.stem, defender.level) + 1.5f;
}

// One to two per cent, up or down.
int NumericalFormula::rollSpread(float base)
{
    const int most = truncated(base * 0.02f), least = truncated(base * 0.01f);
    if (most == 0) return 0;
    // A base of 1000 gives a most of 20 and a least of 10, so the spread is 10 to 19. A base too
    // small for a whole 2 per cent has returned above, as a modulo by 0 must not happen.
    const int spread = std::max(int(m_roll() % most), least);
    return m_roll() % 2 == 0 ? spread : -spread;
}

int NumericalFormula::rollLevelBonus(int level)
{
    return level < 20 ? 5 + m_roll() % 4 : 10 + m_roll() % 10;
}

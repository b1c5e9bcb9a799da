#pragma once

#include <functional>

struct BattleAttribute;
struct SkillInfo;

// The damage of a hit. 0 is a miss, which leaves the flag for a critical hit as it was.
class NumericalFormula
{
public:
    using Dice = std::function<long()>;   // never negative

    static NumericalFormula* getInstance();
    explicit NumericalFormula(Dice dice) : m_roll(std::move(dice)) {}

    int getAttackDamageValue(
        const SkillInfo& skill, const BattleAttribute& attacker, const BattleAttribute& defender,
        bool& critical);
    int getPVPAttackDamageValue(
        const SkillInfo& skill, const BattleAttribute& attacker, const BattleAttribute& defender,
        bool& critical);
    int rollLevelBonus(int level);

    static int getTotalAttack(const SkillInfo& skill, int physicalAttack, int magicAttack);
    static int getTotalDefend(const SkillInfo& skill, int physicalDefend, int magicDefend);

    // Chances, and what a critical hit adds to its factor; they may lie outside 0 to 1.
    static float getHit(float hit, float attackerLevel, float avoid, float defenderLevel);
    static float getCritical(float critical, float attackerLevel, float tenacity, float defenderLevel);
    static float getPenetrate(float penetrate, float attackerLevel, float stem, float defenderLevel);

private:
    bool rollHit(const BattleAttribute& attacker, const BattleAttribute& defender);
    float rollCritical(const BattleAttribute& attacker, const BattleAttribute& defender, bool& critical);
    int rollSpread(float base);

    const Dice m_roll;
};

/*
 * Works out what one hit does: its damage, the reaction it causes, the side it comes from and how
 * long it holds the target. For damage, both fighters' attributes are read with their buffs, put
 * through one of two formulas and then scaled by the skill. Nothing is stored between calls, but
 * damage and reaction depend on the skill's current stage, so ask while it is still at the stage
 * that hit.
 */
#include "game/skills/HurtMeasure.h"

#include "game/actors/Actor.h"
#include "game/actors/NumericalFormula.h"
#include "game/buffs/BufferManager.h"
#include "game/playerState/HurtParams.h"
#include "game/records/WorldBossRecords.h"
#include "game/scene/Map.h"
#include "game/skills/BaseSkill.h"
#include "game/skills/SkillIds.h"

namespace
{
constexpr Map::EMapType WithPlayersFormula[] = {
    Map::PlainDuel, Map::NewFight, Map::Siege, Map::PeakDuel, Map::TimedDuel};

// Index 0 serves stage 0, so the fourth cut reads index 4 and gets 1.1.
constexpr float SlashFactors[] = {1, 0.95f, 0.95f, 1, 1.1f};   // by stage
constexpr float ShotFactors[] = {1, 0.9f, 0.9f, 1.2f, 1};

// The buff manager, where there is one, fills in the attributes; otherwise the actor's own are
// read. A null actor yields a default BattleAttribute.
BattleAttribute buffedAttributeOf(Actor* actor)
{
    BattleAttribute attribute;
    if (const BufferManager* buffs = getBufferManager(actor))
        buffs->updateActorAttribute(attribute);
    else if (actor)
        actor->getBattleAttributeFromEncode(attribute);
    return attribute;
}

void inspire(BattleAttribute& attacker)
{
    // A negative bonus counts as none. With fightAdd 50 an attack of 200 becomes 300; the product
    // is a double and is clamped, so a large one cannot overflow the int.
    const double percent = 100.0 + std::max(GetWorldBossInfo::last().bossInfo.fightAdd, 0);
    for (int* attack : {&attacker.physicalAttack, &attacker.magicAttack})
        *attack = int(std::clamp<double>(*attack * percent / 100, INT_MIN, INT_MAX));
}
}

int getHurtValue(Actor* attacker, Actor* target, const BaseSkill* skill, bool& critical)
{
    BattleAttribute attacking = buffedAttributeOf(attacker);
    if (isOnMap(Map::WorldBoss)) inspire(attacking);
    return getHurtValue(skill, attacking, buffedAttributeOf(target), critical);
}

int getHurtValue(
    const BaseSkill* skill, const BattleAttribute& attacker, const BattleAttribute& target, bool& critical)
{
    NumericalFormula* formula = NumericalFormula::getInstance();
    const SkillInfo& info = skill->getSkillInfo();
    const Map* map = Map::getRunningInstance();
    const int damage = map && std::ranges::count(WithPlayersFormula, map->getMapType())
                           ? formula->getPVPAttackDamageValue(info, attacker, target, critical)
                           : formula->getAttackDamageValue(info, attacker, target, critical);
    // A miss has to leave here, because shareOfDamage turns 0 into a small hit.
    return damage == 0 ? 0 : shareOfDamage(skill, damage, target.level);
}

int shareOfDamage(const BaseSkill* skill, int damage, int targetLevel)
{
    const auto& factors = skill->getId() == SkillId::Slash ? SlashFactors : ShotFactors;
    const unsigned stage = skill->getStage();
    // Other skills divide by weakenPer, with 1 as the least divisor. Basic attacks take their
    // stage's factor, cut to a whole number: 101 at 0.95 gives 95. A stage beyond the table leaves
    // the damage as it is.
    if (!skill->isBasicAttack())
        damage /= std::max(skill->getSkillInfo().weakenPer, 1);
    else if (stage < std::size(factors))
        damage *= factors[stage];
    if (damage != 0) return damage;
    // Gives 10 to 19 above level 19, otherwise 5 to 8.
    return targetLevel > 19 ? 10 + lrand48() % 10 : 5 + lrand48() % 4;   // 0 would mean a miss
}

int getHurtType(const BaseSkill* skill, Actor* attacker, Actor* target)
{
    const std::vector<int>& intensities = skill->getSkillInfo().intensity;
    // Stages count from 1 and the list from 0; stage 0 shares the first entry with stage 1. A
    // stage past the end takes the last one, so stage 4 with two entries reads the second.
    const std::size_t index = skill->getStage() > 0 ? skill->getStage() - 1 : skill->getStage();
    const int intensity = intensities.empty() ? 0 : intensities[std::min(index, intensities.size() - 1)];
    // An intensity equal to the target's invincibility still gets through.
    if (intensity < target->getInvincibility()) return HurtKind::None;
    const BufferManager* buffs = getBufferManager(attacker);
    return skill->getHurtType() | (buffs ? buffs->alterSkillHurtType(skill) : HurtKind::None);
}

int getHurtDir(const Actor* attacker, const BaseSkill* skill, const Actor* target)
{
    // A rectangular attack goes by its direction: one aimed left comes from the right. Others
    // compare positions, and a tie counts as the right.
    const bool fromTheRight = skill->hasRectangle() ? skill->getAttackDir() == Avatar::Left
                                                    : attacker->getPositionX() >= target->getPositionX();
    return fromTheRight ? Avatar::Right : Avatar::Left;
}

float getHurtTime(const BaseSkill* skill, int hurtType, Actor* attacker)
{
    constexpr float NoControl = 0.4f;   // what the server is told of a hit without ice or stun
    const BufferManager* buffs = getBufferManager(attacker);
    const float time = buffs ? buffs->getControlTime(skill, hurtType) : 0;
    return time == 0 ? NoControl : time;
}

/*
 * Turns a skill's data into the object that casts it. The id picks the class, and for shots and
 * charges also the Manner that tells them apart; then the ranges, hurt type and other data are
 * copied into the object. Constructors run before that data is set, so they can rely only on their
 * arguments. A null result means that there was no data, or that a world boss has no class for the
 * id.
 */
#include "game/skills/SkillFactory.h"

#include "game/Effect/EffectFactory.h"
#include "game/actors/Actor.h"
#include "game/skills/BossSkills.h"
#include "game/skills/ComboSkill.h"
#include "game/skills/MonsterSkills.h"
#include "game/skills/RangedSkills.h"
#include "game/skills/SkillIds.h"
#include "game/skills/WarriorSkills.h"

namespace
{
// The new object is not yet in the pool and has no skill data; create does both.
BaseSkill* construct(int id, Actor* caster, Avatar* avatar, Avatar::EAnimType action)
{
    // Shots share one class, so a new one needs only an id and a Manner here.
    const auto shot = [&](ShotSkill::Manner manner) {
        return new ShotSkill(id, caster, avatar, action, manner);
    };
    const auto charge = [&](ChargeSkill::Manner manner) {
        return new ChargeSkill(id, caster, avatar, action, manner);
    };
    switch (id)
    {
    // Takes no action, since a combo brings an animation for each of its stages.
    case SkillId::Slash:
        return new SlashSkill(id, caster, avatar);
    case SkillId::ThunderRush:
        return new BenleizhanSkill(id, caster, avatar, action);
    case SkillId::RisingDragon:
        return new ShenglongjiSkill(id, caster, avatar, action);
    case SkillId::Whirlwind:
        return new XuanfengzhanSkill(id, caster, avatar, action);
    case SkillId::WindThrust:
        return new XifengciSkill(id, caster, avatar, action);
    case SkillId::Thunderclap:
        return new LeitingSkill(id, caster, avatar, action);

    case SkillId::EnergyBolt:
        return new NengLiangChongJiSkill(id, caster, avatar, action);
    case SkillId::FrostSeal:
        return shot(ShotSkill::BingFengZhou);
    case SkillId::LightningBeam:
        return new JiGuangDianSkill(id, caster, avatar, action);
    case SkillId::LightningOrb:
        return shot(ShotSkill::LeiDianFaQiu);
    case SkillId::FrostNova:
        return new ShuangZhiXinXing(id, caster, avatar, action);
    case SkillId::MeteorShower:
        return shot(ShotSkill::LiuXingHuoYu);

    case SkillId::Shot:
        return new SheJiSkill(id, caster, avatar, action);
    case SkillId::MagicArrow:
        return shot(ShotSkill::MoFaJian);
    case SkillId::IceArrow:
        return shot(ShotSkill::BingFengJian);
    case SkillId::MultipleArrows:
        return shot(ShotSkill::DuoChongJian);
    case SkillId::EagleWings:
        return new ShenYingYangYi(id, caster, avatar, action);
    case SkillId::ArrowRain:
        return shot(ShotSkill::JianYu);

    // Four charges differ by wind-up and sweep. SavageCharge and Swoop have equal manners, so only
    // their ids and data set them apart.
    case SkillId::GaleDash:
        return charge(ChargeSkill::JiFengTuJin);
    case SkillId::SavageCharge:
        return charge(ChargeSkill::YeManChongZhuang);
    case SkillId::Swoop:
        return charge(ChargeSkill::FuChong);
    case SkillId::Ram:
        return charge(ChargeSkill::ChongZhuangGongJi);
    case SkillId::Vines:
        return new ManTengGongJi(id, caster, avatar, action);
    case SkillId::Ray:
        return new DongGanGuangBo(id, caster, avatar, action);
    case SkillId::Blink:
        return new SiZhouGongJi_Fly(id, caster, avatar, action);

    // The boss attacks do not take the action from the data either.
    case SkillId::Fist:
        return new FistAttack(id, caster, avatar);
    case SkillId::Stones:
        return new StoneAttack(id, caster, avatar);
    case SkillId::Fog:
        return new FogAttack(id, caster, avatar);
    case SkillId::Lightning:
        return new LightningSkill(id, caster, avatar);
    }
    // Any other id becomes a SimpleSkill, which plays the action from the data. The caster's type
    // is read here, so the caster must not be null.
    return caster->getActorType() == Actor::WorldBossType ? nullptr
                                                          : new SimpleSkill(id, caster, avatar, action);
}
}

SkillFactory* SkillFactory::getInstance()
{
    // Built at the first call and kept until the program ends; callers must not delete it.
    static SkillFactory instance;
    return &instance;
}

BaseSkill* SkillFactory::create(const SkillInfo* info, Actor* caster, Avatar* avatar)
{
    // Data without an entry gives null rather than a skill, and construct is not called.
    BaseSkill* skill = info ? construct(info->id, caster, avatar, Avatar::EAnimType(info->action)) : nullptr;
    if (!skill) return nullptr;
    skill->autorelease();
    skill->setAttackType(info->rangetype);
    // This is only the starting value: the beam and the blink, for example, set their own hurt
    // type while casting.
    skill->setHurtType(info->condition);
    // The target offsets give the rectangle's origin, and the ranges its width and height.
    skill->setAttackRect(Rect(info->rangetargetx, info->rangetargety, info->rangex, info->rangey));
    skill->setMaxAttackDistance(info->range);
    skill->setAttackHeight(info->attackHeight);
    skill->setAttackHeightOffset(info->attackHeightOffset);
    skill->setBurstRange(info->flyBurstRange);
    skill->setSkillInfo(*info);
    // The effect factory gets the data as soon as the skill is made, not at its first cast.
    EffectFactory::GetInstance()->AddSkillEffectImageCache(*info);
    return skill;
}

#pragma once

#include "game/skills/SustainedSkill.h"

// A spell or an arrow: at the hit frame one effect leaves the caster.
class ShotSkill : public AnimatedSkill
{
public:
    struct Manner
    {
        bool onCaster = false, onFloor = false;   // the effects at its start
        bool flies = true;                        // otherwise its effect rises from the caster's feet
    };
    static const Manner BingFengZhou, LeiDianFaQiu, LiuXingHuoYu, MoFaJian, BingFengJian, DuoChongJian,
        JianYu;

    ShotSkill(int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType, Manner manner)
        : AnimatedSkill(id, actor, avatar, animType),
          m_manner(manner)
    {}

    SkillEffectSyncData getEffectSyncData(int stage) override { return getShotSyncData(); }
    Point getEffectOffset(int direction) override
    {
        return m_manner.flies ? getGuideOffset(direction) : Point();
    }

private:
    void showBeginEffects() override;
    void onHit() override;

    const Manner m_manner;
};

// The mage holds a beam for three hits, the last of which throws into the air.
class JiGuangDianSkill : public SustainedSkill
{
public:
    JiGuangDianSkill(int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType);

    void update(float seconds) override;

private:
    void registerEvent() override;
    void start() override;
    void showBeginEffects() override;
    void holdPose();

    int m_attackEventCount = 0;
    std::size_t m_hitCount = 0;
    float m_hitTimer = 0;
};

// Waves of frost: every "attack" frame hits everybody anew.
class ShuangZhiXinXing : public AnimatedSkill
{
public:
    using AnimatedSkill::AnimatedSkill;

protected:
    void onHit() override;
};

// Every "attack" frame hits everybody anew, and sends out an eagle. One that leaves before the cast is
// confirmed hurts nobody: when the echo comes, another takes its place, and hits whom it has passed.
class ShenYingYangYi : public ShuangZhiXinXing
{
public:
    using ShuangZhiXinXing::ShuangZhiXinXing;

    Point getEffectOffset(int direction) override { return getGuideOffset(direction); }

private:
    struct EarlyEagle
    {
        WeakPtr<Effect> harmless;
        Point from;
        double start;   // a server time in milliseconds
    };

    void preToPlayCallBack() override { m_early.clear(); }
    void showBeginEffects() override { showOnCaster(getCasterEffect()); }
    void onAttackFrame() override;
    void onHit() override;
    int getEagle() const { return getTrajectoryEffect().facing(getAttackDir()); }

    std::vector<EarlyEagle> m_early;
};

#pragma once

#include "game/skills/SimpleSkill.h"
#include "game/skills/SustainedSkill.h"

// A monster throws itself forward, as far as it reaches and the ground is free.
class ChargeSkill : public SustainedSkill
{
public:
    struct Manner
    {
        bool windsUp;   // it dashes during its "attack" frame; otherwise the dash is the whole cast
        bool sweeps;    // one hit at the dash's end; otherwise it hits whom it meets
    };
    static constexpr Manner JiFengTuJin{false, true};
    static constexpr Manner YeManChongZhuang{true, true};
    static constexpr Manner FuChong{true, true};
    static constexpr Manner ChongZhuangGongJi{false, false};

    ChargeSkill(int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType, Manner manner)
        : SustainedSkill(id, actor, avatar, animType),
          m_manner(manner)
    {}

    void update(float seconds) override;

private:
    Avatar::EDirection getCastFacing() const override { return getFacing(); }
    void registerEvent() override;
    void start() override;
    void dash(HighAnimation* animation);
    void endDash();
    void sweep();

    const Manner m_manner;
    float m_dashStart = 0;
};

// Vines from the ground.
class ManTengGongJi : public MonsterSkill
{
public:
    using MonsterSkill::MonsterSkill;

private:
    void showBeginEffects() override { showOnFloor(getFloorEffect()); }
};

// A ray, during which the last two frames of the monster's animation repeat.
class DongGanGuangBo : public MonsterSkill
{
public:
    using MonsterSkill::MonsterSkill;

    void update(float seconds) override;
    Point getEffectOffset(int direction) override { return getGuideOffset(direction); }

private:
    enum Stage : int
    {
        Aiming = 1,
        Holding,
    };

    void start() override;
    void showBeginEffects() override { showOnCaster(getCasterEffect(), getEffectOffset(getAttackDir())); }
    void onAnimationOver() override;

    float m_loopTime = 0;
};

// The monster vanishes, comes down further on and throws everybody there into the air.
class SiZhouGongJi_Fly : public MonsterSkill
{
public:
    SiZhouGongJi_Fly(int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType);

    void onExit() override;

private:
    void registerEvent() override;
    void start() override;
    void showBeginEffects() override;
    void onAttackFrame() override;
};

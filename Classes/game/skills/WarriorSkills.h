#pragma once

#include "game/skills/SustainedSkill.h"

// The warrior runs through his foes, and then strikes at those whom he hasn't reached.
class BenleizhanSkill : public SustainedSkill
{
public:
    using SustainedSkill::SustainedSkill;

    void update(float seconds) override;

private:
    enum Stage : int
    {
        Running = 1,
        Striking,
    };

    void registerEvent() override;
    void start() override;
    void showBeginEffects() override;
    void onAttackFrame() override;
    void runThrough();
};

// The warrior stands and cuts upwards.
class ShenglongjiSkill : public AnimatedSkill
{
public:
    using AnimatedSkill::AnimatedSkill;

    void update(float seconds) override;

private:
    void start() override;
    void showBeginEffects() override { showOnCaster(getCasterEffect()); }
    void onHit() override;

    Point m_lastWalkablePos;
};

// A whirlwind of six hits, which can be steered.
class XuanfengzhanSkill : public SustainedSkill
{
public:
    using SustainedSkill::SustainedSkill;

    void update(float seconds) override;
    void moveTo(const Point& target) override;

private:
    void registerEvent() override {}
    void start() override;
    void showBeginEffects() override;
    void whirl();
    void chase();

    Point m_moveTarget;
    bool m_moving = false;
};

// The warrior thrusts through his foes, turns and thrusts back.
class XifengciSkill : public SustainedSkill
{
public:
    XifengciSkill(int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType)
        : SustainedSkill(id, actor, avatar, animType, true)
    {}

    void update(float seconds) override;

private:
    enum Stage : int
    {
        There = 1,
        Back,
    };

    void registerEvent() override;
    void start() override;
    void showBeginEffects() override { showOnCaster(getCasterEffect()); }
    void onAnimationOver() override;
    void thrust();
};

// The warrior vanishes, and comes down further on with a clap of thunder.
class LeitingSkill : public SustainedSkill
{
public:
    using SustainedSkill::SustainedSkill;

    void onEnter() override { AnimatedSkill::onEnter(); }   // it reaches its hit point later
    void onExit() override;

private:
    void registerEvent() override;
    void start() override;
    void showBeginEffects() override;
    void onAttackFrame() override;
    void leap(HighAnimation* animation);
};

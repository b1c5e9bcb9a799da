#pragma once

#include "game/skills/AnimatedSkill.h"

// A basic attack. A press during a stage queues the next one, of which the server is told at once. Another
// player's stages come as casts of their own.
class ComboSkill : public AnimatedSkill
{
public:
    bool onEnterAgain() override;
    void onExit() override;
    void update(float seconds) override;
    void notify(const std::string& name) override;
    float getExitWaitTime() override;

protected:
    // With the animation that each stage starts with.
    ComboSkill(int id, Actor* actor, Avatar* avatar, std::vector<Avatar::EAnimType> stages);

    void start() override;
    void onAnimationOver() override;
    virtual void onStageBegin() {}

    bool isLastStage(int stage) const { return stage == int(m_stages.size()); }
    int getHitStage() const;   // a late echo is owed the hit of its own stage
    void shout() const;        // only the hero does

private:
    Avatar::EAnimType getAnimationOf(int stage) const;
    void playStage();
    void _prePlayNextAnim();
    void _playNextAnim();

    const std::vector<Avatar::EAnimType> m_stages;
    enum class Queue
    {
        Open,
        Taken,
        CalledOff,
    } m_queue = Queue::CalledOff;   // for the next stage
    float m_queuedDelay = 0, m_stageTimeLeft = -1;
};

// The warrior's four cuts. The second and third carry him forward, the fourth knocks down.
class SlashSkill : public ComboSkill
{
public:
    SlashSkill(int id, Actor* actor, Avatar* avatar);

    void update(float seconds) override;

private:
    void registerEvent() override;
    void onStageBegin() override;
    void onAttackFrame() override;
    void onHit() override;
    bool isStepping() const;

    float m_dashSpeed = 0;   // points per second, negative to the left
    Point m_dashTarget;
};

// Two light shots at which nobody flinches, then a charge and a heavy one.
class RangedCombo : public ComboSkill
{
public:
    SkillEffectSyncData getEffectSyncData(int stage) override { return getShotSyncData(); }
    Point getEffectOffset(int direction) override { return getGuideOffset(direction); }

protected:
    RangedCombo(
        int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType, Avatar::EAnimType charge,
        EffectPair heavyShot);

    virtual void onChargeOver();

    const Avatar::EAnimType m_charge;

private:
    void registerEvent() override;
    void onHit() override;

    const EffectPair m_heavyShot;
};

// The mage's basic attack.
class NengLiangChongJiSkill : public RangedCombo
{
public:
    NengLiangChongJiSkill(int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType);

    SkillEffectSyncData getEffectSyncData(int stage) override;

private:
    void onStageBegin() override;
};

// The archer's basic attack.
class SheJiSkill : public RangedCombo
{
public:
    SheJiSkill(int id, Actor* actor, Avatar* avatar, Avatar::EAnimType animType);

    void onEnter() override;
    void onExit() override;

private:
    static inline int enterCount = 0, exitCount = 0;

    void onChargeOver() override;
};

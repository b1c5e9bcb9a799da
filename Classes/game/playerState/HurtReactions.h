#pragma once

#include "game/actors/Avatar.h"
#include "game/playerState/HurtState.h"

// One way to reel under a hit. Its state starts it; it moves the actor or its figure, and ends itself.
class HurtReaction
{
public:
    HurtReaction(HurtState* state, _HurtStateType_ kind);
    virtual ~HurtReaction() = default;

    virtual void onEnter() = 0;
    virtual void onEnterAgain() {}   // another hit of its kind
    virtual void update(float seconds) = 0;
    virtual void onExit() {}

protected:
    const HurtParams& params() const { return m_state->getParams(); }
    void holdPose(int frame, Avatar::EDirection direction);
    void end() { m_state->exitState(m_kind, true); }

    HurtState* const m_state;
    Actor* const m_actor;
    Avatar* const m_avatar;

private:
    const _HurtStateType_ m_kind;
};

// A shake: twice backwards and back again.
class HurtNormal : public HurtReaction
{
public:
    explicit HurtNormal(HurtState* state) : HurtReaction(state, HurtKind::Normal) {}

    void onEnter() override;
    void onEnterAgain() override { onEnter(); }
    void update(float seconds) override;
    void onExit() override { setOffset(0); }

private:
    void setOffset(float offset);

    float m_elapsed = 0;
    int m_steps = 0;
    float m_offset = 0;
};

// Holds the actor still for one of the hit's times, perhaps with an effect.
class HurtHold : public HurtReaction
{
public:
    ~HurtHold() override;

    void onEnterAgain() override { startTimer(); }
    void update(float seconds) override;
    void onExit() override;

protected:
    HurtHold(HurtState* state, _HurtStateType_ kind, float HurtParams::*time);

    void startTimer();
    void showEffect(Node* parent, int effectId, Point place);

private:
    float HurtParams::*const m_time;
    float m_elapsed = 0, m_duration = 0;
    WeakPtr<Node> m_effect;
};

class HurtStiff : public HurtHold
{
public:
    explicit HurtStiff(HurtState* state) : HurtHold(state, HurtKind::Stiff, &HurtParams::stiffTime) {}

    void onEnter() override;
};

class HurtFrozen : public HurtHold
{
public:
    explicit HurtFrozen(HurtState* state) : HurtHold(state, HurtKind::Frozen, &HurtParams::frozenTime) {}

    void onEnter() override;
    void onEnterAgain() override {}   // the ice lasts no longer for a further hit
    void onExit() override;
};

class HurtStun : public HurtHold
{
public:
    explicit HurtStun(HurtState* state) : HurtHold(state, HurtKind::Stun, &HurtParams::stunTime) {}

    void onEnter() override;
};

// Up into the air, higher with every further hit, and down into a fall.
class HurtFloat : public HurtReaction
{
public:
    explicit HurtFloat(HurtState* state) : HurtReaction(state, HurtKind::Float) {}

    void onEnter() override;
    void onEnterAgain() override;
    void update(float seconds) override;
    void onExit() override;

private:
    void launch(float height);
    void fly(float seconds);
    bool isWornOut() const;

    float m_airborne = 0;   // seconds
    float m_stayLeft = 0;
    float m_poseLeft = 0;   // until a hit may change the pose
    int m_pose = 0;
    float m_height = 0, m_peak = 0;
    bool m_rising = true;
};

// Thrown to the ground: a bounce, a while lying, and up again unless dead. No hit counts meanwhile.
class HurtDownd : public HurtReaction
{
public:
    explicit HurtDownd(HurtState* state) : HurtReaction(state, HurtKind::Down) {}

    void onEnter() override;
    void update(float seconds) override;
    void onExit() override;

private:
    enum Phase : int
    {
        Thrown,
        Falling,
        Bouncing,
        Landing,
        Sliding,
        Lying,
        GettingUp,
    };

    void changeState(Phase phase);
    void rise(float rate, float seconds);
    void fall(float rate, float seconds);
    void lift(float step);
    void onLain();
    std::vector<HighAnimation*> getAnimations() const;

    Phase m_phase = Thrown;
    float m_elapsed = 0;   // on the ground
    float m_ceiling = 0;
};

// A slide along the ground that slows down to its target.
class HurtAway : public HurtReaction
{
public:
    explicit HurtAway(HurtState* state) : HurtReaction(state, HurtKind::Away) {}

    void onEnter() override;
    void onEnterAgain() override { onEnter(); }
    void update(float seconds) override;
    void onExit() override { m_state->reportStop(); }

private:
    bool slide(float seconds);   // false when it can go no further

    float m_elapsed = 0, m_duration = 0;
    Point m_target, m_velocity, m_lastWalkable;
};

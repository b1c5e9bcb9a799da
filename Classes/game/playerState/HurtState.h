#pragma once

#include "game/playerState/BaseState.h"
#include "game/playerState/HurtParams.h"

#include <array>

class BaseSkill;
class HurtReaction;
struct HurtSyncData;

// The actor reels under hits, in several ways at once, until the last of them has ended. A hit gives first
// its parameters, while the actor stands where it met him; then the state becomes current, since the old
// one's exit may move him or start another animation; and then come the kinds.
class HurtState : public BaseState
{
public:
    HurtState(int id, FSMMachine* machine, Actor* actor, Avatar* avatar);
    ~HurtState() override;

    void setSkillData(BaseSkill* skill, int kinds, float time);   // without a skill all times are this one
    void setHurtData(const HurtSyncData* hit);
    void setState(int kinds);

    bool isIn(_HurtStateType_ kind) const { return m_active & kind; }
    _HurtStateType_ getLastHurtType() const { return m_lastKind; }   // the one that ended last

    const HurtParams& getParams() const { return m_params; }
    float getHurtTime() const;   // of the kind that holds the actor still
    float getFloatHeight() const { return m_params.floatHeight; }
    float getSecondFloatHeight() const { return m_params.secondFloatHeight; }
    Point getAwayTargetPos() const { return m_params.awayTarget; }

    // For the kinds
    void enter(_HurtStateType_ kind);                   // unless an active one forbids it
    void slide(float distance, float time);             // away from the hit, whatever else is active
    void exitState(_HurtStateType_ kind, bool leave);   // with `leave` the state too, if no kind is left

    void update(float seconds) override;
    void onExit() override;

private:
    HurtReaction& reactionOf(_HurtStateType_ kind) const;
    void start(_HurtStateType_ kind);
    void stop(_HurtStateType_ kind);
    void setSlide(float distance, float time);
    void setAwayDistance(float distance);

    const std::array<std::unique_ptr<HurtReaction>, 7> m_reactions;   // in the order of their bits
    HurtParams m_params;
    int m_active = HurtKind::None;
    _HurtStateType_ m_lastKind = HurtKind::None;
};

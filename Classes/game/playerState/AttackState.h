#pragma once

#include "engine/base/Geometry.h"
#include "game/playerState/BaseState.h"

#include <vector>

class BaseSkill;
struct AttackSynch;
struct SkillInfo;

// Hears how a cast goes on.
class ISkillHandler
{
public:
    virtual ~ISkillHandler() = default;

    virtual void onSkillPreToEnter(BaseSkill* skill) = 0;
    virtual void onSkillBegin(BaseSkill* skill) = 0;
    virtual void onSkillAttack(BaseSkill* skill) = 0;   // the moment of a hit
    virtual void onSkillOver(BaseSkill* skill) = 0;
};

// The actor casts one of its skills, which this state owns: select one, then make the state current.
class AttackState : public BaseState, public ISkillHandler
{
public:
    AttackState(int id, FSMMachine* machine, Actor* actor, Avatar* avatar);
    ~AttackState() override;

    BaseSkill* getSkill(int id) const;   // null when the actor has none such
    const std::vector<RefPtr<BaseSkill>>& getSkillList() const { return m_skills; }   // unused
    BaseSkill* getCurrSkill() const { return m_current; }
    bool isReadyToExit() const { return m_readyToExit; }   // the cast is over, though the state may last

    void addSkill(const SkillInfo& info);
    void select(int skillId);
    void moveTo(const Point& target);       // of a skill that can be steered
    void replay(const AttackSynch& cast);   // somebody else's, of which the skill gets a copy
    void confirm(AttackSynch& echo);        // of the local player's own cast

    void onEnter() override;
    void onEnterAgain() override;
    void onExit() override;
    void update(float seconds) override;

    void onSkillPreToEnter(BaseSkill* skill) override;
    void onSkillBegin(BaseSkill* skill) override;
    void onSkillAttack(BaseSkill* skill) override;
    void onSkillOver(BaseSkill* skill) override;

private:
    void _exitState();
    void cancelExit();

    std::vector<RefPtr<BaseSkill>> m_skills;
    BaseSkill* m_current = nullptr;
    Point m_lastWalkable;
    bool m_readyToExit = false;
    float m_startDelay = 0;   // of a remote cast, in milliseconds
};

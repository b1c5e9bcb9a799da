#pragma once

#include "engine/base/Object.h"
#include "game/guide/GuideCondition.h"

// A step of a guide: what it shows runs from its start conditions to its finish conditions.
class GuideResultBase : public Object
{
public:
    enum GuideResultState_Enum
    {
        Waiting,
        Running,
        Finished
    };

    explicit GuideResultBase(bool locks) : m_locks(locks) {}

    virtual void Start() {}   // again and again, for as long as the start conditions hold
    virtual void Stop() {}

    bool UpdateResult();   // false when neither its conditions hold nor it had to stop
    bool IsBindConditionType(ConditionType_Enum event) const;
    GuideResultState_Enum GetState() const { return m_state; }

    ConditionBaseStructData startConditions, finishConditions;

protected:
    void SetState(GuideResultState_Enum state) { m_state = state; }
    bool locks() const { return m_locks; }

private:
    void end(GuideResultState_Enum state);

    const bool m_locks;
    GuideResultState_Enum m_state = Waiting;
};

// A step that shows nothing, and only waits for its conditions.
class CPlayAnimation : public GuideResultBase
{
public:
    using GuideResultBase::GuideResultBase;
};

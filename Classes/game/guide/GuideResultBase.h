#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Handler.h"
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
    void UpdateCallBack() const { m_callback(); }

    ConditionBaseStructData startConditions, finishConditions;

protected:
    void SetState(GuideResultState_Enum state) { m_state = state; }
    // A step with a callback is the current one: it is called at every event, and no other step is looked at.
    void SetCallBack(Handler<> callback);

    // These do nothing unless the step locks the screen.
    bool locks() const { return m_locks; }
    void SetLockRect(const Rect& open) const;
    void SetLockUIElement(int window, int element) const;
    void ResetLockRect() const;

private:
    void end(GuideResultState_Enum state);

    const bool m_locks;
    GuideResultState_Enum m_state = Waiting;
    Handler<> m_callback;
};

// A step that shows nothing, and only waits for its conditions.
class CPlayAnimation : public GuideResultBase
{
public:
    using GuideResultBase::GuideResultBase;
};

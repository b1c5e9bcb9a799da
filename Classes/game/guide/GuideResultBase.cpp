#include "game/guide/GuideResultBase.h"

#include "game/guide/GuideBook.h"
#include "game/guide/GuideResultManager.h"

bool GuideResultBase::UpdateResult()
{
    const bool finishes = finishConditions.IsAllConditionSatisfied();
    if (finishes) end(Finished);
    const bool starts = startConditions.IsAllConditionSatisfied();   // in any case: asking can open a feature
    if (finishes) return true;

    if (starts)
    {
        m_state = Running;
        Start();
        return true;
    }
    if (m_state != Running) return false;
    end(Waiting);
    return true;
}

void GuideResultBase::end(GuideResultState_Enum state)
{
    Stop();
    SetCallBack(nullptr);
    m_state = state;
}

bool GuideResultBase::IsBindConditionType(ConditionType_Enum event) const
{
    return event == ConditionType_Enum::ElementsChanged || startConditions.has(event) ||
           finishConditions.has(event);
}

void GuideResultBase::SetCallBack(Handler<> callback)
{
    m_callback = std::move(callback);
    if (m_callback)
        tutorial().getGuides().SetResultLister(this);
    else
        tutorial().getGuides().RemoveResultLister(this);
}

void GuideResultBase::SetLockRect(const Rect& open) const
{
    if (m_locks) tutorial().SetLockScreenRect(open);
}

void GuideResultBase::SetLockUIElement(int window, int element) const
{
    if (m_locks) tutorial().SetLockScreenTrackUIElement(window, element);
}

void GuideResultBase::ResetLockRect() const
{
    if (m_locks) tutorial().SetDisableLockScreen();
}

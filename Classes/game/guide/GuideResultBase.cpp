/*
 * Moves one step of a guide between Waiting, Running and Finished: the finish conditions win when
 * both groups hold, and a running step whose start conditions lapse goes back to Waiting.
 */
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
    // Stop runs while GetState still gives the old state, since m_state changes last.
    Stop();
    tutorial().getGuides().RemoveResultLister(this);
    m_state = state;
}

bool GuideResultBase::IsBindConditionType(ConditionType_Enum event) const
{
    return event == ConditionType_Enum::ElementsChanged || startConditions.has(event) ||
           finishConditions.has(event);
}

/*
 * Leads the guides through each event and ends them. The current step, at the front of the
 * listeners, is updated first; only when it makes way does the event reach the unfinished guides.
 * finish sends out an event of its own in the middle of this walk, so the loops keep the steps
 * they work on alive themselves.
 */
#include "game/guide/GuideBook.h"

#include "game/guide/GuideResultManager.h"
#include "net/Requests.h"

void GuideBook::clear()
{
    // The list is emptied first, since a step's Stop calls RemoveResultLister and would otherwise
    // erase from the vector being walked.
    for (const auto& listener : std::exchange(m_listeners, {})) listener->Stop();
    m_guides.clear();
}

bool GuideBook::GetResultIsFinish(int guide) const
{
    auto found = m_guides.find(guide);
    // An unknown id counts as finished, so waiting for it holds nothing up.
    return found == m_guides.end() || found->second.finished;
}

bool GuideBook::SetResultIsFinish(int guide, bool finished)
{
    auto found = m_guides.find(guide);
    if (found == m_guides.end()) return false;
    found->second.finished = finished;
    return true;
}

void GuideBook::SetResultLister(GuideResultBase* result)
{
    if (!std::count(m_listeners.begin(), m_listeners.end(), result)) m_listeners.push_back(result);
}

void GuideBook::RemoveResultLister(GuideResultBase* result)
{
    std::erase(m_listeners, result);
}

bool GuideBook::Guide::endsWith(const GuideResultBase* result) const
{
    // finished is tested first because finish empties the results, and back() on an empty vector
    // is undefined.
    return !finished && results.back() == result && result->GetState() == GuideResultBase::Finished;
}

bool GuideBook::run(ConditionType_Enum event)
{
    if (!m_listeners.empty() && !updateCurrent()) return false;
    // The map is sorted by id, so the guide with the lower id gets its chance first, and the walk
    // ends at the first one with a running step.
    for (auto& [id, guide] : m_guides)
        if (!guide.finished && updateGuide(id, guide, event)) break;
    return true;
}

// Answers whether it makes way for the others.
bool GuideBook::updateCurrent()
{
    const RefPtr<GuideResultBase> current = m_listeners.front();
    for (auto& [id, guide] : m_guides)
    {
        if (guide.finished || !std::count(guide.results.begin(), guide.results.end(), current.get()))
            continue;
        if (!current->UpdateResult()) return false;
        if (guide.endsWith(current)) finish(id, guide);
        return current->GetState() != GuideResultBase::Running;
    }
    return false;
}

// Answers whether one of its steps runs now.
bool GuideBook::updateGuide(int id, Guide& guide, ConditionType_Enum event)
{
    // A copy, because finish empties guide.results during the loop.
    for (const auto& result : std::vector(guide.results))
    {
        if (guide.finished || !result->IsBindConditionType(event)) continue;
        if (result->UpdateResult() && guide.endsWith(result)) finish(id, guide);
        if (result->GetState() == GuideResultBase::Running) return true;
    }
    return false;
}

// The use of a skill ends one guide at most.
void GuideBook::finish(int id, Guide& guide)
{
    // Set before the event goes out, so that a walk it sets off passes over this guide.
    guide.finished = true;
    for (const auto& result : std::exchange(guide.results, {}))
    {
        result->Stop();
        if (result->IsBindConditionType(ConditionType_Enum::SkillUsed)) tutorial().ResetListenUseSkill();
    }
    tell(MessageId::GuideFinished, id);
    tutorial().DistributeMsg(ConditionType_Enum::GuideFinished);
}

#pragma once

#include "game/guide/GuideResultBase.h"

#include <map>

// All guides, each a list of steps, and the walk over them at every event. A guide is finished when its last
// step is, whatever has become of the others.
class GuideBook
{
public:
    bool LoadXml();   // anew; one bad row leaves it empty
    void clear();
    bool isEmpty() const { return m_guides.empty(); }
    void AddGuideResult(int guide, GuideResultBase* result) { m_guides[guide].results.push_back(result); }

    bool GetResultIsFinish(int guide) const;
    bool SetResultIsFinish(int guide, bool finished);   // false when there is no such guide

    void SetResultLister(GuideResultBase* result);
    void RemoveResultLister(GuideResultBase* result);

    bool run(ConditionType_Enum event);   // false when the current step has kept all others waiting

private:
    struct Guide
    {
        std::vector<RefPtr<GuideResultBase>> results;
        bool finished = false;

        bool endsWith(const GuideResultBase* result) const;
    };

    bool updateCurrent();
    bool updateGuide(int id, Guide& guide, ConditionType_Enum event);
    static void finish(int id, Guide& guide);

    std::map<int, Guide> m_guides;
    // Steps that show arrows over the scene. The first one is the current step.
    std::vector<RefPtr<GuideResultBase>> m_listeners;
};

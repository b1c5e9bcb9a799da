#pragma once

#include "ui/Activities/list/ActivityModel.h"
#include "ui/widgets/frames/ScreenFrame.h"
#include "ui/widgets/lists/RecordList.h"

// The activities that the server runs for a time: a tab for each, and the chosen one with its tiers.
class ActivityView : public ScreenFrame
{
public:
    static constexpr int AnyType = 0, RechargeType = 30;

    static ActivityView* create(int firstType = AnyType);   // it opens at the first activity of that type
    bool init(int firstType);

private:
    void onInitView();
    void fillTab(ListRow* row, int activityId);
    void showActivity(int activityId);
    void claim(int activityId, const ActivityReward& tier);
    void onActivityChanged(int activityId);

    ActivityModel m_model;
    int m_firstType = AnyType;
    RecordList<int>* m_tabs = nullptr;   // of the activities' ids
    Label* m_name = nullptr;
    Node* m_detailBox = nullptr;
    ScrollView* m_detail = nullptr;
    std::optional<Point> m_offsetAtClaim;   // for the next detail that is shown
};

#pragma once

#include "ui/Activities/list/ActivityModel.h"
#include "ui/widgets/frames/ScreenFrame.h"
#include "ui/widgets/lists/RecordList.h"

// The activities that the server runs for a time: a tab for each, and the chosen one with its tiers.
class ActivityView : public ScreenFrame
{
public:
    static constexpr int RechargeType = 30;

    bool init() override;
    void excuteSelectActivity(int type);   // the first one of that type, now or when the list comes

private:
    virtual void sendClaim(int activityId, const ActivityReward& tier) = 0;

    void onInitView();
    void addPage();
    void select(const ActivityListData& activity);
    void fillTab(ListRow* row, int activityId);
    void showActivity(int activityId);
    void onActivityChanged(int activityId);

    ActivityModel m_model;
    std::optional<int> m_wantedType;
    RecordList<int>* m_tabs = nullptr;   // of the activities' ids
    Label* m_name = nullptr;
    Node* m_detailBox = nullptr;
    ScrollView* m_detail = nullptr;
};

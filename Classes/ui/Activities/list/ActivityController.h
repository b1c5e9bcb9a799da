#pragma once

#include "ui/Activities/list/ActivityView.h"

// The window of the activities, as it asks the server for them and claims their tiers.
class ActivityController : public ActivityView
{
public:
    static ActivityController* create();
    bool init() override;

private:
    void sendClaim(int activityId, const ActivityReward& tier) override;
};

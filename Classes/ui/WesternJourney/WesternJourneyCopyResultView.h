#pragma once

#include "ui/Copy/results/StageResult.h"

// Tells whether a stage of the western journey was won, and leaves it after a few seconds. Touches pass it.
class WesternJourneyCopyResultView : public StageResult
{
public:
    static WesternJourneyCopyResultView* create();
    bool init() override;
    void setRewardInfo(void* packet);
    bool covers(const Touch*) const override { return false; }

private:
    void leave() override;
};

#pragma once

#include "ui/Copy/results/StageResult.h"

class CReadNetData;

// Tells whether a stage of the western journey was won, and leaves it after a few seconds. Touches pass it.
class WesternJourneyCopyResultView : public StageResult
{
public:
    static WesternJourneyCopyResultView* create();
    bool init() override;
    void setRewardInfo(const CReadNetData& packet);
    bool covers(const Touch*) const override { return false; }

private:
    void leave() override;
};

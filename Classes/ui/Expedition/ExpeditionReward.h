#pragma once

#include "ui/Copy/results/StageResult.h"

class CReadNetData;

// What a stage of the expedition has brought. After a few seconds the hero leaves it.
class ExpeditionReward : public StageResult
{
public:
    static ExpeditionReward* create();
    bool init() override;
    void setReward(const CReadNetData& packet);
};

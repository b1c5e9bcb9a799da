#pragma once

#include "ui/Copy/results/StageResult.h"

class CReadNetData;

// What a stage of the trial land, or a wave of an invasion, has brought. The hero leaves by its button or
// when it has counted down, unless it is closed before.
class TrialslandReward : public StageResult
{
public:
    static TrialslandReward* create();
    bool init() override;

    // One of these fills it.
    void setReward(const CReadNetData& packet) { showAmounts(packet, false); }
    void setRewardGuaiWuRuQing(const CReadNetData& packet) { showAmounts(packet, true); }

    void onEnter() override;
    void update(float) override;

private:
    void showAmounts(const CReadNetData& packet, bool isInvasion);

    UIGButton* m_leave = nullptr;
    int m_countdown = 15;
};

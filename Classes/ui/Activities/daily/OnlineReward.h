#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class ProgressBar;
class TimeLabel;

// The gifts for the time online: five boxes along a bar, and what the next one holds.
class OnlineReward : public DialogFrame
{
public:
    static OnlineReward* create();   // null when all are taken
    bool init() override;

    // In points of the bar, which leaps over each box.
    static int getProgress(int range, int secondsLeft, int rangeMinutes);

private:
    void addBar();
    void showState();
    void showBox(int range);
    void showRewards();
    void showProgress();
    void onRewardTaken();

    Label* m_minutes = nullptr;
    Node *m_rewards = nullptr, *m_boxes = nullptr;
    ProgressBar* m_bar = nullptr;
    TimeLabel* m_timeLeft = nullptr;
    UIGButton* m_takeButton = nullptr;
};

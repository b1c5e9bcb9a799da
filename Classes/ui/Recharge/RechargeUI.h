#pragma once

#include "ui/widgets/frames/ScreenFrame.h"

class ProgressBar;
struct RechargeStuff;

// The rewards for all that the player has recharged: their tiers along a bar, and what the chosen one gives.
class RechargeUI : public ScreenFrame
{
public:
    static RechargeUI* create();
    bool init() override;

private:
    void addRewardBox();
    void addHeadings();
    void addStrip();
    void addTier(Node* strip, int index, const RechargeStuff& tier);

    void onSelectButton(int index);
    void __reSelect() { onSelectButton(m_selected); }
    void __showRewardData(const RechargeStuff& tier);
    void onReceiveButtonUp();

    std::vector<Node*> m_marks;   // of the tiers, shown on the chosen one
    int m_selected = 0;
    Rect m_costTitle;
    ProgressBar* m_bar = nullptr;
    Node *m_rewards = nullptr, *m_claimedMark = nullptr;
    UIGButton* m_claimButton = nullptr;
    Label *m_claimCaption = nullptr, *m_nextTierHint = nullptr;
};

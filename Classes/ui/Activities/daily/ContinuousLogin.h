#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class ClaimRow;
struct Reward;

// The rewards for logging in day after day.
class ContinuousLogin : public DialogFrame
{
public:
    static ContinuousLogin* create();
    bool init() override;
    void close() override;

private:
    void addRow(Node* box, const Reward& reward);
    void onUpdateReward();
    void take(int day);
    void onTaken();

    std::vector<std::pair<int, ClaimRow*>> m_rows;   // with their days
};

void ShowContinousLogin();
void CloseContinousLoginHelper();   // unused

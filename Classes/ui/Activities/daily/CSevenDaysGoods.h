#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class CReadNetData;
class ClaimRow;

// A gift for each of a hero's first seven days.
class CSevenDaysGoods : public DialogFrame
{
public:
    static CSevenDaysGoods* create();   // null when their table is of no use
    bool init() override;

    static bool IsShow();   // a day's gifts wait
    static bool IsShowEffect() { return IsShow(); }

private:
    void showStates();
    void take(int day);
    void onStates();
    void onRefused(const CReadNetData& packet);

    std::vector<ClaimRow*> m_rows;
};

void ShowSevenDaysGoods();

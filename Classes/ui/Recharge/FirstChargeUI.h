#pragma once

#include "ui/widgets/frames/GameWindow.h"

struct RechargeStuff;
struct StrBuff;

// The reward for the player's first recharge ever, or for that of the day. It leads to payment until the
// reward is ready.
class FirstChargeUI : public GameWindow
{
public:
    static FirstChargeUI* create(bool daily);   // null without its layout
    bool init(bool daily);

private:
    void bindButtons();
    void fillRow(int containerTag, const std::vector<StrBuff>& pieces);
    void addRewards(const RechargeStuff& stuff);

    void onChargeBtnEvent();
    void onGetBtnEvent();
    void onTaken(int messageId);

    bool m_daily = false;
};

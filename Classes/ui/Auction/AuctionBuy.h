#pragma once

#include "ui/Auction/AuctionRecords.h"
#include "ui/widgets/frames/DialogFrame.h"

class InputTextField;

// Bids on a sale, or buys it out. It closes as soon as it has asked the server.
class AuctionBuy : public DialogFrame
{
public:
    static AuctionBuy* create(const SaleInfo& sale);
    bool init(const SaleInfo& sale);
    void onEnter() override;
    void onExit() override;

private:
    void addFigures(Point corner);
    void showTime();
    void __update();
    void __okButtonCallBack();     // bids
    void __backButtonCallBack();   // buys out
    bool canPay(int price) const;

    SaleInfo m_sale;
    Label* m_time = nullptr;
    InputTextField* m_amount = nullptr;
};

#pragma once

#include "game/items/Money.h"
#include "ui/Mall/PurchaseDialog.h"

// Asks how many of a VIP offer to buy, and sends whatever the wheels show.
class MallVipZoneBuy : public PurchaseDialog
{
public:
    static MallVipZoneBuy* create();

    void setNeedData(int offerId) { m_offerId = offerId; }
    void setPrice(const Money& currency, int unitPrice);

private:
    void refereshTotalPrice() override { m_total->setText(totalOf(m_unitPrice)); }
    void ensureBuy() override;

    int m_offerId = 0, m_unitPrice = 0;
    Label* m_total = nullptr;
};

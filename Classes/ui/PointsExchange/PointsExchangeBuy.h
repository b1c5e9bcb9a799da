#pragma once

#include "game/items/Money.h"
#include "ui/Mall/PurchaseDialog.h"

// Asks how many of some goods to buy for points and gold, and sends whatever the wheels show.
class PointsExchangeBuy : public PurchaseDialog
{
public:
    static PointsExchangeBuy* create();

    void setNeedData(int goodsId, int exchangeId);
    void setPrice(const Money& currency, int goldPrice, int pointsPrice);

private:
    void refereshTotalPrice() override;
    void ensureBuy() override;

    int m_goodsId = 0, m_exchangeId = 0;
    int m_goldPrice = 0, m_pointsPrice = 0;
    Label *m_goldTotal = nullptr, *m_pointsTotal = nullptr;
};

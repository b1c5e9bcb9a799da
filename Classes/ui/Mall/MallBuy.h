#pragma once

#include "ui/Mall/PurchaseDialog.h"

struct MallData;

// Asks how many of the mall's offers to buy, and sends that if the player can pay. It stays until the server
// agrees.
class MallBuy : public PurchaseDialog
{
public:
    static MallBuy* create();
    bool init() override;

    void setBuyMallCommodity(int mallId) { m_mallIds.push_back(mallId); }
    void initView();   // once it has its offers
    void close() override;

private:
    std::vector<const MallData*> getOffers() const;   // none when one of them has gone
    int64_t getUnitSum() const;

    void refereshTotalPrice() override { m_total->setText(totalOf(getUnitSum())); }
    void ensureBuy() override;
    bool acceptsCount() const override { return getCount() > 0; }

    std::vector<int> m_mallIds;
    Label* m_total = nullptr;
};

int getMallUnitPrice(const MallData& offer);                            // for the player
void requestMallPurchase(const std::vector<int>& mallIds, int count);   // so many of each

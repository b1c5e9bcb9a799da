#pragma once

#include "ui/Auction/OfferList.h"

// One of the player's own lists, which comes whole and is cut into pages here.
class OwnOffers : public OfferList
{
protected:
    bool init(AuctionPanel* panel, const Sales* sales, int secondColumn);
    void __updatePageState();
    void addCells(ListRow* row, const SaleInfo& sale, Label* second, bool isPriceGreen);

private:
    void requestPage(int page) override;

    const Sales* m_sales = nullptr;
    float m_secondX = 0, m_timeX = 0;
};

// What the player sells, with the way to sell more.
class AuctionMySale : public OwnOffers
{
public:
    static AuctionMySale* create(AuctionPanel* panel);
    bool init(AuctionPanel* panel);

private:
    void fillRow(ListRow* row, const MySaleInfo& sale) override;
    void onCancelButtonButton(const MySaleInfo& sale);
    void __auctionExitauction(int result);
};

// What he has bid on.
class AuctionMyAuction : public OwnOffers
{
public:
    static AuctionMyAuction* create(AuctionPanel* panel);
    bool init(AuctionPanel* panel);

private:
    void fillRow(ListRow* row, const AuctionInfo& bid) override;
    void onBuyButtonButton(AuctionInfo bid);
    void __auctionBuyUi(int result);
    void __auctionAuctionUi(int result);
};

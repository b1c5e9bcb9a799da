#pragma once

#include "ui/Auction/AuctionRecords.h"
#include "ui/widgets/lists/RecordList.h"

class AuctionPanel;
class Pager;

// A page of sales over a bar with the pager. Each row begins with the item and ends with the prices and a
// button.
class OfferList : public Node
{
public:
    void scrollToTop() { m_rows->scrollToTop(); }

protected:
    static constexpr int RowsOfAPage = 20;
    static constexpr float RowHeight = 90;

    static float barHeight();   // under the rows, and of the headings
    bool init(AuctionPanel* panel, Size size, float headerHeight, Size row);
    void showPage(Sales sales, int page, int count);

    virtual void requestPage(int page) = 0;
    virtual void fillRow(ListRow* row, const SaleInfo& sale) = 0;

    void addPrices(ListRow* row, const SaleInfo& sale, float toSlot, Color3 color, Color3 priceColor);
    void addButton(ListRow* row, int captionText, Handler<> click);
    void addHint();   // beside the pager

    AuctionPanel* m_panel = nullptr;
    Pager* m_pager = nullptr;

private:
    void createRow(ListRow* row, const SaleInfo& sale);

    RecordList<SaleInfo>* m_rows = nullptr;
};

// What a search has found. It shows the page that it is given, and leaves the asking to its form.
class AuctionBrowseList : public OfferList
{
public:
    static AuctionBrowseList* create(AuctionPanel* panel, const GetSaleInfo* page, Handler<int> request);
    bool init(AuctionPanel* panel, const GetSaleInfo* page, Handler<int> request);
    void updateBrowseList();

private:
    void requestPage(int page) override { m_request(page); }
    void fillRow(ListRow* row, const SaleInfo& offer) override;
    void onbuyButtonButton(const SaleInfo& offer);
    void __auctionBuyUi(int result);
    void __auctionAuctionUi(int result);

    const GetSaleInfo* m_page = nullptr;
    Handler<int> m_request;
};

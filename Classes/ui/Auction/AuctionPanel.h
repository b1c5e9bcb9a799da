#pragma once

#include "net/common/ReadNetData.h"
#include "ui/Auction/AuctionRecords.h"
#include "ui/widgets/frames/ScreenFrame.h"

#include <map>

// The auction house. It keeps what the server says of the sales, and shows the page of the open tab once its
// list has come.
class AuctionPanel : public ScreenFrame
{
public:
    static AuctionPanel* create();
    bool init() override;
    ~AuctionPanel() override;

    const GetSaleInfo& getGetSaleInfo() const { return m_equipment; }
    const GetSaleInfo& getGetSalePropInfo() const { return m_props; }
    const Sales& getGetMySaleInfo() const { return m_mySales; }
    const Sales& getGetAuctionInfo() const { return m_myBids; }

private:
    enum Tab
    {
        Equipment,
        Props,
        MySales,
        MyBids
    };

    void onTab(int tab);
    void askForList();
    void showPage(Tab tab);
    void addPage(Node* page);
    void onList(Tab tab, const CReadNetData& packet);
    void takeOver(Tab tab, const CReadNetData& packet);
    bool readList(Tab tab, const CReadNetData& packet);   // false while a search is unfinished

    void __auctionExitauction(const CReadNetData& packet);
    void __sendAuction(const CReadNetData& packet);
    void __auctionBuy(const CReadNetData& packet);
    void __auctionAuction(const CReadNetData& packet);
    void __auctionSellPanel(EItemType kind);
    void __auctionSellPanelExit() { showSales(true); }
    void showSales(bool shown);
    void __intoBuypanel() { m_isBuying = true; }
    void __exitBuypanel();
    void __update();

    GetSaleInfo m_equipment, m_props;
    Sales m_mySales, m_myBids;
    Tab m_tab = Equipment;
    Node* m_frame = nullptr;
    WeakPtr<Node> m_page, m_sellDialog;
    bool m_isBuying = false;                  // no list is replaced under the dialog
    std::map<Tab, CReadNetData> m_heldBack;   // the lists that came meanwhile
};

#pragma once

#include "game/records/Enumerations.h"
#include "ui/Auction/AuctionRecords.h"
#include "ui/widgets/items/ItemFrame.h"

class AuctionScrollFrame;
class GameWindow;
class InputTextField;
class Label;
class UIGButton;

// Puts an item of the bag up for sale, in the place of the list of the player's sales.
class AuctionSell : public Node, public IItemFrameListener
{
public:
    // A maximum of 0 isn't known yet: then only the server sets a limit.
    static AuctionSell* create(GameWindow* window, const Sales* sales, int maxSales, EItemType kind);
    bool init(GameWindow* window, const Sales* sales, int maxSales, EItemType kind);

    void onClick(ItemFrame* frame) override;
    void onDoubleClick(ItemFrame*) override { __updateItem(nullptr, 0); }

private:
    struct Choice
    {
        int playerItemId = 0, count = 0;
        int sellPrice = 0;   // the fee goes by it
        int64_t leastPrice = 0;
    };

    Rect addCaption(int words, float y);
    void addPrices();
    void addDurations();
    void addFee();
    void addFooter();
    int getFee() const;
    void __updateStorage();
    void __updateItem(ITEM_ATTRIBUTE* item, int count);
    void choose(ITEM_ATTRIBUTE* item, int count);
    void showSales();
    void onStartButtonButton();
    void onHangOnButtonButton();
    void __auctionAuctionUi();
    void onItemGone(const ITEM_ATTRIBUTE& item);

    EItemType m_kind{};
    const Sales* m_sales = nullptr;   // the window's, which come and go meanwhile
    int m_maxSales = 0;
    int m_minutes = 0;
    Choice m_choice;
    Node* m_slot = nullptr;
    AuctionScrollFrame* m_picker = nullptr;
    InputTextField *m_startPrice = nullptr, *m_buyOutPrice = nullptr;
    Label *m_fee = nullptr, *m_salesLabel = nullptr;   // props cost no fee
    UIGButton* m_start = nullptr;
};

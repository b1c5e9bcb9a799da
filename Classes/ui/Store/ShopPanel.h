#pragma once

#include "ui/Store/StoreRows.h"

class NumScrollBox;
struct ITEM_COMMUNICATIONS;
class TabRow;
class Tooltip;
struct StoreData;
struct StoreKind;

// A store beside the bag, at the origin of their window: its goods, and what the player has sold to stores.
// The server decides whether he can pay.
class ShopPanel : public Node
{
public:
    static ShopPanel* create(int storeId = 0);   // null when there is no such store
    bool init(int storeId);
    void onExit() override;

    int getStoreType() const;
    const StoreKind& getKind() const { return *m_kind; }

    void selectAndPrepareSellItem(ArticleContent* goods);   // begins its purchase
    void sellItems(int playerItemId);
    void repurchaseItems(int playerItemId);
    void tipButton1(Tooltip* tooltip);

    void update(float) override { m_goods->updateCells(); }   // a price is red while the player can't pay it

private:
    enum Tab
    {
        Goods,
        BuyBack
    };

    void addLists();
    void addToTutorial();
    int getGuideWindow() const;
    void onActiveNotify(int tab);

    void openPicker(const ArticleContent& goods);
    void closePicker();
    void getPurchaseNumToBuy(const ArticleContent& goods, int count);
    void get_shop_out_sell_item(UIDragButton& goods);

    void get_bag_drag_item(const ITEM_COMMUNICATIONS& dragged);
    void get_bag_sell_item(const ITEM_COMMUNICATIONS& chosen);
    void addSoldItem(ITEM_ATTRIBUTE* item);
    void get_shop_repurchase_add(ITEM_ATTRIBUTE& item);
    void get_shop_repurchase_del(const ITEM_ATTRIBUTE& item);

    const StoreData* m_store = nullptr;
    const StoreKind* m_kind = nullptr;
    TabRow* m_tabs = nullptr;
    ArticleBox *m_goods = nullptr, *m_sold = nullptr;
    TradeBoxController m_goodsRows;
    RepurchaseBoxController m_soldRows;
    WeakPtr<NumScrollBox> m_picker;
    int m_repurchasedId = 0;   // the player's item that he has asked back
};

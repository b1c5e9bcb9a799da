#pragma once

#include "engine/scene/Node.h"
#include "ui/SecretShop/SecretShopModel.h"

class SecretShopController;
class UIGButton;

// The common or the precious goods of the secret shop, with the button that rolls them anew.
class SecretGoodsList : public Node
{
public:
    // The handler gets the hidden highlight of an entry that is touched.
    static SecretGoodsList* create(SecretShopController* shop, SecretGoods::Kind kind, Handler<Node*> chosen);
    bool init(SecretShopController* shop, SecretGoods::Kind kind, Handler<Node*> chosen);

    void showGoods();
    void disableBought();

private:
    bool isCommon() const { return m_kind == SecretGoods::Common; }
    const SecretGoods& getGoods() const;
    void addRerollButton();
    void addEntry(const SecretShopItemData& entry, Point place);

    void onReroll(UIGButton* button);
    void onBuy(const SecretShopItemData& entry);

    SecretShopController* m_shop = nullptr;   // an ancestor
    SecretGoods::Kind m_kind = SecretGoods::Common;
    Handler<Node*> m_chosen;
    std::vector<UIGButton*> m_buyButtons;   // of the entries in sight
};

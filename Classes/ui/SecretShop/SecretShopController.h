#pragma once

#include "engine/scene/Node.h"
#include "ui/SecretShop/SecretShopModel.h"

#include <optional>

class CReadNetData;
class SecretShopView;

// The secret shop in the scene: it talks to the server, and keeps its window up to date. It goes when the
// goods don't come.
class SecretShopController : public Node
{
public:
    static SecretShopController* create();
    bool init() override;

    SecretShopModel& getModel() { return m_model; }

    void reroll(SecretGoods::Kind kind);
    void buy(SecretGoods::Kind kind, int shopId);
    void refreshSecretShop();   // the goods' time is over

private:
    struct Purchase
    {
        SecretGoods::Kind kind;
        int shopId;
    };

    void getSecretShopData(const CReadNetData& packet);
    void onRerolled(SecretGoods::Kind kind, const CReadNetData& packet);
    void secretShopBuyItem(const CReadNetData& packet);

    SecretShopModel m_model;
    SecretShopView* m_view = nullptr;
    std::optional<Purchase> m_purchase;   // that was asked for last, of the present goods
};

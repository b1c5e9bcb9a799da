#pragma once

#include "engine/base/Color.h"

#include <string>
#include <vector>

namespace proto::secretshop
{
class SecretShop;
}

struct SecretShopItemData
{
    int shopId = 0;   // of this entry
    int itemId = 0, num = 0;
    int money = 0;
    bool isBought = false;
};

struct SecretShopLucky
{
    std::string nickname;
    int itemId = 0;
};

struct SecretGoods
{
    enum Kind   // as the server counts them
    {
        Common = 1,   // for silver
        Precious      // for gold
    };

    std::vector<SecretShopItemData> entries;
    int rerollCost = 0;

    bool hasTopQualityLeft() const;   // which a re-roll would throw away
    void markBought(int shopId);
};

// What the secret shop offers until its goods are rolled anew.
struct SecretShopModel
{
    using Message = proto::secretshop::SecretShop;

    SecretGoods common, precious;
    std::vector<SecretShopLucky> luckyList;
    int countDownTime = 0;   // seconds until the server rolls both

    SecretGoods& getGoods(SecretGoods::Kind kind) { return kind == SecretGoods::Common ? common : precious; }
    void readAll(const Message& message);
    bool readReroll(SecretGoods::Kind kind, const Message& message);   // false without goods: the old stay

    static Color3 getItemColor(int itemId);
};

std::string convert10000(int silver);   // large amounts in ten thousands

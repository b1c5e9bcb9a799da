/*
 * Finds what an item costs and tells whether the player's money covers an amount. The mall's offer
 * goes before the item's own silver price, so an item that has both is priced in gold. What is
 * found in neither place keeps the defaults of Price.
 */
#include "ui/Mall/Prices.h"

#include "engine/scene/Sprite.h"
#include "game/tables/ItemTables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/Mall/Mall.h"

namespace
{
struct Price
{
    PriceType type = PriceType::None;
    int amount = -1;
    std::string name = "error";
};

Price priceOf(int itemId)
{
    Mall* mall = World::getInstance()->getMall();
    // Without a mall object the search goes on to the item's own data instead of failing.
    if (const MallData* offer = mall ? mall->getMallDataByItemId(itemId) : nullptr)
    {
        // The lower price needs both a VIP player and an offer that has one: at 100 and 80 for
        // VIP, a member sees 80 and others 100.
        const bool isReduced = player().playerVip.isVip == 1 && offer->hasVipPrice();
        return {PriceType::Mall, isReduced ? offer->vipPrice : offer->price, offer->name};
    }
    if (const BaseProperty_Data* property = getBasePropData(itemId))
        return {PriceType::Silver, property->buyPrice, property->name};
    return {};
}
}

int getPrice(int itemId)
{
    return priceOf(itemId).amount;
}

void addjustPrice(int itemId, PriceType& type, int& price, Sprite*& icon, std::string& name)
{
    const Price found = priceOf(itemId);
    type = found.type;
    price = found.amount;
    name = found.name;
    if (icon) icon->removeFromParent();
    icon = getIconByPriceType(type);
}

Sprite* getIconByPriceType(PriceType type)
{
    if (type == PriceType::None) return nullptr;
    return Sprite::create(type == PriceType::Silver ? "goldIcon.png" : "zijin_iocn.png");
}

bool isEnoughGold(int amount)
{
    return player().gold >= amount;
}

bool isEnoughSilver(int amount)
{
    return player().silver >= amount;
}

bool isEnoughBindGold(int amount)
{
    return player().bindGold >= amount;
}

bool isEnoughBindGoldAndGold(int amount)
{
    // The sum is taken in 64 bits, since two large int balances could overflow together.
    return int64_t(player().bindGold) + player().gold >= amount;
}

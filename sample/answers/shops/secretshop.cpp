/*
 * Keeps a shop of two shelves in the hero's state and sells from what they show. Opening it,
 * rolling a shelf or buying from one works on that one state; after opening or rolling, sendShop
 * sends the whole shop back, while a purchase returns only the gold and silver left. A shelf is a
 * window of ids that moves forward over an endlessly repeated round, so an id alone settles kind,
 * number and price. Opening renews both shelves once the countdown is at zero.
 */
#include "net/MessageIds.h"
#include "proto/SecretShopProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Deadline.h"
#include "sample/world/Goods.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"

#include <set>
#include <span>

// The secret shop. Each roll shows the next goods of its two rounds.
namespace
{
using namespace sample;

constexpr int CommonCost = 20'000, PreciousCost = 20, LuckyBuyers = 17, RoundSeconds = 7'200;
constexpr int CommonRound[] = {2010103, 2050173, 2030102, 2050161, 2010203,
                               2030202, 2020101, 2050160, 2030302};
constexpr int PreciousRound[] = {2050192, 2030103, 2050101, 2030203, 2050189};

struct Shelf
{
    // A view of one of the constant arrays above, which outlive it; the shelf owns no goods.
    std::span<const int> round;
    // How many goods show at once, and the id at which counting starts. The starts lie far apart,
    // so an id belongs to one shelf.
    int size, firstId;
    Currency currency;
    int first = 0;   // of the round; the ids count on

    // The id wraps round the nine common goods: after two rolls the shelf shows ids 8 to 11, which
    // are entries 8, 0, 1 and 2.
    int kindOf(int shopId) const { return round[(shopId - firstId) % round.size()]; }
    int numberOf(int shopId) const { return 1 + shopId % 3; }
    int priceOf(int shopId) const
    {
        return goldValueOf(kindOf(shopId)) * numberOf(shopId) * (currency == Currency::Silver ? 100 : 1);
    }
    bool holds(int shopId) const { return shopId >= firstId + first && shopId < firstId + first + size; }
    void roll() { first += size; }
};

struct Shop
{
    Shelf common{CommonRound, 4, 0, Currency::Silver}, precious{PreciousRound, 2, 1'000'000, Currency::Gold};
    // Ids of both shelves. It needs no clearing on a roll, since the window only moves forward and
    // an old id does not return.
    std::set<int> bought;
    Deadline nextRound{RoundSeconds};

    void renew()
    {
        common.roll();
        precious.roll();
        nextRound.setIn(RoundSeconds);
    }
};

Shop& shop()
{
    return hero().state<Shop>();
}

void list(const Shelf& shelf, auto& entries)
{
    // Starts at the first id on show and stops where holds fails, so the list and the check in buy
    // agree.
    for (int shopId = shelf.firstId + shelf.first; shelf.holds(shopId); ++shopId)
    {
        proto::secretshop::Grocery& entry = *entries.Add();
        entry.set_shopid(shopId);
        entry.set_itemid(shelf.kindOf(shopId));
        entry.set_num(shelf.numberOf(shopId));
        entry.set_money(shelf.priceOf(shopId));
        entry.set_itemstate(shop().bought.contains(shopId));
    }
}

void sendShop(Connection& client, int messageId)
{
    proto::secretshop::SecretShop message;
    list(shop().common, *message.mutable_grocery());
    list(shop().precious, *message.mutable_zhenping());
    for (int index = 0; index < LuckyBuyers; ++index)
    {
        proto::secretshop::LuckDesc& buyer = *message.add_luckdesc();
        buyer.set_playerbaseid(otherPlayers()[index].id);
        buyer.set_nickname(otherPlayers()[index].name);
        // The precious round repeats over the buyers, so buyer 5 has its first entry again; only
        // buyer 12 has a kind of his own.
        buyer.set_itemid(index == 12 ? 2050162 : PreciousRound[index % std::size(PreciousRound)]);
    }
    message.set_grocerycost(CommonCost);
    message.set_zhenpingcost(PreciousCost);
    message.set_refreshtime(shop().nextRound.secondsLeft());
    message.set_remaingold(amountOf(Currency::Gold));
    message.set_remainsilver(amountOf(Currency::Silver));
    client.send(messageId, message);
}

void open(Connection& client, const std::string&)
{
    if (shop().nextRound.secondsLeft() == 0) shop().renew();
    sendShop(client, MessageId::SecretShop);
}

void rollCommon(Connection& client, const std::string&)
{
    // Payment comes first: without it the shelf stays as it is. A paid roll leaves the countdown
    // alone.
    if (!pay(client, Currency::Silver, CommonCost, {MessageId::RefreshCommonGoods, 1})) return;
    shop().common.roll();
    sendShop(client, MessageId::RefreshCommonGoods);
}

void rollPrecious(Connection& client, const std::string&)
{
    if (!payAnyGold(client, PreciousCost, {MessageId::RefreshPreciousGoods, 1})) return;
    shop().precious.roll();
    sendShop(client, MessageId::RefreshPreciousGoods);
}

void rollBoth(Connection& client, const std::string&)
{
    shop().renew();
    sendShop(client, MessageId::SecretShopRefreshed);
}

void buy(Connection& client, const std::string& body)
{
    // With neither value read, kind 0 means the precious shelf, whose ids start at 1,000,000, so
    // id 0 is refused.
    int kind = 0, shopId = 0;
    readTyped(body, kind, shopId);
    const bool isCommon = kind == 1;
    const Shelf& shelf = isCommon ? shop().common : shop().precious;
    if (!shelf.holds(shopId) || shop().bought.contains(shopId))
        return client.refuse({MessageId::BuySecretGoods, 5});

    constexpr Refusal NeedsSilver{MessageId::BuySecretGoods, 2}, NeedsGold{MessageId::BuySecretGoods, 3};
    const Refusals refusals{isCommon ? NeedsSilver : NeedsGold, {MessageId::BuySecretGoods, 4}};
    if (!sell(
            client, shelf.kindOf(shopId), shelf.numberOf(shopId), shelf.currency, shelf.priceOf(shopId),
            refusals))
        return;
    // Marked only after the sale, so that a refused purchase can be tried again.
    shop().bought.insert(shopId);
    client.send(MessageId::BuySecretGoods, typed(amountOf(Currency::Gold), amountOf(Currency::Silver)));
}

const Answers answers{
    {MessageId::SecretShop, open},
    {MessageId::RefreshCommonGoods, rollCommon},
    {MessageId::RefreshPreciousGoods, rollPrecious},
    {MessageId::SecretShopRefreshed, rollBoth},
    {MessageId::BuySecretGoods, buy}};

const Stagings stagings{
    {"secret countdown", [](Connection&, const Words& words) { shop().nextRound.setIn(words.number(0)); }}};
}

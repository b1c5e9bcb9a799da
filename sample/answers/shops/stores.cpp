/*
 * Sells goods for silver or for one of three other means of payment, and lets the hero buy back
 * what he sold. The purchase kind in the request decides where the goods are looked up and who
 * takes the payment: ordinary items go straight to sell, the rest through sellInExchange. Success
 * is answered and counted for quests only after the sale has gone through.
 */
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Goods.h"
#include "sample/world/Items.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"

// The stores of the tables, and buying back what was sold there.
namespace
{
using namespace sample;

// The values arrive in the request, so they must keep their numbers: 3, 4 and 5. Any other value
// means a purchase for silver.
enum PurchaseKind
{
    ForLaier = 3,
    ForWarPoints,
    ForWarSouls
};

constexpr int Laier = 2050125;
constexpr Refusal BagFull{MessageId::BuyItem, 2}, UnknownGoods{MessageId::BuyItem, 3};

// Searches the stores in table order; the first one that has the kind wins. Null if none has it.
const Row* findGoods(const char* tableName, int kind)
{
    for (const Row& store : table(tableName).children)
        if (const Row* goods = store.find(kind, "itemId")) return goods;
    return nullptr;
}

// The item is given before the payment is taken, so a full bag costs nothing.
bool sellForLaier(Connection& client, int kind, int price)
{
    if (countInBag(Laier) < price)
        client.refuse({MessageId::BuyItem, 4});
    else if (!giveItem(client, kind))
        client.refuse(BagFull);
    else
        return takeItem(client, Laier, price);
    return false;
}

bool sellInExchange(Connection& client, const Row& goods, int purchaseKind, int count)
{
    const int kind = goods.number("itemId"), price = goods.number("currencyNum");
    if (purchaseKind == ForLaier) return sellForLaier(client, kind, price);
    if (purchaseKind == ForWarPoints)
        return sell(client, kind, 1, Currency::WarPoints, price, {{MessageId::BuyItem, 6}, BagFull});
    // The count matters only here: with num 5 and count 2 he gets 10 for twice the price.
    return sell(
        client, kind, goods.number("num") * count, Currency::SkillPoints, price * count,
        {{MessageId::BuyItem, 7}, BagFull});
}

void buy(Connection& client, const std::string& body)
{
    static const std::map<int, const char*> tables = {
        {ForLaier, "config/specialStore"},
        {ForWarPoints, "config/arenaStore"},
        {ForWarSouls, "config/zhanhunShop"}};
    int kind = 0, purchaseKind = 0, count = 0;
    readTyped(body, kind, purchaseKind, count);
    const bool isExchange = tables.contains(purchaseKind);
    const Row* goods = isExchange ? findGoods(tables.at(purchaseKind), kind) : rowOfItem(kind);
    // A count below 1 would make the price zero or negative.
    if (!goods || count < 1) return client.refuse(UnknownGoods);

    // Widened before the multiplication: 100,000 times 30,000 would not fit into an int.
    const int64_t silver = int64_t(goods->number("buyPrice")) * count;
    const bool isSold =
        isExchange ? sellInExchange(client, *goods, purchaseKind, count)
                   : sell(client, kind, count, Currency::Silver, silver, {{MessageId::BuyItem, 1}, BagFull});
    if (!isSold) return;
    client.send(MessageId::BuyItem);
    countForQuests(client, PlayerTaskCounter::StorePurchases, kind);
}

void buyBack(Connection& client, const std::string& body)
{
    int id = 0;
    Item* item = readTyped(body, id) ? findItem(id) : nullptr;
    const Row* row = item ? rowOfItem(item->itemid()) : nullptr;
    if (!row) return client.refuse({MessageId::RepurchaseItem, 1});
    // Room is checked before payment, so that nobody pays for an item that cannot move.
    if (!freeCell(Bag)) return client.refuse({MessageId::RepurchaseItem, 2});
    if (!pay(
            client, Currency::Silver, row->number("sellPrice") * item->itemnumber(),
            {MessageId::RepurchaseItem, 3}))
        return;
    moveItem(client, *item, Bag, freeCell(Bag));
    client.send(MessageId::RepurchaseItem);
}

// "sold" N: so many potions wait to be bought back. Before the hero enters.
void stageSold(Connection&, const Words& words)
{
    // The kinds go round in threes, so the fourth is 2010101 again.
    for (int index = 0; index < words.number(0); ++index)
        addItem(hero(), makeItem(2010101 + index % 3, index + 1), BuyBack);
}

// "enhanced goods" KIND LEVEL: into the bag.
void stageEnhanced(Connection& client, const Words& words)
{
    Item item = makeItem(words.number(0));
    item.mutable_playerequipprop()->set_stronglevel(words.number(1));
    giveItem(client, item);
}

const Answers answers{{MessageId::BuyItem, buy}, {MessageId::RepurchaseItem, buyBack}};
const Stagings stagings{{"sold", stageSold}, {"enhanced goods", stageEnhanced}};
}

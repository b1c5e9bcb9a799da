/*
 * Runs an auction house whose stock, clock and ids live in a Market within the hero's state. The
 * lists of wares, own sales and bids first call closeSales, which settles what has run out, and
 * then copy the matching sales into a reply. Bidding, buying out and withdrawing look a sale up by
 * its id and change it only after their checks and any payment; the last two end in handOver,
 * which removes the sale. Starting a sale moves goods from the hero to the front of the market.
 */
#include "engine/base/Clock.h"
#include "game/records/Enumerations.h"
#include "net/MessageIds.h"
#include "proto/AddMySaleProto.pb.h"
#include "proto/GetAuctionProto.pb.h"
#include "proto/GetMySaleProto.pb.h"
#include "proto/GetSaleProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Gifts.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Tables.h"

#include <ranges>

namespace
{
using namespace sample;
using Sale = proto::getSaleProto::SaleInfo;

// A filter field that holds Any does not restrict the search.
constexpr int Equipment = int(EItemType::Equipment), Any = -1, Success = 1, Wool = 2050201, Robe = 120244;
constexpr int NoBuyOut = -1;
constexpr Refusal BidGone{MessageId::Bid, 1}, BidTooDear{MessageId::Bid, 2},
    BuyOutTooDear{MessageId::BuyOut, 1}, BuyOutGone{MessageId::BuyOut, 2},
    NotForSale{MessageId::StartSale, 1};

// The sales of everybody, the newest first.
struct Market
{
    // Stocks 138 pieces of equipment, starting over when the table is shorter, then two Robes and
    // nine other lots. As offer puts each in front, the lots stocked last are listed first.
    Market()
    {
        const auto& equipment = table("config/baseEquip").children;
        for (int i = 0; i < 138; ++i) stock(makeItem(equipment[i % equipment.size()].number("id")), i);
        for (int i : {1, 2}) stock(makeItem(Robe), i);
        for (int i = 0;
             int kind : {2020101, 2020101, 2020101, 2030101, 2030102, 2030201, 2030302, 2060102, Wool})
            stock(makeItem(kind, 5), ++i);
    }

    // The id is one more than the last, so it stays unique even after sales are erased. Callers
    // may go on changing the sale through the reference.
    Sale& offer(const Item& item, const std::string& seller, int price, int buyOut, int minutes)
    {
        Sale& sale = sales.emplace_front();
        sale.set_saleid(++lastId);
        sale.set_name(seller);
        sale.set_auctionprice(price);
        sale.set_maxprice(buyOut);
        sale.set_time(minutes);
        copyByName(item, *sale.mutable_item());
        return sale;
    }

    void stock(const Item& item, int number)
    {
        // Needs an item that the tables know. Number 8 with quality 3 costs 40 * 3 + 1 * 5 = 125.
        const int price = 40 * rowOfItem(item.itemid())->number("quality") + number % 7 * 5;
        // Each fifth number has no buy-out, except for a Robe; number 8 gets 3 * 125 = 375. The
        // time runs from 45 to 2844 minutes, for number 8 45 + 776 = 821.
        offer(
            item, otherPlayers()[number % 9].name, price,
            number % 5 || item.itemid() == Robe ? 3 * price : NoBuyOut, 45 + number * 97 % 2800);
    }

    // The pointer holds until this very sale is erased; null means that there is none with this
    // id.
    Sale* find(int id)
    {
        const auto found = std::ranges::find(sales, id, &Sale::saleid);
        return found == sales.end() ? nullptr : &*found;
    }

    void letTimePass()
    {
        const int minutes = int((wallClockMilliseconds() - clock) / Minute);
        // Advances by whole minutes only, so that the rest counts next time: after 90 seconds one
        // minute passes and 30 seconds stay on the clock.
        clock += minutes * Minute;
        // Stops at 0, the value by which closeSales knows a sale that is over.
        for (Sale& sale : sales) sale.set_time(std::max(sale.time() - minutes, 0));
    }

    static constexpr int64_t Minute = 60'000;
    // A list, because references from offer and pointers from find must survive the adding and
    // erasing of other sales.
    std::list<Sale> sales;
    int lastId = 0, mostSales = 50;
    int64_t clock = wallClockMilliseconds();
};

// Each access first brings the remaining minutes up to date, so there is no timer; time passes
// when somebody looks.
Market& market()
{
    auto& all = hero().state<Market>();
    all.letTimePass();
    return all;
}

// A sale knows its seller by name alone, so the nickname decides.
bool isOwn(const Sale& sale)
{
    return sale.name() == hero().base.nickname();
}

// Ends a sale, whose item goes to the hero.
void handOver(Connection& client, int id)
{
    Item item;
    // The item must be copied before the sale that holds it is erased. The id has to exist, since
    // the result of find is not tested here.
    copyByName(market().find(id)->item(), item);
    std::erase_if(market().sales, [=](const Sale& sale) { return sale.saleid() == id; });
    giveOrMail(client, item);
}

// What is on sale goes to the highest bidder, or back to its seller, when its time is up.
void closeSales(Connection& client)
{
    // Collects the ids first, because handOver erases from the list that this loop walks through.
    std::vector<int> herosOwn;
    for (const Sale& sale : market().sales)
    {
        if (sale.time() > 0) continue;
        // An auctionid of 0 means no bid. The hero's bid on his own sale does not count as sold,
        // so he gets the item back and no gold.
        const bool isSold = sale.auctionid() && sale.auctionid() != hero().id();
        if (isOwn(sale) && isSold) give(client, Currency::Gold, sale.auctionprice());
        if (sale.auctionid() == hero().id() || (isOwn(sale) && !isSold)) herosOwn.push_back(sale.saleid());
    }
    for (int id : herosOwn) handOver(client, id);
    // By now the hero has his items and gold; this drops the sales that concerned others and those
    // he sold.
    std::erase_if(market().sales, [](const Sale& sale) { return sale.time() == 0; });
}

struct Filter
{
    // An item that no table knows passes.
    bool passes(const Row* kind, const char* detailName) const
    {
        if (!kind) return true;
        // Compares one column of the item's row with the wanted value.
        auto fits = [=](int wanted, const char* what) {
            return wanted == Any || wanted == kind->number(what);
        };
        // Both ends of the level range are included, and an empty name fits each item.
        const int level = kind->number("levelFlag");
        return fits(type, "type") && fits(quality, "quality") && fits(detail, detailName) &&
               level >= lowest && level <= highest && kind->text("name").find(name) != std::string::npos;
    }

    int type, quality, lowest, highest, detail;
    std::string name;
};

// The message id chooses at compile time between equipment and other goods, and is also the id of
// the reply.
template <MessageId::Id Id>
void search(Connection& client, const std::string& body)
{
    constexpr int PageSize = 20;
    constexpr bool ForEquipment = Id == MessageId::AuctionEquips;
    int page;
    Filter filter;
    // The fields must be read in the order in which the client sends them. A body that can't be
    // read gets no reply.
    if (!readTyped(
            body, page, filter.type, filter.quality, filter.lowest, filter.highest, filter.detail,
            filter.name))
        return;

    closeSales(client);
    proto::getSaleProto::GetSaleInfo reply;
    int found = 0;
    for (const Sale& sale : market().sales)
    {
        if ((sale.item().itemtype() == Equipment) != ForEquipment) continue;
        // The same field of the request means the occupation for equipment and the subtype for
        // other goods.
        if (!filter.passes(rowOfItem(sale.item().itemid()), ForEquipment ? "occupation" : "subtype"))
            continue;
        // Goes on counting past the wanted page, for the page count needs the total. The 21st
        // match has found = 20, and 20 / 20 + 1 puts it on page 2.
        if (found++ / PageSize + 1 == page) *reply.add_infolist() = sale;
    }
    reply.set_maxauction(market().mostSales);
    reply.set_finishflag(1);
    reply.set_pageno(page);
    // Rounds up: 41 matches make 60 / 20 = 3 pages, and none make 0.
    reply.set_pagecount((found + PageSize - 1) / PageSize);
    client.send(Id, reply);
}

void listSales(Connection& client, const std::string&)
{
    closeSales(client);
    proto::getMySaleProto::GetMySaleInfo reply;
    for (const Sale& sale : market().sales)
    {
        if (!isOwn(sale)) continue;
        auto& own = *reply.add_mysalelist();
        copyByName(sale, own);
        // Becomes 1 once somebody has bid, otherwise 0.
        own.set_auctiontype(sale.auctionid() != 0);
    }
    client.send(MessageId::MySales, reply);
}

// Serves both the hero's request and pushBids, which sends the same list under another id.
template <MessageId::Id Id>
void listBids(Connection& client, const std::string&)
{
    closeSales(client);
    proto::getAuctionProto::GetAuctionInfo reply;
    for (const Sale& sale : market().sales)
        if (sale.auctionid() == hero().id()) copyByName(sale, *reply.add_infolist());
    client.send(Id, reply);
}

// What he has bid on it before counts.
bool payFor(Connection& client, const Sale& sale, int price, Refusal refusal)
{
    // If the hero leads with 100 and now bids 130, he pays 30. After somebody else's bid he pays
    // the full price.
    return pay(
        client, Currency::Gold, price - (sale.auctionid() == hero().id() ? sale.auctionprice() : 0), refusal);
}

void bid(Connection& client, const std::string& body)
{
    int id, amount;
    Sale* sale = readTyped(body, id, amount) ? market().find(id) : nullptr;
    if (!sale) return client.refuse(BidGone);
    // Must come before the setters, since payFor reads the former price and bidder from the sale.
    if (!payFor(client, *sale, amount, BidTooDear)) return;
    sale->set_auctionprice(amount);
    sale->set_auctionid(hero().id());
    client.send(MessageId::Bid, typed(id, amount, sale->time(), Success));
}

void buyOut(Connection& client, const std::string& body)
{
    int id;
    const Sale* sale = readTyped(body, id) ? market().find(id) : nullptr;
    if (!sale) return client.refuse(BuyOutGone);
    if (!payFor(client, *sale, sale->maxprice(), BuyOutTooDear)) return;
    // Erases the sale, so the pointer must not be used from here on; the reply needs just the id.
    handOver(client, id);
    client.send(MessageId::BuyOut, typed(id, Success));
}

void withdraw(Connection& client, const std::string& body)
{
    int id;
    const Sale* sale = readTyped(body, id) ? market().find(id) : nullptr;
    if (!sale || !isOwn(*sale)) return client.send(MessageId::CancelSale, "", 1);
    handOver(client, id);
    client.send(MessageId::CancelSale, typed(id, Success));
}

void sell(Connection& client, const std::string& body)
{
    int id, price, buyOut, minutes, count;
    Item* item = readTyped(body, id, price, buyOut, minutes, count) ? findItem(id) : nullptr;
    if (!item || count < 1 || count > item->itemnumber()) return client.refuse(NotForSale);
    // Equipment costs a tenth of its selling price for each full 720 minutes: at a price of 500,
    // 1440 minutes cost 500 * 2 / 10 = 100. Shorter sales are free, as the division gives 0.
    const int fee = item->itemtype() == Equipment
                        ? rowOfItem(item->itemid())->number("sellPrice") * (minutes / 720) / 10
                        : 0;
    if (!pay(client, Currency::Silver, fee, NotForSale)) return;
    // Copied before takeFrom changes the item in the bag.
    Item sold = *item;
    // The part on sale takes the id of a newly made item, so that it doesn't share one with the
    // rest of the stack.
    sold.set_playeritemid(makeItem(sold.itemid()).playeritemid());
    sold.set_itemnumber(count);
    takeFrom(client, *item, count);
    proto::addMySaleProto::AddMySale reply;
    copyByName(
        market().offer(sold, hero().base.nickname(), price, buyOut, minutes), *reply.mutable_saleinfo());
    client.send(MessageId::StartSale, reply);
}

// "trader" N: so many sales of the hero's own, and as many bids.
void stageTrader(Connection&, const Words& words)
{
    const int count = words.number(0);
    // Comes before the hero's own sales are added; these go to the front, where the bids would
    // otherwise land on them.
    for (Sale& sale : market().sales | std::views::take(count)) sale.set_auctionid(hero().id());
    // Each third sale, beginning with the first, has a bidder, 101; the others have none.
    for (int i = 0; i < count; ++i)
        market()
            .offer(makeItem(110201 + i % 9 * 100), hero().base.nickname(), 20 + i, 90, 600 + i)
            .set_auctionid(i % 3 ? 0 : 101);
}

// More equipment than a page of the picker holds, with a bound piece that is not to be seen there.
void stageWares(Connection& client, const Words&)
{
    for (int i = 0; i < 22; ++i) giveItem(client, makeItem(110101 + i % 10 * 100));
    Item bound = makeItem(110144);
    bound.set_isbind(int(EBindStatus::Bound));
    giveItem(client, bound);
}

// "offer" KIND PRICE: equipment, which the tables needn't know, without a buy-out.
void stageOffer(Connection&, const Words& words)
{
    Item item = makeItem(words.number(0));
    // Set by hand, because search sorts by this type and the tables may not know the kind.
    item.set_itemtype(Equipment);
    // Uses offer rather than stock, which would look up the quality in the tables.
    market().offer(item, otherPlayers().front().name, words.number(1), NoBuyOut, 90);
}

void stageMostSales(Connection&, const Words& words)
{
    market().mostSales = words.number(0);
}

void pushBids(Connection& client, const Words&)
{
    listBids<MessageId::BidsChanged>(client, "");
}

Item makeWool()
{
    Item wool = makeItem(Wool, 20);
    wool.set_isbind(int(EBindStatus::Tradable));
    return wool;
}

void stageWool(Connection& client, const Words&)
{
    giveItem(client, makeWool());
}

// A veteran has the wool from the start; the staging gives it to the hero at a chosen moment.
const Outfit wool([](Hero& hero) {
    if (hero.isVeteran()) addItem(hero, makeWool());
});
const Stagings stagings{{"trader", stageTrader}, {"wares", stageWares},          {"wool", stageWool},
                        {"offer", stageOffer},   {"most sales", stageMostSales}, {"bids changed", pushBids}};
const Answers answers{
    {MessageId::AuctionEquips, search<MessageId::AuctionEquips>},
    {MessageId::AuctionProps, search<MessageId::AuctionProps>},
    {MessageId::MySales, listSales},
    {MessageId::MyBids, listBids<MessageId::MyBids>},
    {MessageId::Bid, bid},
    {MessageId::BuyOut, buyOut},
    {MessageId::CancelSale, withdraw},
    {MessageId::StartSale, sell},
    {MessageId::LeaveAuction, Answers::none}};
}

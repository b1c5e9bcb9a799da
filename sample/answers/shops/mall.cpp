/*
 * Sells goods for gold, or for gold and points, in three shops that share one Purchases record in
 * the hero's state. Offers are not stored: offerOf, vipOfferOf and pointGoodsOf work each one out
 * from its id, once for the list and again for the purchase, so prices and limits come from here
 * and not from the client. A purchase checks its limits, takes payment and gives the goods, then
 * counts the pieces, which lowers what the next offer shows.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/MallActivityProto.pb.h"
#include "proto/MallProto.pb.h"
#include "proto/MallSpecialProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Gifts.h"
#include "sample/world/Goods.h"
#include "sample/world/Hero.h"
#include "sample/world/Tables.h"

#include <sstream>

// The mall with its gift bags and its VIP zone, and the exchange of points. The mall has an offer for
// nearly each item that can lie in the bag, whose id is that of the item.
namespace
{
using namespace sample;

constexpr int ForGold = 1, Props = 1, FirstCurrency = 2990000;
// RepeatedOffers is the step between the mall ids of the same item in the long list; it has to
// exceed the item ids.
constexpr int LongList = 200, Cards = 41, RepeatedOffers = 10'000'000;
constexpr Refusal TooPoor{MessageId::BuyMallItem, 1}, BagsUsedUp{MessageId::BuyMallItem, 4},
    BagsSoldOut{MessageId::BuyMallItem, 5};

struct Purchases
{
    std::map<int, int> bags, vipOffers, pointGoods;   // how many, by their id
    bool hasLongList = false, hasOilstones = false;
};

Purchases& purchases()
{
    return hero().state<Purchases>();
}

// The bags depend on the occupation, which must have its row in the table; the children of the row
// are the bags.
const Row& giftBags()
{
    return *table("config/CheapBag").find(hero().base.occupation(), "ID");
}

std::vector<int> allProps()
{
    constexpr int Oilstones = 20201, PlainOilstone = 2020101, Jewels = 203;   // others sell them for silver
    std::vector<int> kinds;
    // Leaves out the currencies from 2990000 on, the jewels (2030103 / 10,000 = 203), the
    // oilstones (2020101 / 100 = 20201) unless the plain one is staged, and the bags, which
    // listOffers adds itself.
    for (const Row& row : table("config/baseProperty").children)
        if (const int kind = row.number("id");
            kind < FirstCurrency && kind / 10'000 != Jewels &&
            (kind / 100 != Oilstones || (kind == PlainOilstone && purchases().hasOilstones)) &&
            !giftBags().find(kind, "ID"))
            kinds.push_back(kind);
    std::ranges::sort(kinds);
    return kinds;
}

// The mall

proto::mall::MallInfo offerOf(int mallId)
{
    // Takes off the repetition: 22,050,101 is the third offer of item 2050101.
    const int kind = mallId % RepeatedOffers;
    proto::mall::MallInfo offer;
    offer.set_mallid(mallId);
    offer.set_itemid(kind);
    offer.set_malltype(Props);
    offer.set_selltype(ForGold);
    if (const Row* bag = giftBags().find(kind, "ID"))
    {
        // The flag also tells buyOffer that this is a bag with limits.
        offer.set_showflag(1);
        offer.set_price(bag->number("xianJia"));
        // The same count lowers both limits, the daily one and the overall one.
        offer.set_times(bag->number("dayNum") - purchases().bags[kind]);
        offer.set_total(bag->number("allNum") - purchases().bags[kind]);
        return offer;
    }
    offer.set_price(goldValueOf(kind));
    offer.set_initprice(offer.price());
    // The marks follow from the digits of the id, so that they stay the same from list to list.
    // Item 2050102 ends in 02 and has a VIP price, four fifths of the full one: 80 instead of 100.
    offer.set_isvip(kind % 100 == 2);
    offer.set_vipprice(offer.price() * 4 / 5);
    offer.set_hot(kind / 1000 == 2050 && kind % 10 == 1);
    offer.set_recommended(kind % 100 == 3);
    offer.set_promotion(kind % 1000 == 201);
    return offer;
}

void listOffers(Connection& client, const std::string&)
{
    proto::mall::Mall list;
    const std::vector<int> props = allProps();
    const int kinds = int(props.size());
    // The long list goes through the items again until it has 200 offers. With 80 kinds, index 170
    // gives 2 * 10,000,000 plus the id at place 10. In the short list the first part is 0, so the
    // mall id is the item id.
    for (int index = 0; index < (purchases().hasLongList ? LongList : kinds); ++index)
        *list.add_malllist() = offerOf(index / kinds * RepeatedOffers + props[index % kinds]);
    for (const Row& bag : giftBags().children) *list.add_malllist() = offerOf(bag.number("ID"));
    client.send(MessageId::Mall, list);
}

bool buyOffer(Connection& client, int mallId, int count)
{
    const proto::mall::MallInfo offer = offerOf(mallId);
    const bool isBag = offer.showflag() != 0;
    // The smaller limit decides; the refusal then tells whether the overall number or just that of
    // the day is too low.
    if (isBag && std::min(offer.times(), offer.total()) < count)
    {
        client.refuse(offer.total() < count ? BagsSoldOut : BagsUsedUp);
        return false;
    }
    // The VIP price counts from VIP level 3 on. The 64 bits keep the product with the count from
    // overflowing an int.
    const int64_t price = offer.isvip() && vipLevel() >= 3 ? offer.vipprice() : offer.price();
    if (!pay(client, Currency::Gold, price * count, TooPoor)) return false;
    giveOrMail(client, offer.itemid(), count);
    // Counted after the payment, so a refusal uses up none of the limit.
    if (isBag) purchases().bags[mallId] += count;
    return true;
}

void buyOffers(Connection& client, const std::string& body)
{
    std::string idText, countText;
    readTyped(body, idText, countText);
    std::istringstream ids(idText), counts(countText);
    int mallId = 0;
    // Ids and counts come as two parallel lists, and ignore skips the separator. The first refusal
    // ends the purchase, but what was bought before it stays bought. When the ids run out, mallId
    // keeps its last value, which the reply names.
    for (int count; ids >> mallId && counts >> count; ids.ignore(), counts.ignore())
        if (!buyOffer(client, mallId, count)) return;
    client.send(MessageId::BuyMallItem, typed(mallId, offerOf(mallId).times(), offerOf(mallId).total()));
}

// The cards of the VIP zone and of the exchange count from 1.

int kindOnCard(int id)
{
    constexpr int Kinds[] = {2050102, 2050101, 2030103, 2050191, 2010302, 2030203, 2050173, 2030303, 2050162};
    // Card 10 shows the first kind again, as 9 % 9 = 0. The cast keeps the index from being
    // negative for id 0.
    return Kinds[unsigned(id - 1) % std::size(Kinds)];
}

proto::mallActivity::MallActivityInfo vipOfferOf(int id)
{
    constexpr int64_t Day = 86'400'000;
    proto::mallActivity::MallActivityInfo offer;
    offer.set_mallactivityid(id);
    offer.set_itemid(kindOnCard(id));
    offer.set_initprice(goldValueOf(offer.itemid()));
    // Card 4 has 4 % 3 = 1 and costs 60 percent of the full price. The description below must use
    // the same remainder: 30 + 10 = 40% off.
    offer.set_rebateprice(offer.initprice() * (7 - id % 3) / 10);
    // Counted from now, so an offer is always two days old and has five to go.
    offer.set_starttime(wallClockMilliseconds() - 2 * Day);
    offer.set_endtime(wallClockMilliseconds() + 5 * Day);
    // Runs through the grades 2, 4, 6, 8 and 0; card 7 needs 14 % 10 = 4.
    offer.set_vipgrade(id * 2 % 10);
    offer.set_state(id % 4);
    offer.set_maxnubplayer(20 - purchases().vipOffers[id]);
    offer.set_maxnubday(5 - purchases().vipOffers[id]);
    offer.set_describe(std::to_string(30 + id % 3 * 10) + "% off, this week only");
    return offer;
}

void listVipOffers(Connection& client, const std::string&)
{
    proto::mallActivity::MallActivity list;
    for (int id = 1; id <= Cards; ++id) *list.add_malllist() = vipOfferOf(id);
    client.send(MessageId::VipZone, list);
}

void buyVipOffer(Connection& client, const std::string& body)
{
    std::string idText, countText;
    readTyped(body, idText, countText);
    // Text that is no number becomes 0, and a count of 0 is refused below.
    const int id = std::atoi(idText.c_str()), count = std::atoi(countText.c_str());
    const auto offer = vipOfferOf(id);
    if (offer.vipgrade() > vipLevel()) return client.refuse({MessageId::BuyVipZoneItem, 2});
    // Testing the daily limit is enough: it is always 15 below the one per player.
    if (count < 1 || count > offer.maxnubday()) return client.refuse({MessageId::BuyVipZoneItem, 4});
    const Refusals refusals{{MessageId::BuyVipZoneItem, 7}, {MessageId::BuyVipZoneItem, 5}};
    if (!sell(client, offer.itemid(), count, Currency::Gold, offer.rebateprice() * count, refusals)) return;
    purchases().vipOffers[id] += count;
    // The offer dates from before the purchase, so the count is taken off here.
    client.send(MessageId::BuyVipZoneItem, typed(offer.maxnubplayer() - count, offer.maxnubday() - count));
}

constexpr int PiecesForPoints = 2, NoLimit = -1;

proto::mallSpecial::MallSpecialInfo pointGoodsOf(int id)
{
    proto::mallSpecial::MallSpecialInfo goods;
    goods.set_id(id);
    // Written as kind and number, for card 1 "2050102,2".
    goods.set_goods(std::to_string(kindOnCard(id)) + "," + std::to_string(PiecesForPoints));
    goods.set_initprice(PiecesForPoints * goldValueOf(kindOnCard(id)));
    goods.set_score(30 + 10 * id);
    goods.set_price(goods.initprice() / 4);
    // Each third card is unlimited; the others allow 10 purchases. Card 4 costs 30 + 40 = 70
    // points besides its gold.
    goods.set_limited(id % 3 == 0 ? NoLimit : 10 - purchases().pointGoods[id]);
    return goods;
}

void listPointGoods(Connection& client, const std::string&)
{
    proto::mallSpecial::MallSpecial list;
    for (int id = 1; id <= Cards; ++id) *list.add_mallspeciallist() = pointGoodsOf(id);
    client.send(MessageId::PointsShop, list);
}

void sendPoints(Connection& client, const std::string&)
{
    client.send(MessageId::ActivityPoints, typed(hero().holidayPoints));
}

void buyWithPoints(Connection& client, const std::string& body)
{
    int id = 0, exchange = 0, count = 1;
    readTyped(body, id, exchange, count);
    const auto goods = pointGoodsOf(id);
    if (count < 1 || (goods.limited() != NoLimit && count > goods.limited()))
        return client.refuse({MessageId::BuyWithPoints, 5});
    // Tested before sell takes the gold; the points go only after sell has succeeded, so a refusal
    // costs nothing.
    if (hero().holidayPoints < goods.score() * count) return client.refuse({MessageId::BuyWithPoints, 1});
    if (!sell(
            client, kindOnCard(id), PiecesForPoints * count, Currency::Gold, goods.price() * count,
            {{MessageId::BuyWithPoints, 2}, {MessageId::BuyWithPoints, 3}}))
        return;
    hero().holidayPoints -= goods.score() * count;
    purchases().pointGoods[id] += count;
    client.send(
        MessageId::BuyWithPoints, typed(id, 10 - purchases().pointGoods[id]));   // also without a limit
    sendPoints(client, "");
}

const Answers answers{
    {MessageId::Mall, listOffers},
    {MessageId::BuyMallItem, buyOffers},
    {MessageId::VipZone, listVipOffers},
    {MessageId::BuyVipZoneItem, buyVipOffer},
    {MessageId::PointsShop, listPointGoods},
    {MessageId::ActivityPoints, sendPoints},
    {MessageId::BuyWithPoints, buyWithPoints}};

const Stagings stagings{
    {"long mall", [](Connection&, const Words&) { purchases().hasLongList = true; }},
    {"oilstones in the mall", [](Connection&, const Words&) { purchases().hasOilstones = true; }}};
}

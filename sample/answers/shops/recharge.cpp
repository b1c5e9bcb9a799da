/*
 * Hands out rewards for recharging and lists what can be bought for money. The Recharges in the
 * hero's state hold the total and what has been claimed; claimTier and claimDaily test them and
 * return 0 or an error code, which their callers send along with the reply. On entering, the
 * client is sent the total and any open offers.
 */
#include "net/MessageIds.h"
#include "proto/PayPlatProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Goods.h"
#include "sample/world/Hero.h"
#include "sample/world/Tables.h"

// The rewards for recharges, and what real money would buy. The veteran has recharged, and claimed nothing.
namespace
{
using namespace sample;
using namespace std::string_literals;

constexpr int TooLow = 1, Taken = 2, NoRoom = 3;
// The same text is shown in the offer, checked for room and given, so the three can't differ.
const std::string DailyGift = "2010103,20#2010203,20#2020101,25#2050173,3#2010301,5#2990001,10000";

struct Recharges
{
    // The total starts from the VIP score that the hero already has.
    explicit Recharges(Hero& hero) : total(hero.base.playervip().vipscore()) {}

    int total;
    int tiersClaimed = 0;   // a bit for each, from the first recharge on
    bool dailyClaimed = false;
};

Recharges& recharges()
{
    return hero().state<Recharges>();
}

const Row* findTier(int id)
{
    return table("config/recharge").child("accumulation")->find(id);
}

std::string giftOf(const Row& tier)
{
    return tier.find(hero().base.occupation(), "occupation")->text("equip");
}

void sendTotal(Connection& client)
{
    const int claimed = recharges().tiersClaimed;
    // The lowest bit is the first recharge, and the others move down by one: 5, binary 101, is
    // sent as 1 and 2.
    client.send(MessageId::FirstRecharge, typed(double(recharges().total), claimed & 1, claimed >> 1));
}

void sendOffers(Connection& client)
{
    // These are copies; a claim has to go through recharges().
    const auto [total, claimed, dailyClaimed] = recharges();
    if (!hero().isVeteran()) return;

    // An offer is shown even before any recharge, but is then marked as not ready.
    const int isReady = total > 0;
    if (!(claimed & 1))
        client.send(
            MessageId::FirstRecharge, typed(
                                          isReady, 888, "normal#Recharge any amount for"s,
                                          "big#A hero's welcome"s, giftOf(*findTier(0))));
    if (!dailyClaimed)
        client.send(
            MessageId::DailyRecharge,
            typed(isReady, "normal#Recharge today for"s, "big#The gift of the day"s, DailyGift));
}

int claimTier(Connection& client, int id)
{
    const Row* tier = findTier(id);
    if (!tier || recharges().total < tier->number("money")) return TooLow;
    // With 5 claimed, 5 >> 2 & 1 is 1, so tier 2 is taken. Ids without a tier have already left
    // above, before they are used for a shift.
    if (recharges().tiersClaimed >> id & 1) return Taken;
    // Tested before the bit is set, so that a hero with a full bag can claim later.
    if (!hasRoomFor(giftOf(*tier))) return NoRoom;
    recharges().tiersClaimed |= 1 << id;
    giveGoods(client, giftOf(*tier));
    return 0;
}

int claimDaily(Connection& client)
{
    if (recharges().total == 0) return TooLow;
    if (!hasRoomFor(DailyGift)) return NoRoom;
    // Tests and sets the flag in one step. It must follow the test for room, or a full bag would
    // cost the hero his gift.
    if (std::exchange(recharges().dailyClaimed, true)) return Taken;
    giveGoods(client, DailyGift);
    return 0;
}

void answerTier(Connection& client, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    // Claimed before the reply is put together, so the bits sent already include this tier.
    const int error = claimTier(client, id);
    client.send(MessageId::RechargeReward, typed(recharges().tiersClaimed >> 1), error);
}

// An item's id is its price.
void listPayItems(Connection& client, const std::string&)
{
    proto::payPlat::PayPlat list;
    for (int index = 0; int price : {1, 5, 10, 30, 100, 20, 50})
    {
        // Read before the index is raised below, so the last two prices, 20 and 50, are the
        // special ones.
        const bool isSpecial = index >= 5;
        proto::payPlat::PayPlatInfo& item = *list.add_payplatlist();
        item.set_id(price);
        item.set_money(price);
        item.set_gold(60 * price);
        // The icons go from 1 to 4, and the remaining items keep 4.
        item.set_icon(std::min(++index, 4));
        item.set_description("for " + std::to_string(price) + ".00");
        // Counts full tens: 30 gives 3 * 50 = 150, the special 20 gives 2 * 200 = 400, and 1 or 5
        // give 0.
        item.set_rebate(std::to_string(price / 10 * (isSpecial ? 200 : 50)));
        item.set_tab(isSpecial ? "This week" : "Always");
        item.set_isspecial(isSpecial ? "1" : "");
    }
    client.send(MessageId::PayList, list);
}

void beginPayment(Connection& client, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    // As the id is the price, it is sent back as the amount without a lookup.
    client.send(MessageId::AreaPayment, typed(id, double(id)));
}

// "recharged" TOTAL
void stageTotal(Connection& client, const Words& words)
{
    // Sets the total but keeps the claims, then repeats what is otherwise sent on entering, so the
    // client sees the change at once.
    recharges().total = words.number(0);
    sendTotal(client);
    sendOffers(client);
}

const OnEnter total(OnEnter::AnyTime, sendTotal);
const OnEnter offers(OnEnter::Data, sendOffers);
const Answers answers{
    {MessageId::RechargeReward, answerTier},
    {MessageId::FirstRechargeReward,
     [](Connection& client, auto&) {
         // The first recharge is tier 0 and follows the same rules as the others.
         client.send(MessageId::FirstRechargeReward, "", claimTier(client, 0));
     }},
    {MessageId::DailyRechargeReward,
     [](Connection& client, auto&) { client.send(MessageId::DailyRechargeReward, "", claimDaily(client)); }},
    {MessageId::PayList, listPayItems},
    {MessageId::AreaPayment, beginPayment}};
const Stagings stagings{{"recharged", stageTotal}};
}

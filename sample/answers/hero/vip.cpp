/*
 * Sells VIP membership by the term and one gift for each VIP level. The table of levels and gifts
 * goes to the client as the hero enters; his own state follows on request and after a change. The
 * membership lives in the hero's base record, while the gifts already bought are kept apart in
 * Gifts. Both are joined in sendState.
 */
#include "net/MessageIds.h"
#include "proto/ConfigProto.pb.h"
#include "proto/UpdatePlayerVipProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Goods.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"

// The VIP levels with their gifts, and the terms of membership.
namespace
{
using namespace sample;

constexpr int Scores[] = {100,    500,    1'000,  2'500,  5'000,   8'000,  12'000,
                          20'000, 30'000, 50'000, 80'000, 120'000, 200'000};
// A month is 30 days in seconds, the unit of the time left.
constexpr int Levels = std::size(Scores), Classes = 3, Month = 30 * 86'400;

constexpr struct Term
{
    int months, price;
} Terms[] = {{1, 288}, {3, 788}, {6, 1388}};   // by their code, from 1

struct Gifts
{
    // Level 3 is the bit of value 8; the lowest bit stays unused.
    int bought = 0;   // a bit for each level
};

int giftPrice(int level)
{
    return 100 * level - 12;
}

std::string giftOf(int level, int occupation)
{
    // Goods are written as kind,count and joined by #. The digits after the number multiply it:
    // level 2 for occupation 1 gives "2030102,2#2020101,20#2050101,2#2990001,20000".
    const std::string number = std::to_string(level), jewel = std::to_string(2030002 + 100 * occupation);
    return jewel + "," + number + "#2020101," + number + "0#2050101," + number + "#2990001," + number +
           "0000";
}

void sendLevels(Connection& client)
{
    proto::config::Config config;
    for (int level = 1; level <= Levels; ++level)
    {
        proto::config::VipConfig& row = *config.add_vip();
        row.set_level(level);
        row.set_scroe(Scores[level - 1]);
        for (int occupation = 1; occupation <= Classes; ++occupation)
        {
            proto::config::VipConfigBag& bag = *row.add_bag();
            // The price depends on the level alone; the occupation changes only the jewel.
            bag.set_gold(giftPrice(level));
            bag.set_goods(giftOf(level, occupation));
            bag.set_occupation(occupation);
        }
    }
    client.send(MessageId::VipTable, config);
}

void sendState(Connection& client)
{
    proto::updatePlayerVip::UpdatePlayerVip state;
    copyByName(hero().base.playervip(), state);
    state.set_vipbagrecord(hero().state<Gifts>().bought);
    client.send(MessageId::VipState, state);
}

void buyGift(Connection& client, const std::string& body)
{
    int level = 0;
    readTyped(body, level);
    int& bought = hero().state<Gifts>().bought;
    const std::string gift = giftOf(level, hero().base.occupation());
    if (level > vipLevel()) return client.refuse({MessageId::BuyShopGoods, 3});
    // A level below 1 is ruled out before it is used as a shift. Room is checked before payment,
    // so no gold goes for a gift that does not fit.
    if (level < 1 || bought >> level & 1 || !hasRoomFor(gift))
        return client.refuse({MessageId::BuyShopGoods, 1});
    if (!pay(client, Currency::Gold, giftPrice(level), {MessageId::BuyShopGoods, 2})) return;
    bought |= 1 << level;
    giveGoods(client, gift);
    client.send(MessageId::BuyShopGoods);
    sendState(client);
}

template <MessageId::Id Id>
void buyTerm(Connection& client, const std::string& body)
{
    int code = 0;
    std::string receiver;
    readTyped(body, code, receiver);
    if (!receiver.empty() && !findPlayer(receiver)) return client.refuse({MessageId::BuyVip, 3});
    // Codes out of range fall to the nearest term: 0 gives one month, 9 gives six. Code 2 is
    // Terms[1], three months for 788.
    const Term& term = Terms[std::clamp(code, 1, int(std::size(Terms))) - 1];
    if (!pay(client, Currency::Gold, term.price, {Id, 1})) return;
    if (receiver.empty())
    {
        auto& vip = *hero().base.mutable_playervip();
        // A hero without a level gets the first; a higher one is kept.
        vip.set_level(std::max(vip.level(), 1));
        // The term is added to what is left: ten days and one month make 3,456,000 seconds.
        vip.set_leftsecond(vip.leftsecond() + term.months * Month);
        sendState(client);
    }
    client.send(Id, typed(receiver));
}

void stageLevel(Connection& client, const Words& words)
{
    auto& vip = *hero().base.mutable_playervip();
    vip.set_level(words.number(0));
    // Level 0 also ends the time; a higher one gets a fresh month.
    vip.set_leftsecond(vip.level() > 0 ? Month : 0);
    sendState(client);
}

const OnEnter push(OnEnter::Data, sendLevels);
const Answers answers{
    {MessageId::VipState, [](Connection& client, auto&) { sendState(client); }},
    {MessageId::BuyShopGoods, buyGift},
    {MessageId::BuyVip, buyTerm<MessageId::BuyVip>},
    {MessageId::RenewVip, buyTerm<MessageId::RenewVip>}};
const Stagings stagings{{"vip", stageLevel}};
}

/*
 * Reads and changes the hero's currencies, with a notice to the client for each change. Two of
 * them are plain members of Hero, the others sit in his record and are reached through Pockets.
 * Every change ends in setAmount: give adds to the present amount, and pay checks the price and
 * then gives a negative amount.
 */
#include "sample/world/Purse.h"

#include "net/MessageIds.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"

namespace sample
{
namespace
{
using Base = proto::playerbase::PlayerBase;

// The currencies of the hero's record, in their order.
constexpr struct
{
    int (Base::*get)() const;
    void (Base::*set)(int);
    // The message that carries the new amount to the client.
    MessageId::Id notice;
} Pockets[] = {
    {&Base::silver, &Base::set_silver, MessageId::Silver},
    {&Base::gold, &Base::set_gold, MessageId::Gold},
    {&Base::bindgold, &Base::set_bindgold, MessageId::BoundGold},
    {&Base::power, &Base::set_power, MessageId::Energy},
    {&Base::techpoint, &Base::set_techpoint, MessageId::SkillPoints},
    {&Base::stone, &Base::set_stone, MessageId::RerollStones},
    {&Base::starstone, &Base::set_starstone, MessageId::StarStones}};

int* arenaPocket(Currency currency)
{
    // Honour and war points have no entry in Pockets, so callers must ask here before they use a
    // currency as its index.
    if (currency == Currency::Honour) return &hero().honour;
    return currency == Currency::WarPoints ? &hero().warPoints : nullptr;
}

bool refuse(Connection& client, Refusal refusal)
{
    // An empty refusal sends nothing. The result is false either way, so that callers can return
    // it directly.
    if (refusal) client.refuse(refusal);
    return false;
}

template <Currency Staged>
void stage(Connection& client, const Words& words)
{
    setAmount(client, Staged, words.number(0));
}

void stagePoor(Connection& client, const Words&)
{
    for (Currency money : {Currency::Silver, Currency::Gold, Currency::BoundGold})
        setAmount(client, money, 0);
}

const Stagings stagings{
    {"poor", stagePoor},
    {"silver", stage<Currency::Silver>},
    {"gold", stage<Currency::Gold>},
    {"bound gold", stage<Currency::BoundGold>},
    {"energy", stage<Currency::Energy>},
    {"skill points", stage<Currency::SkillPoints>},
    {"reroll stones", stage<Currency::RerollStones>},
    {"star stones", stage<Currency::StarStones>},
    {"honour", stage<Currency::Honour>},
    {"war points", stage<Currency::WarPoints>}};
}

int amountOf(Currency currency)
{
    if (const int* points = arenaPocket(currency)) return *points;
    const auto& pocket = Pockets[int(currency)];
    return (hero().base.*pocket.get)();
}

void setAmount(Connection& client, Currency currency, int amount)
{
    if (int* points = arenaPocket(currency))
    {
        *points = amount;
        // One notice holds both points, whichever of them has changed.
        client.send(MessageId::WarPoints, typed(hero().warPoints, 0, hero().honour));
        return;
    }
    const auto& pocket = Pockets[int(currency)];
    (hero().base.*pocket.set)(amount);
    client.send(pocket.notice, typed(amount));
}

void give(Connection& client, Currency currency, int amount)
{
    // Added in 64 bits and capped, so 2,000,000,000 and 500,000,000 make 2,147,483,647 instead of
    // overflowing.
    setAmount(client, currency, int(std::min<int64_t>(INT32_MAX, int64_t(amountOf(currency)) + amount)));
}

bool pay(Connection& client, Currency currency, int64_t price, Refusal refusal)
{
    if (price < 0 || price > amountOf(currency)) return refuse(client, refusal);
    // The price is no more than the amount held, so it fits an int. A price of 0 succeeds without
    // a notice.
    if (price) give(client, currency, -int(price));
    return true;
}

bool payAnyGold(Connection& client, int64_t price, Refusal refusal)
{
    const int64_t bound = std::min<int64_t>(price, amountOf(Currency::BoundGold));
    // Both kinds are checked before either is taken, so bound gold isn't spent on a purchase that
    // then fails.
    if (price < 0 || price - bound > amountOf(Currency::Gold)) return refuse(client, refusal);
    // Bound gold goes first: a price of 20 with 15 bound takes those 15 and 5 gold.
    return pay(client, Currency::BoundGold, bound) && pay(client, Currency::Gold, price - bound);
}
}

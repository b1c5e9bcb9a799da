/*
 * Turns gold into silver a limited number of times, with limits, prices and yields read from the
 * sections of one table. The uses so far are kept in the hero's state; usesLeft and priceOf build
 * on them. A single use and a batch both end in transmute, which checks, charges, counts and pays
 * out in this order.
 */
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Goods.h"
#include "sample/world/Hero.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"

// The alchemist, who goes by the game's table.
namespace
{
using namespace sample;

// A price of RisingPrice in the table stands for one that grows with each use, not for a fixed
// price.
constexpr int RisingPrice = 2, LevelForBatches = 5, AssistantActivity = 107;

struct Furnace
{
    int used = 0;
};

const Row& rules(const char* section)
{
    return *table("config/metallurgy").child(section);
}

// Both bounds are included. A number outside all rows gets the last one, so the section must not
// be empty.
const Row& rowAround(int number, const char* section, const char* low, const char* high)
{
    for (const Row& row : rules(section).children)
        if (row.number(low) <= number && number <= row.number(high)) return row;
    return rules(section).children.back();
}

int usesLeft()
{
    const Row* level = rules("times").find(vipLevel(), "lv");
    // A VIP level without a row allows no uses.
    return (level ? level->number("time") : 0) - hero().state<Furnace>().used;
}

int priceOf(int use)
{
    const Row& row = rowAround(use, "spendgold", "minTimes", "maxTimes");
    const int price = row.number("bindgold");
    // In a row that starts at use 3, use 5 costs 2 * (5 - 3 + 1) = 6.
    return price == RisingPrice ? price * (use - row.number("minTimes") + 1) : price;
}

void sendState(Connection& client)
{
    client.send(MessageId::Alchemist, typed(usesLeft(), 1.0));
}

// Callers must not ask for more uses than are left, since only the first is tested here.
template <MessageId::Id Id>
void transmute(Connection& client, int uses)
{
    if (usesLeft() < 1) return client.refuse({Id, 1});
    int& used = hero().state<Furnace>().used;
    int price = 0;
    // Prices differ from use to use: after 2 uses, a batch of 3 adds up the prices of uses 3, 4
    // and 5.
    for (int use = used + 1; use <= used + uses; ++use) price += priceOf(use);
    if (!payAnyGold(client, price, {Id, 2})) return;

    const int silver = uses * rowAround(hero().level(), "addmoney", "minLevel", "maxLevel").number("money");
    used += uses;
    give(client, Currency::Silver, silver);
    client.send(Id, typed(usesLeft(), silver));
    countForQuests(client, PlayerTaskCounter::Alchemy);
    countForAssistant(client, AssistantActivity);
}

void transmuteBatch(Connection& client, const std::string& body)
{
    int count = 0;
    readTyped(body, count);
    if (vipLevel() < LevelForBatches) return client.refuse({MessageId::AlchemyAtOnce, 4});
    // A count of 0 or less means as many as are left; with none left, transmute refuses.
    transmute<MessageId::AlchemyAtOnce>(client, count > 0 ? std::min(count, usesLeft()) : usesLeft());
}

const OnEnter push(OnEnter::Data, sendState);
const Answers answers{
    {MessageId::Alchemist, [](Connection& client, auto&) { sendState(client); }},
    {MessageId::AlchemyOnce, [](Connection& client, auto&) { transmute<MessageId::AlchemyOnce>(client, 1); }},
    {MessageId::AlchemyAtOnce, transmuteBatch}};
}

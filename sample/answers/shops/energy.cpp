#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Goods.h"
#include "sample/world/Hero.h"
#include "sample/world/Quests.h"

// How much energy a hero holds at most, how much comes back in a minute, and how often he may buy more today:
// once for each VIP level.
namespace
{
using namespace sample;

constexpr int Price = 20, Gain = 40, MostEnergy = 200, GainInMinute = 5, AssistantActivity = 102;

struct Purchases
{
    int today = 0;
};

int purchasesLeft()
{
    return std::max(vipLevel() - hero().state<Purchases>().today, 0);
}

void sendEnergyPurchases(Connection& client)
{
    client.send(MessageId::EnergyPurchases, typed(purchasesLeft(), Price, Gain, MostEnergy));
}

void buy(Connection& client, const std::string&)
{
    if (purchasesLeft() == 0) return client.refuse({MessageId::BuyEnergy, 1});
    if (amountOf(Currency::Energy) >= MostEnergy) return client.refuse({MessageId::BuyEnergy, 3});
    if (!payAnyGold(client, Price, {MessageId::BuyEnergy, 2})) return;
    ++hero().state<Purchases>().today;
    give(client, Currency::Energy, Gain);
    sendEnergyPurchases(client);
    client.send(MessageId::BuyEnergy);
    countForAssistant(client, AssistantActivity);
}

void recover(Connection& client)
{
    client.later(60, [&client] {
        const int missing = MostEnergy - amountOf(Currency::Energy);
        if (missing > 0) give(client, Currency::Energy, std::min(missing, GainInMinute));
        recover(client);
    });
}

// "energy bought" N: so often today, of which the client is not told.
void stageBought(Connection&, const Words& words)
{
    hero().state<Purchases>().today = words.number(0);
}

const OnEnter push(OnEnter::Data, [](Connection& client) {
    sendEnergyPurchases(client);
    recover(client);
});
const Answers answers{{MessageId::BuyEnergy, buy}};
const Stagings stagings{{"energy bought", stageBought}};
}

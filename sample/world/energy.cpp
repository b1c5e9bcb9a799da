#include "net/MessageIds.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"

// How much energy a hero holds at most, and how often he may buy more today: once for each VIP level.
namespace
{
using namespace sample;

constexpr int Price = 20, Gain = 40, MostEnergy = 200;

void tellEnergyPurchases(Connection& client)
{
    client.send(MessageId::EnergyPurchases, typed(hero().base.playervip().level(), Price, Gain, MostEnergy));
}

const OnEnter push(OnEnter::Data, tellEnergyPurchases);
}

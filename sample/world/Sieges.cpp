/*
 * Answers the client's requests about the cities that armies bid for and fight over. The handlers
 * work on one list of cities in the hero's state, so a bid that takeBid accepts shows in the next
 * description or list of battlefields. Whether the hero's army besieges a city isn't stored:
 * besiegedCity derives it from the highest bidders whenever it is asked. The stagings change the
 * same state, and so reach the client by the ordinary answers.
 */
#include "sample/world/Sieges.h"

#include "net/MessageIds.h"
#include "proto/GetBattlefieldProto.pb.h"
#include "proto/GetHostCityListProto.pb.h"
#include "proto/GetManorProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Army.h"

namespace sample
{
namespace
{
constexpr int BidStep = 20000;
const Banner Ravens{2001, "Night Ravens"}, Blades{2002, "Red Blades"}, Guard{2003, "Dawn Guard"};

// The values follow the order of City's fields: id, name, level, holder, bidder, bid, period.
// Whoever leaves out the period gets Bidding. Millford's holder is read from the army's record
// when a Realm is made.
struct Realm
{
    std::vector<City> cities{
        {1, "Highcrown", 3, Blades, Ravens, 350000},
        {2, "Frostgate", 2, Ravens, Guard, 120000},
        {3, "Eastwatch", 1},
        {4, "Millford", 2, herosBanner(), Blades, 140000},
        {5, "Gullport", 1, Guard, Ravens, 60000, City::Fighting},
        {6, "Fenford", 1, {}, {}, 0, City::BeforeBidding},
        {7, "Kingsmoor", 3, Guard, Blades, 410000},
        {8, "Oakhollow", 2},
        {9, "Reedham", 1, {}, Guard, 50000},
        {10, "Thornby", 1, Blades, Ravens, 70000}};
    bool hasNoFields = false;   // staged: they are open, and there are none
};

Realm& realm()
{
    return hero().state<Realm>();
}

int startingPriceOf(const City& city)
{
    // Level 1 starts at 50000, level 3 at 150000.
    return 50000 * city.level;
}

// The hero's army has its strength in its own record; the others are looked up by name, not id, so
// a banner must be spelt as in rivalArmies(). The empty banner and unknown names give 0.
int powerOf(const Banner& banner)
{
    if (banner.id && banner.id == herosBanner().id) return armyRecord().armyfight();
    const auto rivals = rivalArmies();
    const auto rival = std::ranges::find(rivals, banner.name, &proto::getArmy::Army::name);
    return rival == rivals.end() ? 0 : rival->armyfight();
}

void sendState(Connection& client, const std::string&)
{
    const std::string bidsFrom = "1-08:00", bidsUntil = "5-20:00", battleFrom = "6-20:00",
                      battleUntil = "6-21:00";
    const int areFieldsOpen = besiegedCity() || realm().hasNoFields;
    client.send(MessageId::Siege, typed(areFieldsOpen, bidsFrom, bidsUntil, battleFrom, battleUntil));
}

void listCities(Connection& client, const std::string&)
{
    proto::getHostCityList::GetHostCityList list;
    for (const City& city : realm().cities)
    {
        auto& entry = *list.add_hostcity();
        entry.set_id(city.id);
        entry.set_name(city.name);
        entry.set_level(city.level);
        entry.set_hostid(city.holder.id);
        entry.set_hostname(city.holder.name);
    }
    client.send(MessageId::SiegeCities, list);
}

void describeCity(Connection& client, const std::string& body)
{
    constexpr Refusal Unknown{MessageId::SiegeCity, 1};
    int id = 0;
    readTyped(body, id);
    const City* city = findCity(id);
    // The ids start at 1, so the 0 that id holds at first finds no city and is refused too.
    if (!city) return client.refuse(Unknown);

    proto::getManor::Manor manor;
    manor.set_id(id);
    manor.set_name(city->name);
    manor.set_level(city->level);
    // The second amount grows with the square of the level: 8000 at level 1, 72000 at level 3.
    manor.set_income("2010101,5#2990001," + std::to_string(8000 * city->level * city->level));
    manor.set_hostid(city->holder.id);
    manor.set_hostname(city->holder.name);
    manor.set_fight(powerOf(city->holder));
    manor.set_mostauctionarmyid(city->bidder.id);
    manor.set_mostauctionarmyname(city->bidder.name);
    manor.set_mostauctionvalue(city->bid);
    manor.set_timetype(city->period);
    // Only the start depends on the period; the end of the bidding and the battle are the same for
    // every city.
    manor.set_declarewarstarttime(city->period == City::BeforeBidding ? "4-08:00" : "1-08:00");
    manor.set_declarewarendtime("5-20:00");
    manor.set_fightstarttime("6-20:00");
    manor.set_fightendtime("6-21:00");
    manor.set_minauctionvalue(startingPriceOf(*city));
    manor.set_stepauctionvalue(BidStep);
    client.send(MessageId::SiegeCity, manor);
}

// The refusals go from the general to the particular, and the first that applies is the one the
// client hears. Nothing changes until all have been passed.
void takeBid(Connection& client, const std::string& body)
{
    constexpr Refusal NotLeader{MessageId::DeclareSiege, 2}, TooLate{MessageId::DeclareSiege, 4},
        TooLow{MessageId::DeclareSiege, 5}, OwnCity{MessageId::DeclareSiege, 6},
        HasDeclared{MessageId::DeclareSiege, 8};
    int id = 0, bid = 0;
    readTyped(body, id, bid);
    City* city = findCity(id);
    if (!army().isLed()) return client.refuse(NotLeader);
    if (!city || city->period != City::Bidding) return client.refuse(TooLate);
    if (city->holder.id == herosBanner().id) return client.refuse(OwnCity);
    // An army bids for one city at a time, but may raise its own bid for that one.
    if (besiegedCity() && besiegedCity() != city) return client.refuse(HasDeclared);
    // Frostgate stands at 120000, so 120000 is too low and 120001 is enough. Eastwatch has no bid
    // yet and takes 50000, its starting price.
    if (bid <= city->bid || bid < startingPriceOf(*city)) return client.refuse(TooLow);
    city->bid = bid;
    city->bidder = herosBanner();
    client.send(MessageId::DeclareSiege, typed(bid, city->bidder.name, city->bidder.id));
}

void listFields(Connection& client, const std::string&)
{
    proto::getBattlefieldList::GetBattlefieldList list;
    for (const City& city : realm().cities)
    {
        // No bidder, no battle: at first this leaves out Eastwatch, Fenford and Oakhollow.
        if (city.bidder.id == 0 || realm().hasNoFields) continue;
        auto& field = *list.add_battlefield();
        field.set_id(city.id);
        field.set_name(city.name);
        field.set_attackname(city.bidder.name);
        field.set_defendname(city.holder.id ? city.holder.name : "The militia");
        // This compares addresses, so the loop must go by reference: a copy of the city would
        // never be the besieged one.
        field.set_attack(&city == besiegedCity());
    }
    client.send(MessageId::SiegeFields, list);
}

// "siege": the hero's army bids highest for Frostgate; "siege" 0: it is outbid.
void stageSiege(Connection&, const Words& words)
{
    // Frostgate is found by its place in the list, so the order there matters. The bid itself
    // stays as it was.
    realm().cities[1].bidder = words.number(0, 1) ? herosBanner() : Guard;
}

const Answers answers{
    {MessageId::Siege, sendState},
    {MessageId::SiegeCities, listCities},
    {MessageId::SiegeCity, describeCity},
    {MessageId::DeclareSiege, takeBid},
    {MessageId::SiegeFields, listFields}};
const Stagings stagings{{"siege", stageSiege}, {"no battlefields", [](Connection&, const Words& words) {
                                                    realm().hasNoFields = words.number(0, 1);
                                                }}};
}

Banner herosBanner()
{
    return {army().record.id(), army().record.name()};
}

// The pointer leads into the realm's own list, so takeBid can change the city through it. It holds
// only as long as no city is added or removed.
City* findCity(int id)
{
    const auto city = std::ranges::find(realm().cities, id, &City::id);
    return city == realm().cities.end() ? nullptr : &*city;
}

City* besiegedCity()
{
    // A city without a bidder has id 0 there, which must not match a hero's banner whose id is 0
    // as well. Of several matches the first in the list counts.
    for (City& city : realm().cities)
        if (city.bidder.id != 0 && city.bidder.id == herosBanner().id) return &city;
    return nullptr;
}
}

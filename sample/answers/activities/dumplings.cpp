/*
 * Runs the dumpling feast: the hero spends turns to make dumplings, trades them for stones and
 * silver, and buys more turns with gold. Turns and dumplings are kept in his Kitchen, the points
 * in the hero himself. The handlers refuse a request before they change the Kitchen, and
 * afterwards send the new numbers. The targets for the two plates are not stored, as they follow
 * from the number of turns used.
 */
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Gifts.h"
#include "sample/world/Hero.h"
#include "sample/world/Purse.h"
#include "sample/world/Tables.h"

// The holiday's dumplings. Two plates that are kneaded right make gold ones, and one makes silver ones.
namespace
{
using namespace sample;
using namespace std::string_literals;

// Hit and Untouched are values that the client reports for a plate.
constexpr int FreeTurns = 3, TurnsForSale = 5, BlessingPrice = 10, PointsPerTurn = 10, Hit = 1,
              Untouched = -1;
constexpr Refusal NoTurnsLeft{MessageId::MakeDumpling, 2}, TooFewOwned{MessageId::ExchangeDumplings, 1},
    BagFull{MessageId::ExchangeDumplings, 5}, TooManyTurns{MessageId::BuyDumplingTimes, 2},
    NoGold{MessageId::BuyDumplingTimes, 3};
// In the same order as Kitchen's counts, so one index serves both.
constexpr int Oilstone = 2020101, StonesFor[] = {1, 3, 9};   // copper, silver and gold

struct Kitchen   // hero().state<Kitchen>()
{
    int allowed() const { return FreeTurns + bought; }

    int used = 0, bought = 0;
    std::array<int, 3> counts{12, 4, 1};
};

Kitchen& kitchen()
{
    return hero().state<Kitchen>();
}

std::string turns()
{
    // Turns used, turns allowed, turns bought and turns still for sale: 0, 3, 0 and 5 at the
    // start.
    return typed(kitchen().used, kitchen().allowed(), kitchen().bought, TurnsForSale - kitchen().bought);
}

void sendTargets(Connection& client)
{
    // The left target goes round 2, 3, 4 and the right one 3, 4. After four turns both are 3. The
    // right one is sent first.
    const int left = 2 + kitchen().used % 3, right = 3 + kitchen().used % 2;
    client.send(MessageId::DumplingTargets, typed(right, left));
}

void sendCounts(Connection& client, const Words& = {})
{
    const auto [copper, silver, gold] = kitchen().counts;
    client.send(MessageId::DumplingCounts, typed(copper, silver, gold));
}

void sendFestival(Connection& client, const std::string&)
{
    const std::string rules = "You have %d free turns a day, and may buy more.\n"
                              "Press Begin, and knead each plate exactly as often as it says.\n"
                              "Both plates right make gold dumplings, and one makes silver ones.\n"
                              "A blessing doubles what a turn makes.\n"
                              "Trade your dumplings in for the rewards on the right.";
    client.send(
        MessageId::DumplingFestival, turns() +
                                         typed(0, 0, 0, 0, 0, BlessingPrice, "2020101,9#2990001,500"s, ""s) +
                                         typed(rules, "The dumpling feast"s));
    sendTargets(client);
    sendCounts(client);
    client.send(MessageId::ActivityPoints, typed(hero().holidayPoints));
}

void make(Connection& client, const std::string& body)
{
    int isBlessed = 0, left = Untouched, right = Untouched;
    readTyped(body, isBlessed, left, right);
    if (kitchen().used >= kitchen().allowed()) return client.refuse(NoTurnsLeft);

    // If the gold for the blessing cannot be paid, the turn goes on without it and makes one
    // dumpling.
    const int made = isBlessed && payAnyGold(client, BlessingPrice) ? 2 : 1;
    // The number of plates hit is the index: none makes copper, one silver and two gold. If
    // neither plate was touched, nothing is made, but the turn is still used up below.
    if (left != Untouched || right != Untouched) kitchen().counts[(left == Hit) + (right == Hit)] += made;
    // The turn is counted before sendTargets(), which works out the next targets from it.
    client.send(MessageId::MakeDumpling, typed(++kitchen().used, 0));
    sendCounts(client);
    sendTargets(client);
    client.send(MessageId::ActivityPoints, typed(hero().holidayPoints += PointsPerTurn));
}

void exchange(Connection& client, const std::string& body)
{
    int kind = 0, amount = 0;
    readTyped(body, kind, amount);
    // A kind counts from 1. It is checked before the count is looked up, as it would otherwise
    // index outside the array.
    if (kind < 1 || kind > 3 || amount < 1 || amount > kitchen().counts[kind - 1])
        return client.refuse(TooFewOwned);
    // Four silver dumplings give 4 * 3 = 12 stones and 2000 silver; the silver is the same for any
    // kind.
    const int stones = StonesFor[kind - 1] * amount, silver = 500 * amount;
    // The one step that can still fail comes first, so a full bag costs no dumplings and brings no
    // silver.
    if (!giveItem(client, Oilstone, stones)) return client.refuse(BagFull);

    give(client, Currency::Silver, silver);
    kitchen().counts[kind - 1] -= amount;
    client.send(
        MessageId::ExchangeDumplings, typed(
                                          makeItem(Oilstone).name() + " * " + std::to_string(stones) +
                                          ",Silver * " + std::to_string(silver) + ","));
    sendCounts(client);
}

void buyTurns(Connection& client, const std::string& body)
{
    int festival = 0, amount = 0;
    readTyped(body, festival, amount);
    // The limit covers all purchases together: after 3 bought turns, at most 2 more can be had.
    if (amount < 0 || amount > TurnsForSale - kitchen().bought) return client.refuse(TooManyTurns);
    // The turns are added only once the gold is paid; the price of one comes from the config
    // table.
    if (!payAnyGold(client, amount * table("config/jiaozi").child("jiaozi")->number("exgold"), NoGold))
        return;
    kitchen().bought += amount;
    client.send(MessageId::BuyDumplingTimes, turns());
}

const Answers answers{
    {MessageId::DumplingFestival, sendFestival},
    {MessageId::MakeDumpling, make},
    {MessageId::ExchangeDumplings, exchange},
    {MessageId::BuyDumplingTimes, buyTurns}};
const Stagings stagings{{"dumpling counts", [](Connection& client, const Words&) { sendCounts(client); }}};
}

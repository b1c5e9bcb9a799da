/*
 * Runs five buildings that yield goods by the hour and rise by timers. No clock raises a level by
 * itself: describe() finishes a building whose timer has run out, so showing a building or
 * counting its bonus brings it up to date. Requests about one building go through ofBuilding(),
 * which checks the kind, lets a function change the building and sends the new state. The
 * buildings live in the hero's state at index kind - 1, an order that has to hold.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/PlayerTerritoryInfo.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Deadline.h"
#include "sample/world/Growth.h"
#include "sample/world/Hero.h"
#include "sample/world/Purse.h"

// The hero's territory. A building celebrates each new level with the goods of an hour.
namespace
{
using namespace sample;

constexpr int HighestLevel = 5, Barracks = 5, FirstId = 700, HoursKept = 8, SilverPerLevel = 5000;
constexpr int64_t Hour = 3600'000;
constexpr int NoSuchBuilding = 2;
constexpr Refusal Busy{MessageId::StartBuilding, 3}, Complete{MessageId::StartBuilding, 4},
    NoMaterials{MessageId::StartBuilding, 6}, NothingWaits{MessageId::CollectGoods, 3},
    Finished{MessageId::FinishBuilding, 4}, NoGold{MessageId::FinishBuilding, 5};

// Found by kind - 1. The last row is for the barracks, which yield nothing, so collecting there is
// refused.
constexpr struct Goods
{
    int item, perHour;
    Currency currency;
} GoodsOfKind[] = {
    {2990001, 1200, Currency::Silver},
    {2990006, 4, Currency::RerollStones},
    {2990005, 10, Currency::StarStones},
    {2990004, 2, Currency::Energy},
    {0, 0, Currency::Silver}};

struct Building
{
    const Goods& goods() const { return GoodsOfKind[kind - 1]; }
    int secondsLeft() const { return end ? end->secondsLeft() : 0; }
    int minutesToRise() const { return 30 * (level + 1); }
    int produce() const
    {
        // Whole hours count, up to 8: ten an hour at level 2, collected 3 hours ago, make 60. The
        // present level counts for the hours before it was reached too.
        return goods().perHour * level *
               std::min<int>((wallClockMilliseconds() - collected) / Hour, HoursKept);
    }

    void finish()
    {
        // Takes the timer away and goes on only if there was one, so a timer gives one level
        // however often this is called.
        if (!std::exchange(end, std::nullopt)) return;
        ++level;
        // Puts the last collection at least an hour back, so that goods wait at the new level; an
        // earlier time is kept.
        collected = std::min(collected, wallClockMilliseconds() - Hour);
    }

    int kind, level;
    int64_t collected = wallClockMilliseconds();
    std::optional<Deadline> end{};   // of its timer
};

struct Territory   // hero().state<Territory>()
{
    std::array<Building, 5> buildings{
        {{1, 0}, {2, 3}, {3, 2, wallClockMilliseconds() - 3 * Hour}, {4, 5}, {Barracks, 1}}};
};

void describeLevel(auto& message, const Building& building, int level)
{
    message.set_level(level);
    message.set_speed(building.goods().perHour * level);
    message.set_maxproduce(building.goods().perHour * level * HoursKept);
    if (building.kind != Barracks) return;
    message.set_physicalattack(40 * level);
    message.set_magicattack(36 * level);
    message.set_physicaldefend(25 * level);
    message.set_magicdefend(22 * level);
}

proto::playerTerritorys::PlayerTerritoryInfo describe(Building& building)
{
    // Comes before anything is read, so that level, goods and time in the message fit together. A
    // building without a timer also has 0 seconds left, and finish() leaves it alone.
    if (building.secondsLeft() == 0) building.finish();
    proto::playerTerritorys::PlayerTerritoryInfo info;
    info.set_id(FirstId + building.kind);
    info.set_type(building.kind);
    info.set_produce(building.produce());
    info.set_buildtime(building.secondsLeft());
    info.set_rewardid(building.goods().item);
    describeLevel(info, building, building.level);
    if (building.level == HighestLevel) return info;

    auto& next = *info.mutable_nextterritiory();
    describeLevel(next, building, building.level + 1);
    next.set_risetime(building.minutesToRise());
    // The same price that start() takes.
    next.set_consume("2990001," + std::to_string(SilverPerLevel * next.level()));
    return info;
}

void list(Connection& client, const std::string& = "")
{
    proto::playerTerritorys::PlayerTerritorys territory;
    for (Building& building : hero().state<Territory>().buildings) *territory.add_info() = describe(building);
    client.send(MessageId::Territory, territory);
    countBonuses(client);
}

// A level counts also when nobody looks at the building.
void awaitLevel(Connection& client, const Building& building)
{
    if (building.end) client.later(building.secondsLeft(), [&client] { countBonuses(client); });
}

// Each of these gives its refusal, or none.

Refusal start(Connection& client, Building& building)
{
    if (building.end) return Busy;
    if (building.level == HighestLevel) return Complete;
    // Paying comes last, so that the refusals above cost nothing. From level 2 to 3 it takes
    // 15,000 silver, and the timer then runs for 90 minutes.
    if (!pay(client, Currency::Silver, SilverPerLevel * (building.level + 1))) return NoMaterials;
    building.end.emplace(building.minutesToRise() * 60);
    awaitLevel(client, building);
    return {};
}

Refusal collect(Connection& client, Building& building)
{
    if (building.produce() == 0) return NothingWaits;
    // Given before the time is reset, since produce() counts from it. A part of an hour is lost:
    // after 2 hours and 50 minutes two hours are paid.
    give(client, building.goods().currency, building.produce());
    building.collected = wallClockMilliseconds();
    return {};
}

Refusal finishAtOnce(Connection& client, Building& building)
{
    if (!building.end) return Finished;
    // One gold for each minute begun: 61 seconds cost 2, 60 cost 1, and a timer that has run out
    // costs 0.
    if (!payAnyGold(client, (building.secondsLeft() + 59) / 60)) return NoGold;
    building.finish();
    return {};
}

std::pair<int, Answers::Answer> ofBuilding(int messageId, Refusal (*change)(Connection&, Building&))
{
    return {messageId, [=](Connection& client, const std::string& body) {
                auto& buildings = hero().state<Territory>().buildings;
                int kind = 0;
                // The kind comes from the client and counts from 1, so it is checked before it
                // becomes an index.
                if (!readTyped(body, kind) || kind < 1 || kind > std::ssize(buildings))
                    return client.send(messageId, "", NoSuchBuilding);
                if (const Refusal refusal = change(client, buildings[kind - 1]))
                    return client.refuse(refusal);
                client.send(messageId, describe(buildings[kind - 1]));
                countBonuses(client);
            }};
}

void stageTimer(Connection& client, const Words& words)   // a kind, and the seconds until its next level
{
    // at() throws if there is no such kind. A running timer is replaced, and nothing is paid.
    Building& building = hero().state<Territory>().buildings.at(words.number(0) - 1);
    building.end.emplace(words.number(1));
    awaitLevel(client, building);
    list(client);
}

Building& barracks()
{
    return hero().state<Territory>().buildings[Barracks - 1];
}

// Goes through describe(), so a barracks timer that has run out counts with its new level.
const Bonus bonus([](Bonus::Sum& sum) { sum.add(describe(barracks())); });
// The timer stays with the hero while the wait belongs to a connection, so it is set up again on
// entering. The barracks are enough, as the other kinds add no bonus.
const OnEnter await(OnEnter::Data, [](Connection& client) { awaitLevel(client, barracks()); });

// BuildingDone changes nothing itself: describe() raises the level if the time is up, and
// otherwise the client sees the seconds that are left.
const Answers answers{
    {MessageId::Territory, list},
    ofBuilding(MessageId::StartBuilding, start),
    ofBuilding(MessageId::CollectGoods, collect),
    ofBuilding(MessageId::FinishBuilding, finishAtOnce),
    ofBuilding(MessageId::BuildingDone, [](Connection&, Building&) { return Refusal(); })};
const Stagings stagings{{"building", stageTimer}};
}

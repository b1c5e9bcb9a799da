/*
 * Runs the siege in two places: a camp with a gate to each road, and a fight beside a stronghold's
 * tower. CityWar, kept with the hero, holds the clocks, the commander, the target and the
 * strongholds, so damage outlasts a single fight. The way leads from enterCamp, which begins a war
 * if needed, through passGate to advance, and on to beginFight once the client is ready. Reported
 * hits go to woundTower and from there to capture, which opens the way to the next stronghold or
 * hands over the city.
 */
#include "net/MessageIds.h"
#include "proto/GetFortifiedPointListProto.pb.h"
#include "proto/GetLinePointListProto.pb.h"
#include "proto/GetMemberListProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Army.h"
#include "sample/world/Fights.h"
#include "sample/world/Halls.h"
#include "sample/world/Sieges.h"

// The battle for a city. The hero's army attacks along three roads, of whose strongholds it holds the nearer
// half at first; it wins with the last one of any road.
namespace
{
using namespace sample;

constexpr int CampMap = 80901, StrongholdMap = 80902, FirstGate = 100901, TowerModel = 830001;
constexpr int Roads = 3, PerRoad = 6, TowerHp = 9000;
constexpr int WaitSeconds = 5, BattleSeconds = 3000;
constexpr const char* RoadNames[Roads] = {"Upper", "Middle", "Lower"};
constexpr const char* StrongholdNames[PerRoad] = {"gate", "keep", "bridge", "mill", "ford", "camp"};

struct Stronghold
{
    // Packs road and step into one number, unique while a road has at most ten steps. The Upper
    // bridge, road 0 and step 2, is 12, and the Lower camp is 35.
    int id() const { return 10 * (road + 1) + step; }
    std::string name() const { return std::string(RoadNames[road]) + " " + StrongholdNames[step]; }

    int road, step;   // from the city
    bool isOurs;
    int hp = TowerHp;
};

struct CityWar
{
    CityWar()
    {
        // Step 0 lies at the city. Steps 0 to 2 begin with the defender and 3 to 5 with the hero's
        // army.
        for (int road = 0; road < Roads; ++road)
            for (int step = 0; step < PerRoad; ++step)
                roads[road].push_back({road, step, step >= PerRoad / 2});
        // The Upper bridge, the first to be fought for on its road, starts at 4500 instead of
        // 9000.
        roads[0][2].hp = TowerHp / 2;
    }
    Stronghold& current() { return roads[road][step]; }

    HallVisit hall;
    int cityId = 0;
    Banner defender;
    std::vector<Stronghold> roads[Roads];
    int road = 0, step = 0;   // where the hero fights
    int commanderId = 0, targetId = 0;
    std::string commander, target;
};

CityWar& war()
{
    return hero().state<CityWar>();
}

Fight* currentBattle()
{
    // Null in the camp and in other kinds of fights, so callers also use it to ask whether the
    // hero is at a stronghold.
    return currentFight() && currentFight()->mapId == StrongholdMap ? currentFight() : nullptr;
}

// The camp

void sendStatus(Connection& client)
{
    const HallVisit& hall = war().hall;
    client.send(
        MessageId::EnterSiege,
        typed(
            int(army().isLed()), hall.end.secondsLeft(), war().commander, war().targetId, war().target,
            hall.revival.secondsLeft(), hall.start.secondsLeft(), HallVisit::RevivalPrice, war().cityId,
            HerosCamp));
}

void beginWar(const City& city)
{
    // Throws away the former war, strongholds and clocks included, so the lines below have to come
    // after it.
    war() = {};
    war().cityId = city.id;
    // A holder with the id 0 means that no army has the city, and the militia takes its place
    // under the same id.
    war().defender = city.holder.id ? city.holder : Banner{0, "The militia"};
    war().commanderId = hero().id();
    war().commander = hero().base.nickname();
    war().hall.start.setIn(WaitSeconds);
    // Both clocks count from now, so the wait is added to the battle: 5 + 3000 = 3005 seconds.
    war().hall.end.setIn(WaitSeconds + BattleSeconds);
}

void enterCamp(Connection& client, const std::string& body)
{
    constexpr Refusal NotOurs{MessageId::EnterSiege, 2};
    int id = 0;
    readTyped(body, id);
    const City* city = besiegedCity();
    // A hero who comes from a stronghold is let in even without a besieged city, so city can still
    // be null in the next line.
    if (!currentBattle() && (!city || city->id != id)) return client.refuse(NotOurs);
    // Begins anew for another city or once the time has run out. Otherwise the war in progress
    // goes on with its strongholds as they are.
    if (city && (war().cityId != id || war().hall.end.secondsLeft() == 0)) beginWar(*city);
    // The fallen hero's wait is set after beginWar, which would wipe it out, and before enterHall,
    // while the battle with his health is still the current one.
    if (currentBattle() && currentBattle()->hero.hp() <= 0)
        war().hall.revival.setIn(HallVisit::RevivalSeconds);

    std::vector<proto::InitScene::BaseNpc> gates;
    // The gates stand at x 830, 1080 and 1330 and carry the door numbers 1 to 3, counted from 1 as
    // passGate expects.
    for (int road = 0; road < Roads; ++road)
        gates.emplace_back(makeNpc(FirstGate + road, {830 + 250 * road, 230})).set_passdoorid(road + 1);
    enterHall(client, 2, CampMap, "Siege camp", {250, 130}, gates);
    war().hall.begin();
    sendStatus(client);
    // Sends the status a second time when the wait is over. With no wait left the first one is
    // enough.
    if (const int wait = war().hall.start.secondsLeft())
        laterInScene(client, wait, [&client] { sendStatus(client); });
}

void listMembers(Connection& client, const std::string&)
{
    proto::getMemberList::GetMemberList list;
    const auto add = [&](int id, const std::string& name, int level, const std::string& place) {
        auto& member = *list.add_member();
        member.set_playerbaseid(id);
        member.set_nickname(name);
        member.set_level(level);
        member.set_location(place);
        member.set_position(id == war().commanderId);
    };
    // The hero is added by hand, as the comrades don't include him. Their whereabouts are derived
    // from their ids: 7 % 3 = 1 gives Middle.
    add(hero().id(), hero().base.nickname(), hero().level(), "Camp");
    for (const Comrade& comrade : army().comrades)
        add(comrade.playerbaseid(), comrade.nickname(), comrade.level(),
            RoadNames[comrade.playerbaseid() % Roads]);
    client.send(MessageId::SiegeMembers, list);
}

void appoint(Connection& client, const std::string& body)
{
    constexpr Refusal NotLeader{MessageId::AppointCommander, 1};
    // The test for the leader comes first, because readTyped writes straight into the war.
    if (!army().isLed() || !readTyped(body, war().commanderId)) return client.refuse(NotLeader);
    const auto comrade = std::ranges::find(army().comrades, war().commanderId, &Comrade::playerbaseid);
    // An id that is no comrade's, such as the hero's own, gives the hero's name.
    war().commander = comrade == army().comrades.end() ? hero().base.nickname() : comrade->nickname();
    client.send(MessageId::AppointCommander, typed(war().commanderId, war().commander));
}

void sendStrongholds(Connection& client)
{
    proto::getFortifiedPointList::GetFortifiedPointList list;
    // Indexed by the road's number, so the order has to be that of RoadNames.
    const std::array lines{list.mutable_up(), list.mutable_middle(), list.mutable_down()};
    for (const auto& road : war().roads)
        for (const Stronghold& stronghold : road)
        {
            const Banner holder = stronghold.isOurs ? herosBanner() : war().defender;
            auto& point = *lines[stronghold.road]->Add();
            point.set_id(stronghold.id());
            // The numbers of fighters are worked out from the id, so they don't jump between
            // requests. Stronghold 12, held by the enemy, has 12 % 7 = 5 attackers and 1 + 12 % 4
            // = 1 defender. The two nearest to the city show no attackers.
            point.set_attacknum(stronghold.step < 2 ? 0 : stronghold.id() % 7);
            point.set_defendnum(stronghold.isOurs ? 0 : 1 + stronghold.id() % 4);
            point.set_blood(stronghold.hp);
            point.set_maxblood(TowerHp);
            point.set_armyid(holder.id);
            point.set_armyname(holder.name);
        }
    client.send(MessageId::SiegeStrongholds, list);
}

void setTarget(Connection& client, const std::string& body)
{
    constexpr Refusal NotCommander{MessageId::SiegeTarget, 1};
    if (!army().isLed() && war().commanderId != hero().id()) return client.refuse(NotCommander);
    readTyped(body, war().targetId);
    // Finds the name that belongs to the id: 21 is road 1, step 1, and gives Middle keep.
    for (const auto& road : war().roads)
        for (const Stronghold& stronghold : road)
            if (stronghold.id() == war().targetId) war().target = stronghold.name();
    client.send(MessageId::SiegeTarget, typed(war().targetId, war().target));
}

// The fight for a stronghold

void sendLine(Connection& client)
{
    proto::getLinePointList::GetLinePointList line;
    for (const Stronghold& stronghold : war().roads[war().road])
    {
        auto& point = *line.add_linepoint();
        point.set_id(stronghold.id());
        point.set_host(stronghold.isOurs);
    }
    line.set_defendnum(2);
    line.set_attacknum(1);
    line.set_currentpointid(war().current().id());
    line.set_host(war().current().isOurs);
    client.send(MessageId::SiegeLines, line);
}

void letTowerStrike(Connection& client)
{
    // The delayed step calls the function again, so the tower strikes every four seconds until the
    // stronghold is taken or the hero falls. A strike costs a twentieth of his full health, 50 out
    // of 1000. currentBattle is used without a null test, so the step must not run once the
    // stronghold has been left.
    laterInScene(client, 4, [&client] {
        if (war().current().isOurs || currentBattle()->hero.hp() <= 0) return;
        client.send(MessageId::TowerAttack, typed(currentBattle()->towers.front().id(), hero().id()));
        sendHit(client, hero().id(), currentBattle()->hero.maxhp() / 20);
        letTowerStrike(client);
    });
}

// At the first stronghold of that road which the enemy holds.
void advance(Connection& client, int road)
{
    war().road = road;
    // Walks from the camp towards the city. At the start it passes 5, 4 and 3 and stops at 2. If
    // the whole road is already taken, it ends at step 0.
    war().step = PerRoad - 1;
    while (war().step > 0 && war().current().isOurs) --war().step;

    Foe tower = makeMonster(TowerModel, {620, 150});
    tower.add_partlist(TowerModel);
    tower.set_camp(war().current().isOurs ? HerosCamp : OtherCamp);
    // The tower begins with what earlier fights have left, against a full strength of 9000. The
    // Upper bridge thus first shows 4500 of 9000.
    tower.set_hp(war().current().hp);
    tower.mutable_monsterattribute()->set_hp(TowerHp);
    tower.mutable_monsterattribute()->set_level(50);
    startFight(
        client, {.type = Map::Siege,
                 .mapId = StrongholdMap,
                 .name = war().current().name(),
                 .hero = heroAsFighter({460, 150}),
                 .others =
                     {asFighter(otherPlayers()[0], {330, 220}, HerosCamp),
                      asFighter(otherPlayers()[30], {880, 220}, OtherCamp)},
                 .towers = {tower}});
}

bool passGate(Connection& client, const std::string& body)
{
    int gate = 0;
    if (!war().hall.isOn() || !readTyped(body, gate)) return false;
    // Gates count from 1 and roads from 0. A number out of range is taken as the nearest gate, so
    // 7 leads to the Lower road.
    advance(client, std::clamp(gate, 1, Roads) - 1);
    return true;
}

void beginFight(Connection& client, const std::string&)
{
    // The tower begins to strike here, at the client's report, and not when advance sets up the
    // fight.
    if (!currentBattle()) return;
    client.send(MessageId::SiegeLoaded, typed(hero().id()));
    sendLine(client);
    letTowerStrike(client);
}

void capture(Connection& client)
{
    constexpr int Victory = 1;
    // The new value leaves hp to its default, so the stronghold is back at 9000 under its new
    // holder.
    war().current() = {war().road, war().step, true};
    client.send(MessageId::SiegeHostChanged);
    sendLine(client);
    // Short of step 0 the road goes on. The passer's road is read when he goes through, and
    // advance then finds the next stronghold to fight for.
    if (war().step > 0)
        return openGate(client, {1100, 150}, [](Connection& passer) { advance(passer, war().road); });

    City& city = *findCity(war().cityId);
    // Step 0 decides the war: the bidder becomes the holder, and the same move empties the bidder.
    // The city is a reference, so this changes the city itself.
    city.holder = std::exchange(city.bidder, {});
    city.bid = 0;
    war().hall.end = {};
    client.send(MessageId::SiegeReward, typed(Victory));
}

void woundTower(Connection& client, int damage)
{
    if (!currentBattle() || war().current().isOurs) return;
    // The strength is kept in the war and not in the fight's tower, which is how it outlasts the
    // fight. It stops at 0.
    war().current().hp = std::max(war().current().hp - damage, 0);
    if (war().current().hp > 0) return;
    // More hits within this second pass the tests above and queue the same step again. The first
    // to run captures the stronghold, and its test of isOurs holds back the rest. At step 0 a
    // second capture would replace the new holder with the emptied bidder.
    laterInScene(client, 1, [&client] {
        if (!war().current().isOurs) capture(client);
    });
}

bool hearHit(Connection& client, const std::string& body)
{
    const std::optional<ReportedHit> hit = readHit(body);
    // A hit on somebody other than the tower returns false and changes nothing here.
    if (!currentBattle() || !hit || hit->id != currentBattle()->towers.front().id()) return false;
    woundTower(client, hit->damage);
    return true;
}

void stageRevival(Connection& client, const Words& seconds)
{
    war().hall.revival.setIn(seconds.number(0));
    sendStatus(client);
}

void stageReinforcement(Connection& client, const Words&)
{
    client.send(MessageId::AddSiegePlayer, asFighter(otherPlayers()[2], {250, 100}, HerosCamp));
}

const Answers answers{
    {MessageId::EnterSiege, enterCamp},
    {MessageId::SiegeMembers, listMembers},
    {MessageId::AppointCommander, appoint},
    {MessageId::SiegeStrongholds, [](Connection& client, const std::string&) { sendStrongholds(client); }},
    {MessageId::SiegeTarget, setTarget},
    {MessageId::SiegeReady, beginFight}};
const Claims claims{
    {MessageId::PassGate, passGate},
    {MessageId::Hurt, hearHit},
    {MessageId::Revive,
     [](Connection& client, const std::string&) { return war().hall.sellRevival(client); }}};
// Felling a tower uses the full 9000, at least as much as it can have left, and goes through
// woundTower, so the capture follows as after a reported hit.
const Stagings stagings{
    {"siege revival", stageRevival},
    {"strongholds", [](Connection& client, const Words&) { sendStrongholds(client); }},
    {"reinforcement", stageReinforcement},
    {"fell tower", [](Connection& client, const Words&) { woundTower(client, TowerHp); }}};
}

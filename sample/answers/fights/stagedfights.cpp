#include "net/MessageIds.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Fights.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"

// Fights that only tours begin, and what they let happen in any fight.
namespace
{
using namespace sample;

constexpr int Companion = 105, MillRat = 20001;
constexpr int WolfHollow = 20102021;   // by night, when the first lesson's words can be read

// In three rows, before the hero; the words from `first` on are their kind, their number and their drops
// each.
std::vector<Foe> makeBand(const Words& words, std::size_t first, int left)
{
    constexpr int Loot[] = {2990001, 2010101, 2020101};
    std::vector<Foe> band;
    for (int i = 0; i < words.number(first + 1, 1); ++i)
    {
        const Spot spot{left + i / 3 % 10 * 90 + i % 3 * 30, 140 + (i % 3 == 2 ? -70 : i % 3 * 70)};
        band.push_back(makeMonster(words.number(first, MillRat), spot));
        for (int drop = 0; drop < words.number(first + 2); ++drop) addDrop(band.back(), Loot[drop % 3]);
    }
    return band;
}

void stageFight(Connection& client, const Words& words)
{
    Fight fight{.type = Map::EMapType(words.number(0)), .monsters = makeBand(words, 1, 620)};
    if (fight.type == Map::Tutorial) fight.mapId = WolfHollow;
    if (fight.type == Map::Room) fight.others = {asFighter(*findPlayer(Companion), {150, 220}, HerosCamp)};
    if (fight.type == Map::NewFight)
    {
        fight.mapId = MapId::Arena;
        fight.monsters.clear();
        fight.others = {asFighter(*findPlayer(Companion), {700, 140}, OtherCamp)};
    }
    startFight(client, fight);
}

void stageDungeon(Connection& client, const Words& words)
{
    startDungeon(client, words.number(0, 10011), {}, words.number(1, 1) - 1);
}

void stageSlay(Connection& client, const Words&)
{
    if (!currentFight()) return;
    for (const Foe& monster : std::vector(currentFight()->monsters))
        if (monster.hp() > 0) sendHit(client, monster.id(), monster.hp());
}

// The first of the other players goes up to the first monster and strikes it.
void stageHelp(Connection& client, const Words& words)
{
    const Fight* fight = currentFight();
    if (!fight || fight->others.empty() || fight->monsters.empty()) return;
    const int helper = fight->others[0].playerbaseid(), foe = fight->monsters[0].id(),
              damage = words.number(0);
    const Spot place = Spot::fromWire(fight->monsters[0].x(), fight->monsters[0].y());
    sendWalk(client, helper, {place.x - 110, place.y});
    laterInScene(client, 1.5, [=, &client] { sendStrike(client, helper, place); });
    laterInScene(client, 1.8, [=, &client] { sendHit(client, foe, damage); });
}

void stageHp(Connection& client, const Words& words)
{
    client.send(MessageId::Hp, typed(hero().id(), words.number(0), 0));
}

const Stagings stagings{
    {"fight", stageFight},
    {"dungeon", stageDungeon},
    {"wave", [](Connection& client, const Words& words) { addWave(client, makeBand(words, 0, 760)); }},
    {"foe",
     [](Connection& client, const Words& words) {
         addWave(client, {makeMonster(words.number(0), {words.number(1), words.number(2)})});
     }},
    {"slay", stageSlay},
    {"fall", [](Connection& client, const Words&) { sendHit(client, hero().id(), INT_MAX); }},
    {"help", stageHelp},
    {"hp", stageHp}};
}

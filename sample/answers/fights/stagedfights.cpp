/*
 * Turns the words of a staging command into fights, waves, hits and other events of a fight.
 * makeBand builds the monsters both for a new fight and for a later wave. The stagings that hurt
 * someone work out a target and a damage and hand them to sendHit, while the table at the end ties
 * the command names to their functions.
 */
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

constexpr int Companions[] = {105, 108}, Opponents[] = {111, 112, 113}, MillRat = 20001;
constexpr int WolfHollow = 20102021;   // by night, when the first lesson's words can be read

// In three rows, before the hero; the words from `first` on are their kind, their number and their drops
// each.
std::vector<Foe> makeBand(const Words& words, std::size_t first, int left)
{
    constexpr int Loot[] = {2990001, 2010101, 2020101};
    std::vector<Foe> band;
    for (int i = 0; i < words.number(first + 1, 1); ++i)
    {
        // Each three foes form a group 90 further along, and i % 3 picks the row. From left 620
        // the first stand at (620, 140), (650, 210) and (680, 70), the fourth at (710, 140). After
        // ten groups, from the 31st foe on, the places repeat.
        const Spot spot{left + i / 3 % 10 * 90 + i % 3 * 30, 140 + (i % 3 == 2 ? -70 : i % 3 * 70)};
        band.push_back(makeMonster(words.number(first, MillRat), spot));
        // The loot goes round: four drops give the first, second, third and again the first item.
        for (int drop = 0; drop < words.number(first + 2); ++drop) addDrop(band.back(), Loot[drop % 3]);
    }
    return band;
}

void stageFight(Connection& client, const Words& words)
{
    // Word 0 is the type of the fight, so the band's own words begin at 1.
    Fight fight{.type = Map::EMapType(words.number(0)), .monsters = makeBand(words, 1, 620)};
    if (fight.type == Map::Tutorial) fight.mapId = WolfHollow;
    // y is lowered before it is used, so the companions stand at 220 and 80. findPlayer has to
    // know their ids, as its result is dereferenced at once.
    if (fight.type == Map::Room || fight.type == Map::NewFight)
        for (int y = 360; int id : Companions)
            fight.others.push_back(asFighter(*findPlayer(id), {150, y -= 140}, HerosCamp));
    if (fight.type == Map::NewFight)
    {
        fight.mapId = MapId::Arena;
        // The band was made before the type was looked at. Here players are the opponents, at y
        // 220, 150 and 80, so the monsters go.
        fight.monsters.clear();
        for (int y = 290; int id : Opponents)
            fight.others.push_back(asFighter(*findPlayer(id), {700, y -= 70}, OtherCamp));
    }
    startFight(client, fight);
}

void stageDungeon(Connection& client, const Words& words)
{
    // The second word counts from 1 but is passed on counting from 0; left out, it gives 0.
    startDungeon(client, words.number(0, 10011), {}, words.number(1, 1) - 1);
}

void stageSlay(Connection& client, const Words&)
{
    if (!currentFight()) return;
    // The loop runs over a copy, so it holds even if a hit changes the fight's own list. Damage
    // equal to the remaining hp fells a monster, and those already down are passed over.
    for (const Foe& monster : std::vector(currentFight()->monsters))
        if (monster.hp() > 0) sendHit(client, monster.id(), monster.hp());
}

// "strike" ID WHOM DAMAGE REACTIONS BUFF: with the basic attack; 0 is the hero.
void stageStrike(Connection& client, const Words& words)
{
    const int target = words.number(1) ? words.number(1) : hero().id();
    sendHit(client, target, words.number(2), {words.number(0), words.number(3), words.number(4)});
}

void stageHp(Connection& client, const Words& words)
{
    client.send(MessageId::Hp, typed(hero().id(), words.number(0), 0));
}

void stageFall(Connection& client, const Words& words)
{
    // The full hp is enough as damage, however much the fighter has left. An id that is not in the
    // fight does nothing.
    if (const Fighter* player = findFighter(words.number(0, hero().id())))
        sendHit(client, player->playerbaseid(), player->maxhp());
}

void stageRise(Connection& client, const Words& words)
{
    revive(client, words.number(0, hero().id()));
}

// A wave has no word for a type, so its band is read from word 0, and it starts at x 760 instead
// of 620.
const Stagings stagings{
    {"fight", stageFight},
    {"dungeon", stageDungeon},
    {"wave", [](Connection& client, const Words& words) { addWave(client, makeBand(words, 0, 760)); }},
    {"foe",
     [](Connection& client, const Words& words) {
         addWave(client, {makeMonster(words.number(0), {words.number(1), words.number(2)})});
     }},
    {"slay", stageSlay},
    {"hp", stageHp},
    {"fall", stageFall},
    {"rise", stageRise},
    {"walk",
     [](Connection& client, const Words& words) {
         sendWalk(client, words.number(0), {words.number(1), words.number(2)});
     }},
    {"cast",
     [](Connection& client, const Words& words) { sendCast(client, words.number(0), words.number(1)); }},
    {"strike", stageStrike},
    {"assault",
     [](Connection& client, const Words& words) { sendAssault(client, words.number(0), words.number(1)); }},
    {"leave", [](Connection& client, const Words& words) { sendLeave(client, words.number(0)); }}};
}

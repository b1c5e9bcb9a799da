/*
 * Answers what the client reports in a new fight and stages a duel with a robot. Casts are sent
 * back, at once or after a delay, accepted or refused; walks and hits only bring the server's copy
 * of places, reactions and hit points up to date. The stagings set the delay and the refusal that
 * echo reads. Two helpers turn another player's data into an opponent, as a robot or as a monster.
 */
#include "sample/world/Duels.h"

#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/NewFightProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"

// A fight of players, in which a cast counts only once the server has echoed it, and a robot to have it with.
namespace
{
using namespace sample;
namespace newFight = proto::newFight;

double echoDelay = 0;   // seconds
bool refusesNextCast = false;

void place(int id, Spot spot)
{
    Fighter* fighter = findFighter(id);
    // An id that belongs to no fighter, such as a monster's, is passed over.
    if (!fighter) return;
    fighter->set_x(spot.x);
    fighter->set_y(spot.fromTop());
}

void echo(Connection& client, const std::string& body)
{
    newFight::AttackSync cast;
    if (!cast.ParseFromString(body)) return;
    cast.set_attackerid(hero().id());
    // The refusal is used up by this cast, and the next one succeeds again.
    cast.set_castsuccess(!std::exchange(refusesNextCast, false));
    if (echoDelay == 0) return client.send(MessageId::AttackSync, cast);
    laterInScene(client, echoDelay, [&client, cast] { client.send(MessageId::AttackSync, cast); });
}

void hearWalk(Connection&, const std::string& body)
{
    newFight::WalkSync walk;
    if (walk.ParseFromString(body)) place(hero().id(), Spot::fromWire(walk.endx(), walk.endy()));
}

void hearHits(Connection& client, const std::string& body)
{
    newFight::HurtSync hits;
    if (!hits.ParseFromString(body)) return;
    for (const auto& hit : hits.syncdatas())
    {
        // Asked again for each hit, since the takeHit before may have ended the fight.
        if (!currentFight()) return;
        // Somebody thrown is put where the throw ends, others where they were hit.
        const bool isThrown = hit.param().targetx() > 0;
        place(
            hit.hurterid(), isThrown ? Spot(hit.param().targetx(), hit.param().targety())
                                     : Spot(hit.hurtposx(), hit.hurtposy()));
        // The client's count is taken over before the hit is dealt, so that what the server sends
        // for him afterwards carries a flag that still counts.
        currentFight()->reels[hit.hurterid()] = hit.flag();
        takeHit(client, hit.hurterid(), hit.hurtvalue(), hit.isdead());
    }
}

// "duel" CLASS DISTANCE MP: the robot's class, how far from the hero it stands, and the hero's MP.
void stageDuel(Connection& client, const Words& words)
{
    const OtherPlayer robot{RobotId, "Ironhand", words.number(0, 1), 2, hero().level(), 0, 0, true};
    Fight duel{
        .type = Map::NewFight, .mapId = MapId::Arena, .seconds = 180, .hero = heroAsFighter({400, 140})};
    // The hero stands at 400, so by default the robot stands at 540, level with him.
    duel.others = {asFighter(robot, {400 + words.number(1, 140), 140}, OtherCamp)};
    duel.hero.set_mp(words.number(2, duel.hero.mp()));
    makeSure(duel.hero);
    makeSure(duel.others[0]);
    startFight(client, duel);
}

const Answers answers{
    {MessageId::AttackSync, echo}, {MessageId::WalkSync, hearWalk}, {MessageId::HurtSync, hearHits}};
const Stagings stagings{
    {"duel", stageDuel},
    {"echo after", [](const Words& milliseconds) { echoDelay = milliseconds.number(0) / 1000.0; }},
    {"refuse cast", [](const Words&) { refusesNextCast = true; }}};
}

Fighter sample::robotOf(OtherPlayer player, Spot spot, int number)
{
    // Number 0 gives -1, number 1 gives -2, so several robots keep apart and all stay below 1.
    player.id = RobotId - number;
    return asFighter(player, spot, OtherCamp);
}

Foe sample::rivalOf(const OtherPlayer& player, Spot spot)
{
    constexpr int Rivals = 29000;   // a kind of monster for each class
    Foe rival = makeMonster(Rivals + player.occupation, spot, player.level);
    rival.set_name(player.name);
    // The parts from the monster table have to go first, or the player's would be added to them.
    // lookOf must give at least one part, as the first becomes the head.
    rival.clear_partlist();
    for (int part : lookOf(player.occupation, player.sex)) rival.add_partlist(part);
    rival.set_headmodule(rival.partlist(0));
    return rival;
}

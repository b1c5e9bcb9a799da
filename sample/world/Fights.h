#pragma once

#include "game/scene/Map.h"
#include "proto/InitBattleProto.pb.h"
#include "sample/world/Towns.h"

// Any feature's fight:
//
//     Fight fight{.type = Map::Waves, .mapId = MapId::Cellar, .monsters = {makeMonster(20001, {700, 150})}};
//     fight.onCleared = [](Connection& client) { ...; goHome(client); };
//     startFight(client, fight);
namespace sample
{
struct OtherPlayer;

using Fighter = proto::InitBattle::BattlePlayer;
using Foe = proto::InitBattle::BattleMonster;

constexpr int HerosCamp = 1, OtherCamp = 2;
constexpr int FacingLeft = 2, FacingRight = 6;
Fighter heroAsFighter(Spot spot = {200, 140});
Fighter asFighter(const OtherPlayer& player, Spot spot, int camp);
void makeSure(Fighter& fighter);   // for tours: his hits are neither misses nor critical

// Of baseMonster.xml, at its level there or at this one. Each has an id of its own.
Foe makeMonster(int kind, Spot spot, int level = 0);
void addDrop(Foe& monster, int itemKind, int number = 1);

struct Fight
{
    using Call = std::function<void(Connection& client)>;

    // PlainDuel and NewFight are sent as type 0: the client tells them apart by whether there are monsters.
    Map::EMapType type = Map::StoryDungeon;
    int mapId = MapId::Fields;
    int sceneId = 1;
    std::string name{};           // or else the map's
    bool endsWithBoss = false;    // in slow motion
    bool rejoined = false;        // a room whose fight is on
    int seconds = 0;              // that a duel may last
    bool isJudged = false;        // a duel that has had its result
    int kills = 0, combo = 0;     // so far; the longest row of the hero's hits
    std::map<int, int> reels{};   // in a new fight: how often each player has reeled, which his deeds tell
    Fighter hero = heroAsFighter();
    std::vector<Fighter> others{};
    std::vector<Foe> monsters{}, towers{};

    // A call may start the next scene. While the fight runs, HP and places above follow what the client
    // reports.
    Call onReady{};                                             // the client has asked for the countdown
    std::function<void(Connection& client, int id)> onKill{};   // a monster or another player
    Call onCleared{};   // all monsters and all of the other camp are dead
    Call onHeroDead{};
    Call onLeave{};   // or else he goes home
    Call onGate{};    // see openGate
};

void startFight(Connection& client, Fight fight);
Fight* currentFight();   // null outside one

void addWave(Connection& client, const std::vector<Foe>& monsters);   // onCleared comes again after it
void openGate(Connection& client, Spot spot, Fight::Call onPass);
void revive(Connection& client, int id, int freeRevivalsLeft = 0);

// Those who fight: null, or no call, when nobody has that id.
Fighter* findFighter(int id);   // the hero or another player
Foe* findFoe(int id);
void withActor(int id, auto call)   // with the record of either
{
    if (Fighter* player = findFighter(id))
        call(*player);
    else if (Foe* foe = findFoe(id))
        call(*foe);
}

// What the server lets the others do. Whoever falls by a hit counts as killed.
struct Blow
{
    int attacker = 0;   // 0: nobody
    int kinds = 2;      // the reactions, as bits of HurtKind
    int buff = 0;
};
void sendWalk(Connection& client, int id, Spot to);
void sendCast(Connection& client, int id, int skill = 0);   // towards his nearest foe; skill 0: his first one
void sendHit(Connection& client, int id, int damage, Blow blow = {});
void sendAssault(Connection& client, int id, int damage);   // he goes up to his nearest foe and strikes him
void sendLeave(Connection& client, int id);
void takeHit(Connection& client, int id, int damage, bool isDead);   // one that the client has reported

// The rooms of a dungeon of gameMonster.xml, one after the other, joined by portals. The rules give its type,
// the other players and the calls; onCleared is that of the last room, and without one the result follows.
void startDungeon(Connection& client, int dungeonId, Fight rules = {}, std::size_t room = 0);
}

/*
 * Runs the one fight that can be on at a time. startFight stores it and sends it as a scene; the
 * answers take in what the client reports of hits, walks, drops and gates; and setHp turns lost
 * hit points into kills and into the fight's calls for a death or a victory. The fight counts as
 * current only as long as no other scene has followed its own, which is why the answers ask
 * currentFight before they touch it. A call may start another scene, so after one of them nothing
 * should rely on the fight as it was.
 */
#include "sample/world/Fights.h"

#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "proto/AddBattleMonster.pb.h"
#include "proto/CopyGateProto.pb.h"
#include "proto/InitPKProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Gifts.h"
#include "sample/world/Quests.h"

namespace sample
{
namespace
{
using proto::InitBattle::DropInfo;

constexpr int BossQuality = 3, BossFinish = 2;

// Stays filled after the hero has left; whether it still counts is for currentFight to say.
std::optional<Fight> running;
int runningScene = 0;
bool isCleared = false, isHeroDead = false;
std::vector<DropInfo> picked;
// 0 refuses nothing. Another value is the refusal for the next drop that is really there, and is
// then used up.
int nextPickRefusal = 0;

// With a copy, because the call may end the fight that holds it.
void callBack(Connection& client, Fight::Call call, void (*otherwise)(Connection&) = nullptr)
{
    if (call)
        call(client);
    else if (otherwise)
        otherwise(client);
}

// The start

proto::InitBattle::InitBattle describeBattle(const Fight& fight)
{
    proto::InitBattle::InitBattle battle;
    battle.set_type(fight.type);
    battle.set_mapid(fight.mapId);
    battle.set_sceneid(fight.sceneId);
    battle.set_mapname(fight.name.empty() ? nameOfMap(fight.mapId) : fight.name);
    battle.set_finishtype(fight.endsWithBoss ? BossFinish : 1);
    battle.set_isundonecopy(fight.rejoined);
    battle.mutable_battleplayerlist()->Assign(fight.others.begin(), fight.others.end());
    *battle.add_battleplayerlist() = fight.hero;
    battle.mutable_monsterlist()->Assign(fight.monsters.begin(), fight.monsters.end());
    battle.mutable_town()->Assign(fight.towers.begin(), fight.towers.end());
    return battle;
}

proto::InitPK::InitPK describeDuel(const Fight& fight)
{
    proto::InitPK::InitPK duel;
    // The duel's message has fields of the same names, so the battle is described once and carried
    // over. What follows must come after it, as the list of players is empty before.
    copyByName(describeBattle(fight), duel);
    // Types below 0 mark duels for the server alone and go out as 0.
    duel.set_maptype(std::max<int>(fight.type, 0));
    duel.set_limittype(fight.seconds);
    for (auto& player : *duel.mutable_battleplayerlist())
        player.set_direct(player.camp() == HerosCamp ? FacingRight : FacingLeft);
    return duel;
}

bool isDuel(Map::EMapType type)
{
    return type < 0 || type == Map::PeakDuel || type == Map::TimedDuel || type == Map::WesternJourney;
}

void countDown(Connection& client, const std::string&)
{
    constexpr int Waited = 4500;   // of the five seconds that the client leaves to the others
    // The fight is said to have begun 4.5 seconds ago, which leaves half a second of the five.
    client.send(MessageId::FightStart, typed(double(wallClockMilliseconds() - Waited)));
    if (Fight* fight = currentFight()) callBack(client, fight->onReady);
}

// Deaths

bool hasFoes(const Fight& fight)
{
    // In a fight that ends with the boss, lesser monsters may still be alive when it is won.
    // Players of the other camp count in either case.
    auto counts = [&](const Foe& foe) {
        return foe.hp() > 0 && (!fight.endsWithBoss || foe.quality() == BossQuality);
    };
    auto opposes = [&](const Fighter& other) { return other.hp() > 0 && other.camp() != fight.hero.camp(); };
    return std::ranges::any_of(fight.monsters, counts) || std::ranges::any_of(fight.others, opposes);
}

void setHp(Connection& client, int id, int hp)
{
    bool falls = false;
    withActor(id, [&](auto& actor) {
        // Only the step from above 0 down to 0 is a fall, so a death that is reported twice counts
        // as one kill.
        falls = actor.hp() > 0 && hp <= 0;
        actor.set_hp(std::max(hp, 0));
    });
    Fight* fight = currentFight();
    if (fight && id == hero().id())
    {
        // onHeroDead is called once for each death; revive and startFight clear the mark.
        if (hp > 0 || isHeroDead) return;
        isHeroDead = true;
        return callBack(client, fight->onHeroDead);
    }
    if (!falls) return;
    for (const Foe& monster : fight->monsters)
        if (monster.id() == id)
        {
            ++fight->kills;
            // The quests get the scene's id without its last digit, 1013 as 101.
            countForQuests(client, PlayerTaskCounter::Kills, monster.monsterid(), fight->sceneId / 10);
        }
    // onKill may start another scene, and then fight no longer stands for the one in which
    // somebody fell. The comparison below notices that.
    const int scene = sceneCount();
    // Called through a copy, as callBack does. It runs before hasFoes is asked, so a wave that it
    // adds keeps the fight from being cleared.
    if (const auto onKill = fight->onKill) onKill(client, id);
    if (scene != sceneCount() || hasFoes(*fight) || isCleared) return;
    // Set before the call, so that further deaths don't clear the fight again. addWave takes it
    // back.
    isCleared = true;
    callBack(client, fight->onCleared);
}

void hearKill(Connection& client, const std::string& body)
{
    int id, hits, hp, mp;
    if (!currentFight() || !readTyped(body, id, hits, hp, mp)) return;
    // Written directly and not through setHp, so this report can't set off the hero's death; only
    // the monster's goes that way.
    running->hero.set_hp(hp);
    running->hero.set_mp(mp);
    running->combo = std::max(running->combo, hits);
    setHp(client, id, 0);
}

void hearHit(Connection& client, const std::string& body)
{
    int id, type, x, y, direction, kind, damage, isDead, hits;
    if (!currentFight() || !readTyped(body, id, type, x, y, direction, kind, damage, isDead, hits)) return;
    running->combo = std::max(running->combo, hits);
    takeHit(client, id, damage, isDead);
}

void hearHealth(Connection& client, const std::string& body)
{
    std::string monsters;
    // The monsters' part is read only to get to the hero's hit points behind it.
    if (int hp; readTyped(body, monsters, hp)) setHp(client, hero().id(), hp);
}

// What else the hero does

void hearWalk(Connection&, const std::string& body)
{
    short fromX, fromY, x, y;
    double time;
    if (!currentFight() || !readTyped(body, fromX, fromY, time, x, y)) return;
    // Only the goal is kept. It goes in as the client sent it, since fighters hold y in the form
    // used by the messages.
    running->hero.set_x(x);
    running->hero.set_y(y);
}

const DropInfo* findDrop(int id)
{
    // What has been picked up counts as gone. The pointer returned below leads into the fight's
    // monsters and holds only until that list changes.
    if (!currentFight() || std::ranges::count(picked, id, &DropInfo::id)) return nullptr;
    for (const Foe& monster : running->monsters)
        for (const DropInfo& drop : monster.droplist())
            if (drop.id() == id) return &drop;
    return nullptr;
}

void pickUp(Connection& client, const std::string& body)
{
    constexpr int BagFull = 2, Gone = 3;
    int id = 0;
    readTyped(body, id);
    const DropInfo* drop = findDrop(id);
    // A staged refusal is spent only on a drop that exists, for otherwise Gone is the answer
    // anyway.
    int refusal = drop ? std::exchange(nextPickRefusal, 0) : Gone;
    // With a staged refusal nothing is given. A refused drop isn't entered in picked either, so
    // the hero can try again.
    if (!refusal && !giveItem(client, drop->itemid(), drop->number())) refusal = BagFull;
    if (refusal) return client.send(MessageId::PickUpDrop, typed(id), refusal);
    picked.push_back(*drop);
    client.send(MessageId::DropPickedUp, typed(hero().id(), id));
}

void passGate(Connection& client, const std::string& body)
{
    constexpr int Closed = 1;
    int mapId, hp, mp;
    // Without a fight, an open gate or a readable body the answer is Closed. The order matters:
    // running may be read only once currentFight has found it.
    if (!currentFight() || !running->onGate || !readTyped(body, mapId, hp, mp))
        return client.send(MessageId::PassGate, "", Closed);
    running->hero.set_hp(hp);
    running->hero.set_mp(mp);
    // Must be done before onGate, which may replace the fight whose monsters are gone through
    // here.
    for (const Foe& monster : running->monsters)   // he takes along what still lies there
        for (const DropInfo& drop : monster.droplist())
            if (findDrop(drop.id())) giveOrMail(client, drop.itemid(), drop.number());
    callBack(client, running->onGate);
}

void leave(Connection& client, const std::string&)
{
    // Without a fight, or if the fight has no onLeave of its own, he goes home.
    callBack(client, currentFight() ? running->onLeave : nullptr, goHome);
}

const Answers answers{{MessageId::ReadyToFight, countDown}, {MessageId::MonsterKilled, hearKill},
                      {MessageId::Hurt, hearHit},           {MessageId::MonstersHp, hearHealth},
                      {MessageId::TimedWalk, hearWalk},     {MessageId::Attack, Answers::none},
                      {MessageId::PickUpDrop, pickUp},      {MessageId::PassGate, passGate},
                      {MessageId::LeaveDungeon, leave}};
const Stagings stagings{{"refuse drop", [](const Words& words) { nextPickRefusal = words.number(0); }}};
}

void startFight(Connection& client, Fight fight)
{
    // If one fight follows straight on another, as behind a gate, the list stays. Drop ids aren't
    // given out twice, so no new drop is taken for an old one.
    if (!currentFight()) picked.clear();
    running = std::move(fight);
    isCleared = isHeroDead = false;
    if (isDuel(running->type))
        sendScene(client, MessageId::InitDuel, describeDuel(*running));
    else
        sendScene(client, MessageId::InitDungeon, describeBattle(*running));
    // Taken after sendScene, so that it is the count of the fight's own scene and not of the one
    // before.
    runningScene = sceneCount();
}

// Null as soon as another scene has been sent, though running still holds the old fight. Ask again
// after anything that may change the scene.
Fight* currentFight()
{
    return running && runningScene == sceneCount() ? &*running : nullptr;
}

// The pointer leads into the fight itself and is good only until its players change, for instance
// through sendLeave.
Fighter* findFighter(int id)
{
    Fight* fight = currentFight();
    if (!fight) return nullptr;
    if (fight->hero.playerbaseid() == id) return &fight->hero;
    const auto found = std::ranges::find(fight->others, id, &Fighter::playerbaseid);
    return found == fight->others.end() ? nullptr : &*found;
}

Foe* findFoe(int id)
{
    Fight* fight = currentFight();
    if (!fight) return nullptr;
    const auto found = std::ranges::find(fight->monsters, id, &Foe::id);
    return found == fight->monsters.end() ? nullptr : &*found;
}

void addWave(Connection& client, const std::vector<Foe>& monsters)
{
    if (!currentFight()) return;
    proto::AddBattleMonster::AddBattleMonster wave;
    // The message is filled from the copy that the fight keeps. Adding may move the list, so
    // pointers from findFoe don't outlast this.
    for (const Foe& monster : monsters)
        copyByName(running->monsters.emplace_back(monster), *wave.add_monsterlist());
    isCleared = false;
    client.send(MessageId::AddMonsters, wave);
}

void openGate(Connection& client, Spot spot, Fight::Call onPass)
{
    if (!currentFight()) return;
    // There is one call for the gate, so opening another replaces it.
    running->onGate = std::move(onPass);
    proto::copyGateProto::CopyGate gates;
    auto& gate = *gates.add_copygatelist();
    gate.set_gateid(1);
    gate.set_x(spot.x);
    gate.set_y(spot.fromTop());
    // The client is shown the next map, 13 after 12; where the hero really gets to is up to
    // onPass.
    gate.set_mapid(running->mapId + 1);
    client.send(MessageId::AddGate, gates);
}

void revive(Connection& client, int id, int freeRevivalsLeft)
{
    if (Fighter* player = findFighter(id)) player->set_hp(player->maxhp());
    // Otherwise his next death would be taken for the old one and onHeroDead wouldn't be called.
    if (id == hero().id()) isHeroDead = false;
    client.send(MessageId::Revive, typed(id, 1, freeRevivalsLeft));
}

void takeHit(Connection& client, int id, int damage, bool isDead)
{
    int hp = 0;
    withActor(id, [&](const auto& actor) {
        // Only isDead kills. With 50 hit points, a blow of 80 that isn't marked as deadly leaves
        // max(-30, 1) = 1. Somebody who is already at 0 stays there, because min(0, 1) is 0.
        hp = isDead ? 0 : std::max(actor.hp() - damage, std::min(actor.hp(), 1));
    });
    setHp(client, id, hp);
}
}

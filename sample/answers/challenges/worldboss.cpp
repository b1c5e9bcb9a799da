/*
 * Runs a timed boss event: a hall to wait in, a gate to the lair, and one count of the boss's
 * health. join begins or resumes the event and shows the hall, and passGate starts the fight. The
 * hero's hits, heard by hearHit, and the scheduled strikes of the rivals both go through wound,
 * which takes off the damage, sends the ranking and, when the boss falls, pays the hero and
 * returns him to the hall. The BossEvent in the hero's state outlasts a single fight, so earlier
 * damage still counts when he comes back before the end.
 */
#include "game/skills/SkillIds.h"
#include "net/MessageIds.h"
#include "proto/GetWorldBossInfoProto.pb.h"
#include "proto/GetWorldBossRangeProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Fights.h"
#include "sample/world/Halls.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Skills.h"

// The world boss. Its event begins when the hero asks for it, and anew when he comes back after its end.
namespace
{
using namespace sample;

constexpr int HallMap = 80401, LairMap = 80402, Gate = 100401, StoneBoss = 820001;
constexpr int AssistantsEntry = 118;
constexpr const char* BossName = "Colossus";
constexpr int BossHp = 400000, WaitSeconds = 10, EventSeconds = 1800;
constexpr int GoldPrice = 20, StarPrice = 5, BonusStep = 10, MostBonus = 100;
constexpr int Rivals = 7;   // the first of the other players

struct BossEvent
{
    // A fresh BossEvent has no HP and so is over already, which makes the first join begin a new
    // one.
    bool isOver() const { return hp <= 0 || hall.end.secondsLeft() == 0; }

    HallVisit hall;
    int hp = 0, bonus = 0;
    std::map<int, int> damage;   // by player
};

BossEvent& event()
{
    return hero().state<BossEvent>();
}

void sendRanking(Connection& client)
{
    proto::getWorldBossRange::GetWorldBossRange ranking;
    // Looking up the damage creates an entry of 0 for a player who has dealt none, which is why
    // the leaders are filtered below.
    const auto add = [&](int id) {
        auto& entry = *ranking.add_playerbossrangelist();
        entry.set_playerbaseid(id);
        entry.set_nickname(id == hero().id() ? hero().base.nickname() : findPlayer(id)->name);
        entry.set_killblood(event().damage[id]);
        // In hundredths of a per cent: 20000 damage of 400000 gives 500. The full 400000 times
        // 10000 is too large for an int, hence the 64 bits.
        entry.set_killrate(int(int64_t(entry.killblood()) * 10000 / BossHp));
    };
    // A copy, both because a map can't be sorted by its values and because add may insert into the
    // map. Equal damage keeps the order of the ids.
    std::vector<std::pair<int, int>> leaders(event().damage.begin(), event().damage.end());
    std::ranges::stable_sort(leaders, std::greater(), &std::pair<int, int>::second);
    for (const auto& [id, damage] : leaders)
        if (damage > 0) add(id);
    // The hero's own entry closes the list even when he already stands among the leaders or has
    // dealt nothing.
    add(hero().id());
    client.send(MessageId::WorldBossRanking, ranking);
}

void sendStatus(Connection& client)
{
    constexpr int Fighting = 1, Over = 2;
    const HallVisit& hall = event().hall;
    proto::getWorldBossInfo::GetWorldBossInfo status;
    auto& info = *status.mutable_bossinfo();
    info.set_status(event().isOver() ? Over : Fighting);
    info.set_waittime(hall.start.secondsLeft());
    // The end is counted from the same moment as the start, so the wait is taken off: 1810 - 10
    // leaves 1800 at the beginning.
    info.set_continuetime(hall.end.secondsLeft() - info.waittime());
    info.set_revivaltime(hall.revival.secondsLeft());
    info.set_revivalbindgold(HallVisit::RevivalPrice);
    info.set_goldadd(GoldPrice);
    info.set_staradd(StarPrice);
    info.set_maxblood(BossHp);
    info.set_currblood(event().hp);
    info.set_bossname(BossName);
    info.set_bosshead(StoneBoss);
    info.set_fightadd(event().bonus);
    client.send(MessageId::WorldBoss, status);
    sendRanking(client);
}

void showHall(Connection& client)
{
    constexpr Spot BesideCountdown{1410, 40};   // at the map's end, where the view no longer follows him
    enterHall(client, 1, HallMap, "Ashen pass", BesideCountdown, {makeNpc(Gate, {1460, 230})});
    event().hall.begin();
    sendStatus(client);
}

void join(Connection& client, const std::string&)
{
    // While the event lasts, joining again changes nothing in it: HP, damage, bonus and deadlines
    // remain.
    if (event().isOver())
    {
        // The bonus is left out and returns to 0.
        event() = {.hall{}, .hp = BossHp, .damage{}};
        event().hall.start.setIn(WaitSeconds);
        event().hall.end.setIn(WaitSeconds + EventSeconds);
        countForAssistant(client, AssistantsEntry);
    }
    showHall(client);
}

void inspire(Connection& client, const std::string& body)
{
    constexpr Refusal IsOver{MessageId::InspireWorldBoss, 1}, AtMost{MessageId::InspireWorldBoss, 2},
        NeedsGold{MessageId::InspireWorldBoss, 3}, NeedsStars{MessageId::InspireWorldBoss, 4};
    int forGold = 0;
    readTyped(body, forGold);
    if (event().isOver()) return client.refuse(IsOver);
    // Tested before the payment, so nothing is paid at the limit. Steps of 10 reach 100 after ten
    // purchases.
    if (event().bonus >= MostBonus) return client.refuse(AtMost);
    const bool isPaid = forGold ? pay(client, Currency::Gold, GoldPrice, NeedsGold)
                                : pay(client, Currency::StarStones, StarPrice, NeedsStars);
    if (isPaid) client.send(MessageId::InspireWorldBoss, typed(event().bonus += BonusStep));
}

// The fight

void wound(Connection& client, int playerId, int damage)
{
    // Strikes can still arrive after the boss has fallen; without this the reward would be paid
    // again.
    if (event().hp <= 0) return;
    // The last blow counts only for what was left: 2000 against 1500 HP adds 1500. Thus the damage
    // of all players adds up to the boss's full HP when he falls.
    damage = std::min(damage, event().hp);
    event().damage[playerId] += damage;
    client.send(MessageId::WorldBossHp, typed(event().hp -= damage));
    sendRanking(client);
    if (event().hp > 0) return;

    // A tenth of the hero's damage, rounded down: 60000 brings 6000 silver. It is paid whoever
    // struck last.
    const int reward = event().damage[hero().id()] / 10;
    give(client, Currency::Silver, reward);
    client.send(
        MessageId::WorldBossEnd,
        typed("The colossus has fallen! You get " + std::to_string(reward) + " silver."));
    laterInScene(client, 4, [&client] { showHall(client); });
}

void letRivalsStrike(Connection& client)
{
    // Each strike schedules the next one, so a single call keeps the rivals at work. The callback
    // holds the connection by reference, which must therefore outlive it.
    laterInScene(client, 1, [&client] {
        wound(client, otherPlayers()[roll(0, Rivals - 1)].id, roll(800, 2400));
        letRivalsStrike(client);
    });
}

Foe makeBoss()
{
    constexpr struct
    {
        int skill, interval, percent;
    } Blows[] = {{SkillId::Fist, 5000, 12}, {SkillId::Stones, 8000, 6}, {SkillId::Fog, 11000, 4}};

    Foe boss = makeMonster(StoneBoss, {});
    boss.set_name(BossName);
    boss.set_headmodule(StoneBoss);
    // The current HP come from the event and the highest from the constant, so a hero who returns
    // finds the boss as wounded as he left him.
    boss.set_hp(event().hp);
    boss.mutable_monsterattribute()->set_hp(BossHp);
    boss.mutable_monsterattribute()->set_level(60);
    for (const auto& [skill, interval, percent] : Blows)
    {
        *boss.add_skilllist() = skillInfoOf(skill);
        // Each blow becomes one rule, its action and condition written as JSON. The first one
        // waits 5000 and has a staticHurtPer of 12.
        auto& rule = *boss.add_monsterailist();
        rule.set_action(
            R"({"type":2001,"param":{"skillId":)" + std::to_string(skill) + R"(,"staticHurtPer":)" +
            std::to_string(percent) + "}}");
        rule.set_condition(R"([{"type":1008,"waitTime":)" + std::to_string(interval) + "}]");
    }
    return boss;
}

void carryBack(Connection& client)
{
    laterInScene(client, 2, [&client] {
        // Set when he is carried back, not at his death, and before showHall, whose status tells
        // the client how long to wait.
        event().hall.revival.setIn(HallVisit::RevivalSeconds);
        showHall(client);
    });
}

void passGate(Connection& client, const std::string&)
{
    constexpr Refusal NotNow{MessageId::WorldBossWait, 1};
    const HallVisit& hall = event().hall;
    // A countdown with one second left already lets him pass, so a client that is slightly ahead
    // is not turned away.
    if (!hall.isOn() || event().isOver() || hall.start.secondsLeft() > 1 || hall.revival.secondsLeft() > 1)
        return client.refuse(NotNow);
    client.send(MessageId::WorldBossWait);
    // There is no onCleared here: the boss's fall is noticed by wound, from the event's HP.
    startFight(
        client, {.type = Map::WorldBoss,
                 .mapId = LairMap,
                 .name = "The lair",
                 .hero = heroAsFighter({1060, 130}),
                 .others = {asFighter(otherPlayers()[1], {1200, 60}, HerosCamp)},
                 .monsters = {makeBoss()},
                 .onHeroDead = carryBack});
    letRivalsStrike(client);
}

bool hearHit(Connection& client, const std::string& body)
{
    const Fight* fight = currentFight();
    const std::optional<ReportedHit> hit = readHit(body);
    // The tests run in this order because the later ones read the fight and the hit. A blow at
    // anything but the boss, the first monster of the lair, is left unclaimed.
    if (!fight || fight->mapId != LairMap || !hit || hit->id != fight->monsters.front().id()) return false;
    wound(client, hero().id(), hit->damage);
    return true;
}

void leave(Connection& client, const std::string&)
{
    // The event itself is kept, and join takes it up again if it is not over.
    client.send(MessageId::LeaveWorldBossHall);
    goHome(client);
}

void stageRevival(Connection& client, const Words& seconds)
{
    event().hall.revival.setIn(seconds.number(0));
    sendStatus(client);
}

const Answers answers{
    {MessageId::WorldBoss, join},
    {MessageId::InspireWorldBoss, inspire},
    {MessageId::WorldBossWait, passGate},
    {MessageId::LeaveWorldBossHall, leave}};
const Claims claims{
    {MessageId::Hurt, hearHit}, {MessageId::Revive, [](Connection& client, const std::string&) {
                                     return event().hall.sellRevival(client);
                                 }}};
// "new boss" empties the event, so the next join begins one with full HP; "boss wound" strikes in
// the name of the first other player and can also bring about the fall.
const Stagings stagings{
    {"boss revival", stageRevival},
    {"new boss", [](Connection&, const Words&) { event() = {}; }},
    {"boss wound",
     [](Connection& client, const Words& words) { wound(client, otherPlayers()[0].id, words.number(0)); }}};
}

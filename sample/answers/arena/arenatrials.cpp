/*
 * Lists the contestants of the trial, starts fights against them and scores the results. Trial
 * holds the number of players, the challenges left, the score and whether a fight is still
 * undecided. A challenge takes the stake, uses up one try, marks the fight undecided and starts
 * it. Judge then takes the first report of a death, adds to the score on a win and clears the
 * mark.
 */
#include "proto/AddPlayerArenaActivityProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Arena.h"
#include "sample/world/Duels.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "ui/Athletics/ArenaIds.h"

// The heroes' trial and the cruel one.
namespace
{
using namespace sample;

const std::string Hours = "00:00 - 24:00";
constexpr int LeastLevel = 42, TrialScene = 950;
constexpr Refusal NotQualified{MessageId::CruelTrial, 4}, NoChallenges{MessageId::CruelTrial, 2},
    OpponentGone{MessageId::CruelTrialFight, 1}, NeedsProp{MessageId::ChooseArenaStake, 2};

struct Trial   // hero().state<Trial>()
{
    // A veteran's 940 fits the third row he is given in the list: the row above has 951 and the
    // one below 933.
    explicit Trial(const Hero& hero) : score(hero.isVeteran() ? 940 : 0) {}

    int players = 12, challengesLeft = 5;
    int score;
    bool isUndecided = false;   // the fight that runs
};

Trial& trial()
{
    return hero().state<Trial>();
}

void sendPlayers(Connection& client, const std::string&)
{
    if (hero().level() < LeastLevel) return client.refuse(NotQualified);
    proto::addPlayerArenaActivity::AddPlayerArenaActivity reply;
    reply.set_leftthreatsnum(trial().challengesLeft);
    reply.set_battlecoin(hero().honour);
    reply.set_activitytime(Hours);
    // Counted from 0: a veteran stands third, anybody else last, which is row 11 of 12.
    const int herosRow = hero().isVeteran() ? 2 : trial().players - 1;
    for (int i = 0; i < trial().players; ++i)
    {
        // Starts again from the first player when the list is longer than the number of known
        // players.
        const OtherPlayer& player = otherPlayers()[i % otherPlayers().size()];
        auto& row = *reply.add_playerlist();
        row.set_playerbaseid(i == herosRow ? hero().id() : player.id);
        row.set_name(i == herosRow ? hero().base.nickname() : player.name);
        row.set_scoreday(i == herosRow ? trial().score : 960 - 9 * i);
        // Two rows share each status: rows 0 and 1 have 1, rows 2 and 3 have 2, rows 4 and 5 have
        // 3, and the rest stay at 4.
        row.set_promotedstatus(std::min(i / 2 + 1, 4));
        row.set_fight(i == herosRow ? hero().base.playerattribute().fight() : player.fight);
    }
    client.send(MessageId::CruelTrial, reply);
}

void challenge(Connection& client, const std::string& body)
{
    int id = 0, prop = 0;
    readTyped(body, id, prop);
    const OtherPlayer* rival = findPlayer(id);
    if (!rival) return client.refuse(OpponentGone);
    client.send(MessageId::CruelTrialFight);
    if (trial().challengesLeft == 0) return client.refuse(NoChallenges);
    // The stake comes before the count, so a hero who can't pay keeps his challenge.
    if (!payStake(client, AllBattleCoins, prop)) return client.refuse(NeedsProp);
    --trial().challengesLeft;

    Fight fight{
        .type = Map::NewFight,
        .mapId = MapId::Arena,
        .sceneId = TrialScene,
        .hero = heroAsFighter({400, 140})};
    Fighter& robot = fight.others.emplace_back(robotOf(*rival, {500, 140}));
    // Leaves the rival a twentieth of his health, 100 of 2000 for instance, so the fight is short.
    robot.set_hp(robot.hp() / 20);
    trial().isUndecided = true;
    startFight(client, fight);
}

// The client says who lies dead, more than once.
bool judge(Connection& client, const std::string& body)
{
    // The scene tells this trial's fights from others. False leaves the report to whoever else
    // deals with such rewards.
    if (!currentFight() || currentFight()->sceneId != TrialScene) return false;
    // A repeated report is still claimed, but finds the mark cleared and neither scores nor
    // answers again.
    if (int fallen; readTyped(body, fallen) && trial().isUndecided)
    {
        trial().isUndecided = false;
        // The hero has lost if the fallen one is himself, and won if it is another.
        const bool hasWon = fallen != hero().id();
        if (hasWon) trial().score += 10;
        client.send(MessageId::ArenaActivityReward, typed(int(hasWon)));
    }
    return true;
}

void sendHours(Connection& client, const std::string&)
{
    client.send(MessageId::CruelTrialChampion, typed(trial().score, Hours));
}

// "cruel trial" PLAYERS CHALLENGES
void stageTrial(Connection&, const Words& words)
{
    trial().players = words.number(0);
    trial().challengesLeft = words.number(1);
}

const Answers answers{
    {MessageId::CruelTrial, sendPlayers},
    {MessageId::CruelTrialFight, challenge},
    {MessageId::CruelTrialChampion, sendHours}};
const Claims claims{{MessageId::ArenaReward, judge}};
const Stagings stagings{{"cruel trial", stageTrial}};
}

/*
 * Answers for the arena's record and ranking, and runs its matches. A match goes from
 * searchForOpponents to chooseStake, which takes payment, then to beginFight and at last to
 * sendResult, reached through judge or when the time is up. Standing carries the state between
 * these steps: isMatched allows one choice of stake, and a stake other than 0 means that a staked
 * fight still runs. Battle coins are the hero's honour, which grows by a timer, by horns and is
 * spent on stakes.
 */
#include "sample/world/Arena.h"

#include "engine/base/Clock.h"
#include "proto/GetPlayerArenaProto.pb.h"
#include "proto/GetStreakRankingProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Deadline.h"
#include "sample/world/Duels.h"
#include "sample/world/Gifts.h"
#include "sample/world/Items.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Tables.h"
#include "ui/Athletics/ArenaIds.h"

// The hero's standing in the arena, his battle coins, and his matches.
namespace sample
{
namespace
{
constexpr int GoldenHorn = 2050144, Horn = 2050143;
constexpr int LeastLevel = 18, AssistantsTask = 113;
constexpr int CoinSeconds = 1800, StreakSeconds = 600, FightSeconds = 180;
constexpr Refusal TooYoung{MessageId::Arena, 1}, TooLate{MessageId::ChooseArenaStake, 1},
    NeedsProp{MessageId::ChooseArenaStake, 2}, NoSuchItem{MessageId::UseItem, 1};

enum Outcome
{
    Lost,
    Won,
    Drawn
};

struct Standing   // hero().state<Standing>()
{
    explicit Standing(const Hero& hero)
    {
        if (!hero.isVeteran()) return;
        streak = 2;
        endOfStreak.setIn(StreakSeconds);
        winsToday = 4;
        place = 17;
    }

    int streak = 0;
    Deadline endOfStreak;
    int winsToday = 0, place = 41;
    int teamIncomes = 3;

    int searches = 0;   // so far; one that was cancelled finds nobody
    bool isDeserted = false, isMatched = false;
    std::vector<int> companions;
    int stake = 0;   // of the fight that runs
};

Standing& standing()
{
    return hero().state<Standing>();
}

// Coins fall due at multiples of 1800 seconds of the wall clock: 1000 seconds past one leaves 800.
// Exactly on one it gives 1800, never 0, so awaitCoin can't fire again at once.
int secondsToNextCoin()
{
    return CoinSeconds - int(wallClock().tv_sec % CoinSeconds);
}

// Sets itself up again after each coin. The timer also runs on while the hero has his full number,
// so coins resume once he has spent some.
void awaitCoin(Connection& client)
{
    client.later(secondsToNextCoin(), [&client] {
        if (hero().honour < AllBattleCoins) give(client, Currency::Honour, 1);
        awaitCoin(client);
    });
}

void sendRecord(Connection& client, const std::string&)
{
    if (hero().level() < LeastLevel) return client.refuse(TooYoung);
    Standing& own = standing();
    // A streak whose time is up lapses when the record is next asked for, unless it is a multiple
    // of three: 4 falls to 0, 3 stays.
    if (own.endOfStreak.secondsLeft() == 0 && own.streak % 3 != 0) own.streak = 0;

    proto::getPlayerArena::GetPlayerArena reply;
    auto& record = *reply.mutable_playerarena();
    record.set_playerbaseid(hero().id());
    record.set_name(hero().base.nickname());
    record.set_level(hero().level());
    record.set_rank(hero().militaryRank);
    *record.mutable_bodyidlist() = hero().base.bodyidlist();
    record.set_range(own.place);
    record.set_exploit(hero().warPoints);
    record.set_battlecoin(hero().honour);
    record.set_coingranttime(hero().honour < AllBattleCoins ? secondsToNextCoin() : 0);
    record.set_streaknum(own.streak);
    record.set_streaktime(own.endOfStreak.secondsLeft());
    record.set_winnumday(own.winsToday);
    record.set_multitime(own.teamIncomes);
    client.send(MessageId::Arena, reply);
    sendArenaRooms(client);
}

void sendLeaders(Connection& client, const std::string&)
{
    proto::getStreakRanking::GetStreakRanking reply;
    reply.set_mystreakranking(standing().place);
    for (int place = 1; place <= 9; ++place)
    {
        const OtherPlayer& player = otherPlayers()[place];
        auto& row = *reply.add_streakranking();
        row.set_ranking(place);
        // Kind and amount in one text: the first place shows "2050144,9", the fourth "2050143,6".
        row.set_items(std::to_string(place <= 3 ? GoldenHorn : Horn) + "," + std::to_string(10 - place));
        row.set_username(player.name);
        row.set_userrole(player.occupation);
        row.set_usersex(player.sex);
        row.set_streakwin(26 - 2 * place);
        // The last term makes the steps uneven: places 1 to 4 have 28, 25, 25 and 22 wins.
        row.set_daywin(31 - 2 * place - place % 3);
    }
    client.send(MessageId::ArenaRanking, reply);
}

// False means that the request is not about a horn. A missing horn still counts as handled, since
// the refusal is its answer.
bool blowHorn(Connection& client, const std::string& body)
{
    constexpr int OfThatSort = 1;
    int kind = 0, idKind = 0;
    readTyped(body, kind, idKind);
    if (idKind != OfThatSort || (kind != Horn && kind != GoldenHorn)) return false;
    Item* stack = smallestStack(kind);
    if (!stack)
    {
        client.refuse(NoSuchItem);
        return true;
    }
    takeFrom(client, *stack, 1);
    setAmount(
        client, Currency::Honour,
        kind == Horn ? std::min(hero().honour + 1, AllBattleCoins) : AllBattleCoins);
    client.send(MessageId::UseItem);
    return true;
}

// The match

// The further down the hero stands, the weaker they are.
OtherPlayer opponent(int number = 0)
{
    std::vector<OtherPlayer> others = otherPlayers();
    std::erase_if(others, [](const OtherPlayer& player) {
        return std::ranges::count(standing().companions, player.id);
    });
    // Place 17 gives index 14, and place 1 gives 0. The upper bound leaves room for numbers 0 to
    // 2: with forty others, place 41 gives 37, so the third opponent is the last in the list. At
    // least three must be left once the companions are out, and there may be at most two
    // companions.
    return others[std::clamp(standing().place - 3, 0, int(others.size()) - 3) + number];
}

void countWin(Connection& client)
{
    Standing& own = standing();
    ++own.winsToday;
    own.place = std::max(own.place - 1, 1);
    own.endOfStreak.setIn(StreakSeconds);
    // The streak grows before the lookup, so the row is that of the new length. Lengths without a
    // row bring no reward.
    if (const Row* row = table("config/VictoryArena").find(++own.streak))
        giveOrMail(client, row->text("reward"));
}

// The client adds the points by itself.
void sendResult(Connection& client, Outcome outcome)
{
    constexpr int Emblems = 1;
    // Setting the stake to 0 ends the fight for keepFighting and for the time limit, which both
    // look at it. Without a stake neither wins nor the streak change.
    const int stake = std::exchange(standing().stake, 0);
    if (stake && outcome == Won) countWin(client);
    if (stake && outcome == Lost) standing().streak = 0;

    // A win with stake 2 brings 24 points, a defeat takes 16. The next line limits the loss to
    // what he has: with 10 points he loses 10, so they don't fall below 0.
    const int change = std::max(stake, 1) * (outcome == Won ? 12 : outcome == Lost ? -8 : 0);
    const int points = std::max(change, -hero().warPoints);
    hero().warPoints += points;
    client.send(MessageId::ArenaReward, typed(int(outcome), points, stake ? standing().streak : 0, Emblems));
}

// The client says who lies dead in a duel, until it hears the result: once nobody of his side stands.
void judge(Connection& client, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    const Fighter* fallen = findFighter(id);
    if (!fallen) return;
    const int camp = fallen->camp();
    takeHit(client, id, 0, true);
    const auto stands = [&](const Fighter& player) { return player.camp() == camp && player.hp() > 0; };
    // The hero is not among the others, so he is asked about separately. While one of the fallen's
    // camp has hp left, the duel goes on.
    if (stands(currentFight()->hero) || std::ranges::any_of(currentFight()->others, stands)) return;
    if (std::exchange(currentFight()->isJudged, true)) return;   // one blow may fell several
    sendResult(client, camp == HerosCamp ? Lost : Won);
}

// Everybody strikes again and again, as long as he stands.
void keepFighting(Connection& client)
{
    laterInScene(client, 4, [&client] {
        if (!standing().stake) return;
        // Goes through a copy, so that an assault may change the list without upsetting the loop.
        for (const Fighter& other : std::vector(currentFight()->others))
            sendAssault(client, other.playerbaseid(), other.maxhp() / 50);
        keepFighting(client);
    });
}

// The opponents come worn from other fights.
void beginFight(Connection& client, int stake)
{
    Standing& own = standing();
    Fight fight{
        .type = Map::NewFight,
        .mapId = MapId::Arena,
        .seconds = FightSeconds,
        .hero = heroAsFighter({400, 140})};
    // One opponent more than there are companions, to match the hero's side: with two companions
    // three stand at x 500, 640 and 780, each 50 lower than the one before.
    for (int i = 0; i <= int(own.companions.size()); ++i)
    {
        Fighter& robot = fight.others.emplace_back(robotOf(opponent(i), {500 + 140 * i, 140 + 50 * i}, i));
        robot.set_hp(robot.hp() / 10);
    }
    // The companions line up to the left of the hero at 400: the first at 270, the second at 140.
    for (int x = 400; int id : own.companions)
        fight.others.push_back(asFighter(*findPlayer(id), {x -= 130, 200}, HerosCamp));
    fight.onReady = [](Connection& client) {
        keepFighting(client);
        // A fight that was decided earlier has left a stake of 0, so the time limit then does
        // nothing.
        laterInScene(client, FightSeconds, [&client] {
            if (standing().stake) sendResult(client, Drawn);
        });
    };

    // Has to be set before the fight is ready, or keepFighting would stop at its first round.
    own.stake = stake;
    // Used up by starting a fight with companions, whatever its result.
    if (!own.companions.empty()) own.teamIncomes = std::max(own.teamIncomes - 1, 0);
    leaveArenaRoom();
    countForQuests(client, PlayerTaskCounter::Arena);
    countForAssistant(client, AssistantsTask);
    startFight(client, fight);
}

void chooseStake(Connection& client, const std::string& body)
{
    int stake = 1, prop = 0;
    readTyped(body, stake, prop);
    // Reading the match also clears it, so a second choice for the same match is too late, as is
    // one after the search has ended.
    if (!std::exchange(standing().isMatched, false)) return client.refuse(TooLate);
    if (!payStake(client, stake, prop)) return client.refuse(NeedsProp);
    laterInScene(client, 1, [=, &client] { beginFight(client, stake); });
}

void stopSearch(Connection& client, const std::string& body)
{
    endArenaSearch();
    client.send(MessageId::StopArenaMatch, body);
}

void stageOpponentLeaves(Connection& client, const Words&)
{
    endArenaSearch();
    client.send(MessageId::ArenaStakeClosed);
}

const Answers answers{
    {MessageId::Arena, sendRecord},
    {MessageId::ArenaRanking, sendLeaders},
    {MessageId::StopArenaMatch, stopSearch},
    {MessageId::ChooseArenaStake, chooseStake},
    {MessageId::ArenaReward, judge}};
const Claims claims{{MessageId::UseItem, blowHorn}};
const OnEnter coins(OnEnter::Data, awaitCoin);
const Stagings stagings{
    {"arena deserted", [](Connection&, const Words& words) { standing().isDeserted = words.number(0, 1); }},
    {"team incomes", [](Connection&, const Words& words) { standing().teamIncomes = words.number(0); }},
    {"arena draw", [](Connection& client, const Words&) { sendResult(client, Drawn); }},
    {"opponent leaves", stageOpponentLeaves}};
}

void searchForOpponents(Connection& client, std::vector<int> companions)
{
    standing().companions = std::move(companions);
    // Each search remembers its own number. Searching, stopping and searching again counts 1, 2,
    // 3, and the first timer, which holds 1, finds 3 and does nothing. A deserted arena leaves the
    // search without an answer.
    laterInScene(client, 3, [&client, search = ++standing().searches] {
        if (search != standing().searches || standing().isDeserted) return;
        standing().isMatched = true;
        client.send(MessageId::ArenaMatched, typed(hero().base.playerattribute().fight(), opponent().fight));
    });
}

// Raising the number disowns a pending timer, and clearing the match covers opponents who were
// already found.
void endArenaSearch()
{
    ++standing().searches;
    standing().isMatched = false;
}

// A golden horn covers the whole stake and leaves the coins alone. Otherwise horns fill the gap
// one for one: a stake of 5 with 3 coins takes 2 horns and 3 coins. A horn that is offered without
// need is kept.
bool payStake(Connection& client, int coins, int prop)
{
    const int lacking = std::max(coins - hero().honour, 0);
    if (prop == GoldenHorn) return takeItem(client, GoldenHorn);
    if (lacking > 0 && (prop != Horn || !takeItem(client, Horn, lacking))) return false;
    return pay(client, Currency::Honour, coins - lacking);
}
}

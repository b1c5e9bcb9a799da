/*
 * Shows the ladder around the hero, lets him challenge those offered, and moves him up when he
 * beats someone above him. Ladder keeps his place, tries, price, rest and log. The other players'
 * order never changes: playerAt fits the hero in among them, so a new place for him shifts the
 * rest by itself. A challenge uses up a try and starts a fight, whose two outcomes both lead to
 * finish, where log, place, rest and reward are settled.
 */
#include "game/guide/Features.h"
#include "net/MessageIds.h"
#include "proto/LogRingProto.pb.h"
#include "proto/RingProto.pb.h"
#include "proto/RingRangeProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Duels.h"
#include "sample/world/Friends.h"
#include "sample/world/Gifts.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Rests.h"

// The ladder of the peak duel, on which the other players stand in their order, and the hero among them.
namespace
{
using namespace sample;

constexpr int Offered = 5, RestSeconds = 600, PriceStep = 10, Silver = 2990001;
constexpr Refusal Resting{MessageId::PeakChallenge, 1}, UsedUp{MessageId::PeakChallenge, 2},
    LadderChanged{MessageId::PeakChallenge, 3}, NoGold{MessageId::BuyPeakChallenge, 1};

struct Duel
{
    enum Role
    {
        Challenger = 1,
        Challenged,
        Onlooker
    };
    enum Move
    {
        Kept,
        Rose,
        Fell,
        // Used for a duel between others, where no place is given.
        Untold
    };

    Role role;
    std::string rival;
    bool hasWon;
    Move move;
    int place;
};

struct Ladder   // hero().state<Ladder>()
{
    explicit Ladder(const Hero& hero)
    {
        if (!hero.isVeteran()) return;
        place = 21;
        log = {
            {Duel::Challenged, "Elowen", false, Duel::Fell, 21},
            {Duel::Challenger, "Elowen", true, Duel::Rose, 20},
            {Duel::Onlooker, "Borin", false, Duel::Untold, 0}};
    }

    int place = 40, challengesLeft = 5, price = PriceStep;
    Deadline endOfRest;
    std::vector<Duel> log;   // the newest first
};

Ladder& ladder()
{
    return hero().state<Ladder>();
}

OtherPlayer playerAt(int place)
{
    if (place == ladder().place) return heroAsPlayer();
    // The list of others leaves the hero out, so places below him are one further along. With the
    // hero at 21, place 20 is index 19 and place 22 is index 20.
    return otherPlayers()[place - 1 - (place > ladder().place)];
}

// Those just above the hero, or at the top those around him.
std::vector<int> offeredPlaces()
{
    std::vector<int> places;
    // From place 40 it offers 35 to 39. From place 3 it starts at 1, skips the hero and gives 1,
    // 2, 4, 5 and 6. The loop ends at five found, not at a fixed place, so there must be enough
    // players below him.
    for (int place = std::max(ladder().place - Offered, 1); places.size() < Offered; ++place)
        if (place != ladder().place) places.push_back(place);
    return places;
}

// The type of info is left open because the ladder and the top ten use different messages with the
// same setters.
void describe(int place, auto& info)
{
    const OtherPlayer player = playerAt(place);
    info.set_playerbaseid(player.id);
    info.set_nickname(player.name);
    info.set_battle(player.fight);
    info.set_level(player.level);
    info.set_range(place);
    info.set_sex(player.sex);
    info.set_occupation(player.occupation);
}

void sendState(Connection& client, const std::string&)
{
    proto::ring::Ring state;
    for (int place : offeredPlaces()) describe(place, *state.add_ringlist());
    state.set_ringtimes(ladder().challengesLeft);
    state.set_time(ladder().endOfRest.secondsLeft());
    state.set_range(ladder().place);
    state.set_cost(ladder().price);
    auto& reward = *state.add_ringvolist();
    reward.set_id(Silver);
    // Grows by 1000 with each place gained: 1000 at place 40, 20000 at place 21.
    reward.set_number(1000 * (41 - ladder().place));
    client.send(MessageId::PeakDuel, state);
}

void sendTopTen(Connection& client, const std::string&)
{
    proto::ringRange::RingRange best;
    for (int place = 1; place <= 10; ++place) describe(place, *best.add_ringrangelist());
    client.send(MessageId::PeakTopTen, best);
}

void sendLog(Connection& client, const std::string&)
{
    proto::LogRing::LogRing log;
    for (const Duel& duel : ladder().log)
    {
        auto& line = *log.add_logringlist();
        line.set_nickname(duel.role == Duel::Challenger ? hero().base.nickname() : duel.rival);
        line.set_rivalname(duel.role == Duel::Challenger ? duel.rival : playerAt(2).name);
        line.set_flag(duel.role);
        line.set_type(duel.hasWon ? 1 : 2);
        line.set_rank(duel.move);
        line.set_range(duel.place);
    }
    client.send(MessageId::PeakLog, log);
}

void finish(Connection& client, int place, bool hasWon)
{
    Ladder& own = ladder();
    // A smaller number is a higher place, and near the top the hero may also beat someone below
    // him, which must not move him down.
    const bool rises = hasWon && place < own.place;
    // The rival's name has to be read before the hero's place changes. Afterwards playerAt would
    // return the hero himself for that place.
    own.log.insert(
        own.log.begin(),
        {Duel::Challenger, playerAt(place).name, hasWon, rises ? Duel::Rose : Duel::Kept, place});
    if (rises) own.place = place;
    // The rest runs from the end of the duel, whether won or lost.
    own.endOfRest.setIn(RestSeconds);

    // The same text, an item and its number such as 2990001,3000, serves to give the reward and to
    // show it.
    const std::string reward = std::to_string(Silver) + (hasWon ? ",3000" : ",500");
    giveGifts(client, reward);
    client.send(MessageId::PeakResult, typed(int(hasWon), reward));
    // Both outcomes are emptied, so the fight can't be settled, logged and rewarded a second time.
    currentFight()->onCleared = currentFight()->onHeroDead = [](Connection&) {};
}

void challenge(Connection& client, const std::string& body)
{
    int place = 0;
    readTyped(body, place);
    if (ladder().endOfRest.secondsLeft() > 0) return client.refuse(Resting);
    if (ladder().challengesLeft == 0) return client.refuse(UsedUp);
    // The offer is worked out anew, so a place the client was shown earlier is refused if the hero
    // has moved since and it is no longer among the five.
    if (!std::ranges::count(offeredPlaces(), place)) return client.refuse(LadderChanged);
    // The try is gone once the fight begins, whatever its result.
    --ladder().challengesLeft;
    client.send(MessageId::PeakChallenge);
    countForQuests(client, PlayerTaskCounter::PeakDuels);

    Fight duel{.type = Map::PeakDuel, .mapId = MapId::Arena, .hero = heroAsFighter({400, 140})};
    duel.monsters = {rivalOf(playerAt(place), {560, 140})};
    // The place is copied into the call, which runs long after this function has returned.
    duel.onCleared = [=](Connection& client) { finish(client, place, true); };
    duel.onHeroDead = [=](Connection& client) { finish(client, place, false); };
    startFight(client, duel);
}

void sellChallenge(Connection& client, const std::string&)
{
    if (!payAnyGold(client, ladder().price, NoGold)) return;
    // The price paid is the old one, and the client gets the new: the first purchase costs 10 and
    // reports 6 challenges and a price of 20.
    client.send(MessageId::BuyPeakChallenge, typed(++ladder().challengesLeft, ladder().price += PriceStep));
}

bool endRest(Connection& client, const std::string& body)
{
    // False leaves the end of a different rest, such as the wish tree's, to its own claim.
    if (int feature; !readTyped(body, feature) || feature != Feature::PeakDuel) return false;
    sellEndOfRest(client, ladder().endOfRest);
    return true;
}

// "ladder" PLACE CHALLENGES REST
void stageLadder(Connection&, const Words& words)
{
    // Keeps the place between 1 and the number of other players, within what playerAt can look up.
    ladder().place = std::clamp<int>(words.number(0), 1, otherPlayers().size());
    ladder().challengesLeft = words.number(1);
    ladder().endOfRest.setIn(words.number(2));
}

// "duel log" N: so many more lines.
void stageLog(Connection&, const Words& words)
{
    for (int i = 0; i < words.number(0); ++i)
        ladder().log.push_back({Duel::Challenged, playerAt(1 + i % 10).name, true, Duel::Kept, 0});
}

const Answers answers{
    {MessageId::PeakDuel, sendState},
    {MessageId::PeakTopTen, sendTopTen},
    {MessageId::PeakLog, sendLog},
    {MessageId::PeakChallenge, challenge},
    {MessageId::BuyPeakChallenge, sellChallenge}};
const Claims claims{{MessageId::ClearCooldown, endRest}};
const Stagings stagings{{"ladder", stageLadder}, {"duel log", stageLog}};
}

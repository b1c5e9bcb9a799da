/*
 * Leads the hero through eighteen duels in a fixed order, the health left from one being carried
 * into the next. act turns a stage request into fight or takeReward; winning only marks the stage
 * as won, and taking the reward opens the next. A duel can be ended by its own callbacks or by the
 * client's report in judge, and these meet in endFight, which counts the first. A defeat leaves no
 * health, which bars further duels until reset.
 */
#include "net/MessageIds.h"
#include "proto/PlayerValleysWarProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Duels.h"
#include "sample/world/Friends.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"

// The western journey, whose stages the other players guard, the weakest first.
namespace
{
using namespace sample;

constexpr int Stages = 18, DuelSeconds = 120;
constexpr int Silver = 2990001, Experience = 2990007;
constexpr int Refused = 1;
constexpr Refusal ResetUsedUp{MessageId::ResetJourney, 1};
enum State
{
    Open,
    Won
};
// Sent to the client as numbers; TakenAlready is 4 and NoHealth 5.
enum Reason
{
    NoSuchStage = 1,
    NotWon = 3,
    TakenAlready,
    NoHealth
};

struct Journey   // hero().state<Journey>()
{
    // The index of the current stage, from 0. It reaches Stages once the last reward is taken, and
    // then act refuses every index until a reset.
    int layer = 2;
    int state = Open;
    int health = 70;   // in per cent
    int resets = 1;
    // True from the start of a duel until its first reported end.
    bool fights = false;
};

Journey& journey()
{
    return hero().state<Journey>();
}

const OtherPlayer& guardOf(int index)
{
    // Index 0 gets entry 36 and index 17 entry 2, so the list must hold at least 37 players, the
    // strongest first.
    return otherPlayers()[2 * (Stages - index)];
}

int silverOf(int index)
{
    return 2000 * (index + 1);
}

int experienceOf(int index)
{
    return 300 * (index + 1);
}

void sendJourney(Connection& client, int messageId)
{
    proto::PlayerValleysWar::PlayerValleysWar message;
    message.set_maxlayer(Stages);
    message.set_leavecount(journey().resets);
    message.set_currlayer(journey().layer);
    message.set_currstate(journey().state);
    message.set_leavehp(journey().health);
    for (int index = 0; index < Stages; ++index)
    {
        const OtherPlayer& guard = guardOf(index);
        auto& stage = *message.add_valleysdata();
        stage.set_occupation(guard.occupation);
        stage.set_sex(guard.sex);
        stage.set_level(guard.level);
        stage.set_fight(guard.fight);
        stage.set_nickname(guard.name);
        stage.set_armyname(armyOf(guard));
        stage.set_rewardtype(index % 3);
        for (const auto& [item, count] :
             {std::pair{Silver, silverOf(index)}, {Experience, experienceOf(index)}})
        {
            auto& reward = *stage.add_vr();
            reward.set_itemid(item);
            reward.set_itemnum(count);
        }
    }
    client.send(messageId, message);
}

// Unlike client.refuse, this answer also carries the stage's index beside the reason.
void refuse(Connection& client, int index, Reason reason)
{
    client.send(MessageId::JourneyStage, typed(index, int(reason)), Refused);
}

void endFight(Connection& client, bool won)
{
    // The same end may be reported by a callback and by the client. The exchange lowers the flag
    // at once, so a second report can't change the state or the health again.
    if (!std::exchange(journey().fights, false)) return;
    if (won) journey().state = Won;
    const Fighter& own = currentFight()->hero;
    // A winner keeps at least 1 per cent: 3 of 1000 HP would round down to 0 and bar him from the
    // next duel like a loser. The product is taken in 64 bits, as HP times 100 may not fit an int.
    journey().health = won ? std::max(1, int(int64_t(own.hp()) * 100 / own.maxhp())) : 0;
    client.send(MessageId::JourneyResult, typed(int(won), journey().layer, journey().health, 0));
}

// The record of a duel tells no highest HP: who begins with less loses it right behind the start.
void weaken(Connection& client)
{
    Fighter& own = currentFight()->hero;
    // With 5000 HP at most and 70 per cent left, 1500 are lost and he begins with 3500.
    const int lost = int(int64_t(own.maxhp()) * (100 - journey().health) / 100);
    own.set_hp(own.maxhp() - lost);
    if (lost > 0) client.send(MessageId::Hp, typed(hero().id(), -lost, 0));
}

void fight(Connection& client, int index)
{
    if (journey().health == 0) return refuse(client, index, NoHealth);
    Fight duel{.type = Map::WesternJourney, .mapId = MapId::Arena, .seconds = DuelSeconds};
    duel.monsters = {rivalOf(guardOf(index), {600, 140})};
    duel.onCleared = [](Connection& client) { endFight(client, true); };
    duel.onHeroDead = [](Connection& client) { endFight(client, false); };
    // Must be set before the duel can end, or endFight would ignore the result.
    journey().fights = true;
    client.send(MessageId::JourneyStage, typed(index, 0));
    startFight(client, duel);
    // Comes after startFight because it changes the hero of the running fight.
    weaken(client);
}

void takeReward(Connection& client, int index)
{
    if (journey().state != Won) return refuse(client, index, NotWon);
    give(client, Currency::Silver, silverOf(index));
    gainExperience(client, experienceOf(index));
    // Only here does the journey move on, so a won stage stays current until its reward is taken,
    // and each reward is given once.
    ++journey().layer;
    journey().state = Open;
    client.send(MessageId::JourneyStage, typed(index, 1));
}

void act(Connection& client, const std::string& body)
{
    // The -1 makes a request without a readable index fail the range check below.
    int index = -1, takes = 0;
    readTyped(body, index, takes);
    if (index < 0 || index >= Stages || index > journey().layer) return refuse(client, index, NoSuchStage);
    if (index < journey().layer) return refuse(client, index, TakenAlready);
    takes ? takeReward(client, index) : fight(client, index);
}

// The client says who lies dead, perhaps more than once.
bool judge(Connection& client, const std::string& body)
{
    // The message is claimed only during a journey duel; otherwise false leaves it alone.
    if (!currentFight() || currentFight()->type != Map::WesternJourney) return false;
    if (int loser; readTyped(body, loser)) endFight(client, loser != hero().id());
    return true;
}

void reset(Connection& client, const std::string&)
{
    if (journey().resets == 0) return client.refuse(ResetUsedUp);
    // The old count of resets is read before the assignment replaces it. The members left out take
    // their defaults: the stage is open, and a duel still running no longer counts.
    journey() = {.layer = 0, .health = 100, .resets = journey().resets - 1};
    sendJourney(client, MessageId::ResetJourney);
}

void stage(Connection& client, const Words& words)   // the current stage's index, and 1 when it is won
{
    // Health and resets keep their values.
    journey().layer = words.number(0);
    journey().state = words.number(1);
    sendJourney(client, MessageId::WesternJourney);
}

const Answers answers{
    {MessageId::WesternJourney,
     [](Connection& client, auto&) { sendJourney(client, MessageId::WesternJourney); }},
    {MessageId::JourneyStage, act},
    {MessageId::ResetJourney, reset}};
const Claims claims{{MessageId::ArenaReward, judge}};
const Stagings stagings{{"journey", stage}};
}

/*
 * Keeps the hero's place in a climb of seven tiers and answers the requests to fight, advance or
 * begin again. The stage just past the best one must be fought: challenge starts that fight and
 * win, its callback, pays and moves on. Stages already beaten are passed by advance without a
 * fight, and rest leads back to the first stage at the cost of one rest. All of them work on the
 * one Expedition in the hero's state, which sendState reports.
 */
#include "net/MessageIds.h"
#include "proto/GetPlayerExpeditionProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Fights.h"
#include "sample/world/Hero.h"
#include "sample/world/Items.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"

// The expedition. The veteran has cleared seven stages of its first tier, and stands at its beginning.
namespace
{
using namespace sample;

// Indexed by tier - 1, as tiers count from 1. The length of the table is also the number of tiers.
constexpr int StagesOfTier[] = {10, 15, 20, 25, 25, 25, 30};
constexpr int Oilstone = 2020101, AssistantsTask = 105;
constexpr Refusal NotThere{MessageId::StartExpedition, 1}, MustFight{MessageId::AdvanceExpedition, 1},
    NoRest{MessageId::RestExpedition, 1};

struct Expedition   // hero().state<Expedition>()
{
    int silver() const { return 100 * level * tier; }
    int dust() const { return level + tier; }
    // Tier 1 and level 8 give "2990001,800#2020101#2990006,9".
    std::string goods() const { return listGoods("2990001", "2990006"); }
    std::string shownGoods() const { return listGoods("2990101", "2990106"); }   // their short names
    std::string listGoods(const std::string& silverId, const std::string& dustId) const
    {
        return silverId + "," + std::to_string(silver()) + "#" + std::to_string(Oilstone) + "#" + dustId +
               "," + std::to_string(dust());   // the oilstone has no count
    }

    // level is the stage the hero stands at and best the highest one beaten in this tier, so play
    // takes level no further than best + 1.
    int tier = 1, level = 1, best = 0, rests = 2;
};

Expedition& expedition()
{
    return hero().state<Expedition>();
}

void sendState(Connection& client, int messageId)
{
    proto::getPlayerExpedition::GetPlayerExpedition message;
    auto& state = *message.mutable_playerexpedition();
    state.set_parentlevel(expedition().tier);
    state.set_level(expedition().level);
    state.set_maxautolevel(expedition().best);
    state.set_refreshtimes(expedition().rests);
    state.set_goods(expedition().shownGoods());
    client.send(messageId, message);
}

void giveGoods(Connection& client)
{
    give(client, Currency::Silver, expedition().silver());
    give(client, Currency::RerollStones, expedition().dust());
    giveItem(client, Oilstone);
}

void advance(Connection& client, const std::string&)
{
    if (expedition().level > expedition().best) return client.refuse(MustFight);
    ++expedition().level;
    giveGoods(client);
    client.send(MessageId::AdvanceExpedition);
    sendState(client, MessageId::ExpeditionState);
}

void rest(Connection& client, const std::string&)
{
    if (expedition().rests == 0 || expedition().level == 1) return client.refuse(NoRest);
    --expedition().rests;
    // best stays as it is, so the stages up to it can be advanced through again for their goods.
    expedition().level = 1;
    client.send(MessageId::RestExpedition);
    sendState(client, MessageId::ExpeditionState);
}

void win(Connection& client)
{
    Expedition& state = expedition();
    const int experience = 150 * state.level;
    gainExperience(client, experience);
    giveGoods(client);
    client.send(MessageId::ExpeditionReward, typed(experience, state.goods()));

    // Everything above needs level to name the beaten stage, so it moves only here. Winning stage
    // 10 of tier 1 makes best 10, the end of that tier, and tier 2 begins at level 1 with best 0
    // and the rests kept.
    state.best = state.level++;
    if (state.best == StagesOfTier[state.tier - 1] && state.tier < std::ssize(StagesOfTier))
        state = {state.tier + 1, 1, 0, state.rests};
}

void challenge(Connection& client, const std::string&)
{
    if (expedition().level != expedition().best + 1) return client.refuse(NotThere);
    Fight fight{.mapId = MapId::Cellar, .name = "Stage " + std::to_string(expedition().level)};
    for (int number = 0; number < 2; ++number)
        fight.monsters.push_back(makeMonster(20002 + number, {720, 90 + 110 * number}, hero().level() - 5));
    fight.onCleared = win;
    // Counted as the fight begins, so a lost one counts too.
    countForAssistant(client, AssistantsTask);
    client.send(MessageId::StartExpedition);
    startFight(client, fight);
}

void stage(Connection& client, const Words& words)   // the tier, the current stage and the best one
{
    // The rests are not given here and go back to their default of 2.
    expedition() = {words.number(0), words.number(1), words.number(2)};
    sendState(client, MessageId::Expedition);
}

const Outfit progress([](Hero& hero) {
    // level stays 1, so seven advances succeed and stage 8 is the first that must be fought.
    if (hero.isVeteran()) hero.state<Expedition>().best = 7;
});
const Answers answers{
    {MessageId::Expedition, [](Connection& client, auto&) { sendState(client, MessageId::Expedition); }},
    {MessageId::StartExpedition, challenge},
    {MessageId::AdvanceExpedition, advance},
    {MessageId::RestExpedition, rest}};
const Stagings stagings{{"expedition", stage}};
}

/*
 * Gives experience for minutes of rest and sells back what was lost. The state holds both the
 * loss, shown on entering until it is bought back, and the total gained since the last start.
 */
#include "engine/base/Clock.h"
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"
#include "sample/world/Purse.h"

namespace
{
using namespace sample;

constexpr int Hours = 8, Price = 20;
constexpr Refusal NothingLost{MessageId::RetrieveOnHook, 1}, NeedsGold{MessageId::RetrieveOnHook, 2};

struct Rest
{
    // Made from the hero himself, so only a veteran begins with a loss.
    explicit Rest(Hero& hero) : lost(hero.isVeteran() ? 4800 : 0) {}

    int lost;
    int gained = 0;
};

void sendLoss(Connection& client)
{
    if (const int lost = hero().state<Rest>().lost) client.send(MessageId::OnHookLoss, typed(lost));
}

void start(Connection& client, const std::string&)
{
    hero().state<Rest>().gained = 0;
    client.send(MessageId::OnHookStart, typed(double(wallClockMilliseconds()), Hours));
}

void stop(Connection& client, const std::string&)
{
    // The total stays as it is; the next start clears it.
    client.send(MessageId::StopOnHook);
}

void passMinute(Connection& client, const std::string&)
{
    const int gain = 2 * hero().level();
    // The client is sent the running total, the hero gets only this minute's share: at level 30 it
    // shows 60, then 120, for 60 each time.
    client.send(MessageId::OnHookGain, typed(hero().state<Rest>().gained += gain));
    gainExperience(client, gain);
}

void buyBack(Connection& client, const std::string&)
{
    int& lost = hero().state<Rest>().lost;
    if (lost == 0) return client.refuse(NothingLost);
    if (!pay(client, Currency::Gold, Price, NeedsGold)) return;
    // The exchange empties the loss in the state, so a second request is refused with NothingLost.
    gainExperience(client, std::exchange(lost, 0));
    client.send(MessageId::RetrieveOnHook);
}

const OnEnter loss(OnEnter::Data, sendLoss);
const Answers answers{
    {MessageId::OnHookStart, start},
    {MessageId::StopOnHook, stop},
    {MessageId::OnHookGain, passMinute},
    {MessageId::RetrieveOnHook, buyBack}};
const Stagings stagings{{"minute of rest", [](Connection& client, const Words&) { passMinute(client, ""); }}};
}

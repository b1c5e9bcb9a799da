/*
 * Shows the statue and pays silver for it: once for worshipping, and once as a reward if it is the
 * hero's own. Whose statue it is and which payments have been made is kept in the hero's Statue
 * state. A staging changes the person alone, so what has been worshipped or paid stays so.
 */
#include "net/MessageIds.h"
#include "proto/statuInfo.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"

// The town's statue shows the strongest player.
namespace
{
using namespace sample;

constexpr int OfAFounder = 0, OfAPlayer = 1, Himself = 0, SomebodyElse = 1;
constexpr Refusal WorshippedAlready{MessageId::WorshipStatue, 2}, NotHisStatue{MessageId::StatueReward, 1},
    RewardTaken{MessageId::StatueReward, 2};
constexpr int Blessing = 2000, Worshippers = 12;

struct Statue
{
    std::string of = "best";
    bool isWorshipped = false, hasPaid = false;
};

void sendStatue(Connection& client, const std::string&)
{
    // The founder is shown with this player's fight too. There must be at least one other player,
    // as the maximum of an empty range is undefined.
    const OtherPlayer& best = std::ranges::max(otherPlayers(), {}, &OtherPlayer::fight);
    proto::statue::StatueInfo statue;
    // A word other than "hero" and "founder" counts as the best player.
    const std::string& of = hero().state<Statue>().of;
    statue.set_nickname(
        of == "hero"      ? hero().base.nickname()
        : of == "founder" ? "Old King Osric"
                          : best.name);
    statue.set_playerbasetype(of == "hero" ? Himself : SomebodyElse);
    statue.set_statuetype(of == "founder" ? OfAFounder : OfAPlayer);
    // The flag adds 0 or 1: 12 before the hero has worshipped, 13 after.
    statue.set_beworshiptimes(Worshippers + hero().state<Statue>().isWorshipped);
    statue.set_highttip("He laid the first stone of Ironhold.");
    statue.set_fight(of == "hero" ? hero().base.playerattribute().fight() : best.fight);
    statue.set_title("Champion");
    statue.set_totalscore(9'640);
    statue.set_lowtip("Each week the strongest hero of the realm is cast in bronze.");
    client.send(MessageId::Statue, statue);
}

void worship(Connection& client, const std::string&)
{
    // exchange() sets the flag and returns its old value, so the first call pays and a second is
    // refused.
    if (std::exchange(hero().state<Statue>().isWorshipped, true)) return client.refuse(WorshippedAlready);
    give(client, Currency::Silver, Blessing);
    client.send(MessageId::WorshipStatue);
}

void payReward(Connection& client, const std::string&)
{
    Statue& statue = hero().state<Statue>();
    // Asked before the flag is set, so that this refusal doesn't use up the reward.
    if (statue.of != "hero") return client.refuse(NotHisStatue);
    if (std::exchange(statue.hasPaid, true)) return client.refuse(RewardTaken);
    // 12 times 2000, so 24,000 silver; the hero's own worship isn't counted in.
    give(client, Currency::Silver, Worshippers * Blessing);
    client.send(MessageId::StatueReward);
}

// "statue of" WHOM: "best", "hero" or "founder".
void stageStatue(Connection& client, const Words& words)
{
    hero().state<Statue>().of = words.text(0);
    sendStatue(client, "");
}

const Answers answers{
    {MessageId::Statue, sendStatue},
    {MessageId::WorshipStatue, worship},
    {MessageId::StatueReward, payReward}};
const Stagings stagings{{"statue of", stageStatue}};
}

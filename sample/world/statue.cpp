/*
 * Shows the first of the other players as the statue, and pays the hero silver for worshipping it
 * once. Whether he has done so is kept in the hero's state, not here.
 */
#include "net/MessageIds.h"
#include "proto/statuInfo.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"

// The town's statue shows the strongest player.
namespace
{
using namespace sample;

constexpr int SomebodyElse = 1, WorshippedAlready = 91302, Blessing = 2000;

struct Worship
{
    bool isDone = false;
};

void sendStatue(Connection& client, const std::string&)
{
    // The list must not be empty, since its first entry is taken unchecked.
    const OtherPlayer& best = otherPlayers().front();
    proto::statue::StatueInfo statue;
    statue.set_nickname(best.name);
    statue.set_playerbasetype(SomebodyElse);
    statue.set_statuetype(1);
    statue.set_fight(best.fight);
    statue.set_title("Champion of Ironhold");
    statue.set_totalscore(9'640);
    statue.set_lowtip("Each week the strongest hero of the realm is cast in bronze.");
    client.send(MessageId::Statue, statue);
}

void worship(Connection& client, const std::string&)
{
    // The mark is set and its old value tested in one step, so a second request is refused with
    // 91302 and brings no silver.
    if (std::exchange(hero().state<Worship>().isDone, true)) return client.refuse(WorshippedAlready);
    give(client, Currency::Silver, Blessing);
    client.send(MessageId::WorshipStatue);
}

const Answers answers{{MessageId::Statue, sendStatue}, {MessageId::WorshipStatue, worship}};
}

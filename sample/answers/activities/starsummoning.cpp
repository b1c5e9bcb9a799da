/*
 * Runs a round in which stars are lit at random and then exchanged for stones. Sky keeps the stars
 * with the summonses and free tries left. A round goes from summon through tryLuck, as often as
 * wanted while a star is dark, to collect, which darkens the sky again. The sky is sent after each
 * lighting and on entering.
 */
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Tables.h"

// Star summoning: a summons lights three stars, and each try of luck two more.
namespace
{
using namespace sample;

constexpr int Slots = 9, LuckPrice = 10;
constexpr Refusal CollectFirst{MessageId::SummonStar, 2}, NoSummons{MessageId::SummonStar, 3},
    SummonFirst{MessageId::ConfirmStar, 1}, NoGold{MessageId::ConfirmStar, 2},
    AllLit{MessageId::ConfirmStar, 4};

struct Sky
{
    int lit() const { return int(std::ranges::count(stars, '1')); }
    void light(int count)
    {
        // The goal is fixed before the first roll, and a roll that hits a lit star just repeats.
        // With 8 lit and a count of 2 the goal is 9, not 10, or the loop would never end.
        for (const int wanted = std::min(lit() + count, Slots); lit() < wanted;)
            stars[roll(0, Slots - 1)] = '1';
    }

    int summons = 2, freeLuck = 1;
    std::string stars = std::string(Slots, '0');
};

void sendSky(Connection& client, const std::string& = "")
{
    const Sky& sky = hero().state<Sky>();
    client.send(MessageId::StarSummoning, typed(sky.summons, sky.freeLuck, sky.stars));
}

void summon(Connection& client, const std::string&)
{
    Sky& sky = hero().state<Sky>();
    // A summons needs a dark sky, so stars that are still lit must be collected first.
    if (sky.lit() > 0) return client.refuse(CollectFirst);
    if (sky.summons == 0) return client.refuse(NoSummons);
    --sky.summons;
    sky.light(3);
    client.send(MessageId::SummonStar);
    sendSky(client);
}

void tryLuck(Connection& client, const std::string&)
{
    Sky& sky = hero().state<Sky>();
    if (sky.lit() == 0) return client.refuse(SummonFirst);
    if (sky.lit() == Slots) return client.refuse(AllLit);
    // Free tries are used up before gold is asked for.
    if (sky.freeLuck > 0)
        --sky.freeLuck;
    else if (!payAnyGold(client, LuckPrice, NoGold))
        return;
    sky.light(2);
    client.send(MessageId::ConfirmStar);
    sendSky(client);
}

void collect(Connection& client, const std::string&)
{
    Sky& sky = hero().state<Sky>();
    // Rows count from one star: 7 lit reads row 6. A dark sky has no row and yields 0.
    const int stones =
        sky.lit() ? table("config/star").child("zixing")->children.at(sky.lit() - 1).number("xingshi") : 0;
    sky.stars.assign(Slots, '0');
    give(client, Currency::StarStones, stones);
    client.send(MessageId::CollectStar, typed(stones));
}

const OnEnter push(OnEnter::Data, [](Connection& client) { sendSky(client); });
const Answers answers{
    {MessageId::StarSummoning, sendSky},
    {MessageId::SummonStar, summon},
    {MessageId::ConfirmStar, tryLuck},
    {MessageId::CollectStar, collect}};
}

#include "net/MessageIds.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"
#include "sample/world/Tables.h"

// Which features have an activity now: all that his level opens, at any hour.
namespace
{
using namespace sample;

void sendRunning(Connection& client, int except)
{
    std::string features;
    for (const Row& feature : table("config/openfun").children)
        if (feature.number("id") != except && feature.number("openLv") <= hero().level())
            features += feature.text("id") + "#";
    client.send(MessageId::ActivityText, typed(features));
}

const OnEnter running(OnEnter::Data, [](Connection& client) { sendRunning(client, 0); });
const OnNewLevel more([](Connection& client, int) { sendRunning(client, 0); });

// "activity over" FEATURE; "refusal" BuyItem 1: an error that nobody has asked for.
const Stagings stagings{
    {"activity over", [](Connection& client, const Words& words) { sendRunning(client, words.number(0)); }},
    {"refusal",
     [](Connection& client, const Words& words) { client.send(words.number(0), "", words.number(1)); }}};
}

#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Hero.h"

// The client says who lies dead in a duel, until it hears the result.
namespace
{
using namespace sample;

void judge(Connection& client, const std::string& body)
{
    constexpr int Emblems = 1;
    int loser = 0;
    readTyped(body, loser);
    const bool wins = loser != hero().id();
    client.send(MessageId::ArenaReward, typed(int(wins), wins ? 12 : -8, wins ? 20 : 5, Emblems));
}

const Answers answers{{MessageId::ArenaReward, judge}};
}

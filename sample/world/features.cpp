#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"

// What the client asks when the wish tree and the alchemist open: neither has been used yet.
namespace
{
constexpr int WishesADay = 10, RestSeconds = 60, Transmutations = 10;

const Answers answers{
    {MessageId::WishTree,
     [](Connection& client, auto&) { client.send(MessageId::WishTree, typed(0, RestSeconds, 0)); }},
    {MessageId::WishLimit,
     [](Connection& client, auto&) { client.send(MessageId::WishLimit, typed(WishesADay)); }},
    {MessageId::Alchemist,
     [](Connection& client, auto&) { client.send(MessageId::Alchemist, typed(Transmutations, 1.0)); }}};
}

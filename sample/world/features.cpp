#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"

// What the client asks when the wish tree opens: it has not been used yet.
namespace
{
constexpr int WishesADay = 10, RestSeconds = 60;

const Answers answers{
    {MessageId::WishTree,
     [](Connection& client, auto&) { client.send(MessageId::WishTree, typed(0, RestSeconds, 0)); }},
    {MessageId::WishLimit,
     [](Connection& client, auto&) { client.send(MessageId::WishLimit, typed(WishesADay)); }}};
}

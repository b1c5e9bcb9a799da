/*
 * Prices what is left of a rest by the minute, and ends it once the gold is paid.
 */
#include "sample/world/Rests.h"

#include "net/MessageIds.h"
#include "sample/world/Purse.h"

// A begun minute costs 2 in full: 60 seconds cost 2, 61 cost 4.
int sample::priceOfRest(int seconds)
{
    return (seconds + 59) / 60 * 2;
}

bool sample::sellEndOfRest(Connection& client, Deadline& endOfRest)
{
    constexpr Refusal Refused{MessageId::ClearCooldown, 1};
    const int seconds = endOfRest.secondsLeft();
    if (seconds == 0)
    {
        client.refuse(Refused);
        return false;
    }
    if (!payAnyGold(client, priceOfRest(seconds), Refused)) return false;
    endOfRest = {};
    client.send(MessageId::ClearCooldown);
    return true;
}

#pragma once

#include "sample/server/Connection.h"
#include "sample/world/Deadline.h"

// The rests between two wishes or two peak duels, whose end can be bought.
namespace sample
{
int priceOfRest(int seconds);   // in gold
// Answers ClearCooldown; false when it is refused.
bool sellEndOfRest(Connection& client, Deadline& endOfRest);
}

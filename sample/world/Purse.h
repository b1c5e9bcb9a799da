#pragma once

#include "net/Refusal.h"

#include <cstdint>

class Connection;

// What the hero pays with. Each change sends the notice that a real server would.
namespace sample
{
enum class Currency
{
    Silver,
    Gold,
    BoundGold,
    Energy,
    SkillPoints,
    RerollStones,
    StarStones,
    Honour,   // the arena's battle coins
    WarPoints
};

int amountOf(Currency currency);
void setAmount(Connection& client, Currency currency, int amount);
void give(Connection& client, Currency currency, int amount);

// False when he is short: nothing is taken then, and the refusal goes out.
bool pay(Connection& client, Currency currency, int64_t price, Refusal refusal = {});
bool payAnyGold(Connection& client, int64_t price, Refusal refusal = {});   // bound gold first
}

#pragma once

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

// False when he is short: nothing is taken then, and a refusal other than 0 goes out (see
// Connection::refuse).
bool pay(Connection& client, Currency currency, int64_t price, int refusal = 0);
bool payAnyGold(Connection& client, int64_t price, int refusal = 0);   // bound gold first
}

#pragma once

#include "sample/world/Purse.h"

#include <string>

// What all shops of the sample world do alike.
namespace sample
{
struct Refusals
{
    Refusal tooPoor, noRoom;
};

// Takes the price and gives the items, or else refuses and changes nothing.
bool sell(Connection& client, int kind, int number, Currency currency, int64_t price, Refusals refusals);

// Goods are written as "kind,number#kind,number".
bool hasRoomFor(const std::string& goods);
void giveGoods(Connection& client, const std::string& goods);

int vipLevel();
int goldValueOf(int kind);   // of one piece, by its quality
}

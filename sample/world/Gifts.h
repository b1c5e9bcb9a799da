#pragma once

#include "sample/world/Items.h"

namespace sample
{
// Gives the items of a text like "2010101,5#2010201,2". False, and nothing is given, without room in the bag.
bool giveGifts(Connection& client, const std::string& gifts);

// What can't be refused comes by mail when the bag has no room.
void giveOrMail(Connection& client, const std::string& gifts);
void giveOrMail(Connection& client, int kind, int number = 1);
void giveOrMail(Connection& client, const Item& item);
}

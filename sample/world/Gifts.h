#pragma once

#include "sample/world/Items.h"

namespace sample
{
// Gives the items of a text like "2010101,5#2010201,2". False, and nothing is given, when the bag is full.
bool giveGifts(Connection& client, const std::string& gifts);
}

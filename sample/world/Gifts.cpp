#include "sample/world/Gifts.h"

#include <sstream>

bool sample::giveGifts(Connection& client, const std::string& gifts)
{
    if (!freeCell(Bag)) return false;
    std::istringstream entries(gifts);
    char separator;
    for (int kind, number; entries >> kind >> separator >> number; entries >> separator)
        giveItem(client, kind, number);
    return true;
}

#include "sample/world/Gifts.h"

#include "sample/world/Goods.h"

bool sample::giveGifts(Connection& client, const std::string& gifts)
{
    if (!hasRoomFor(gifts)) return false;
    giveGoods(client, gifts);
    return true;
}

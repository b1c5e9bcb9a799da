/*
 * Hands out goods written as text, either all together after one check for room or entry by entry.
 */
#include "sample/world/Gifts.h"

#include "common/text/NumberText.h"
#include "sample/world/Goods.h"

namespace sample
{
bool giveGifts(Connection& client, const std::string& gifts)
{
    if (!hasRoomFor(gifts)) return false;
    giveGoods(client, gifts);
    return true;
}

void giveOrMail(Connection& client, const std::string& gifts)
{
    // Each entry goes its own way, so one text can end up partly in the bag and partly in the
    // mail.
    for (const auto& [kind, number] : GetRewardInfo(gifts)) giveOrMail(client, kind, number);
}
}

/*
 * Holds the order of a sale: the money is checked, the items are given and the price is taken
 * last, so a refusal leaves purse and bag as they were. Goods written as text are measured and
 * given entry by entry.
 */
#include "sample/world/Goods.h"

#include "common/text/NumberText.h"
#include "sample/server/Connection.h"
#include "sample/world/Items.h"
#include "sample/world/Tables.h"

namespace sample
{
bool sell(Connection& client, int kind, int number, Currency currency, int64_t price, Refusals refusals)
{
    if (amountOf(currency) < price)
        client.refuse(refusals.tooPoor);
    else if (!giveItem(client, kind, number))
        client.refuse(refusals.noRoom);
    else
        return pay(client, currency, price);
    return false;
}

bool hasRoomFor(const std::string& goods)
{
    int cells = 0;
    for (auto [kind, number] : GetRewardInfo(goods)) cells += newCellsFor(kind, number);
    return cells <= freeCellsInBag();
}

void giveGoods(Connection& client, const std::string& goods)
{
    // Doesn't look at whether an item found room, so a caller who cares asks hasRoomFor first.
    for (auto [kind, number] : GetRewardInfo(goods)) giveItem(client, kind, number);
}

int vipLevel()
{
    return hero().base.playervip().level();
}

int goldValueOf(int kind)
{
    const Row* row = rowOfItem(kind);
    const int quality = row ? row->number("quality") : 1;
    // Quality 3 makes 45; a kind without a row counts as quality 1 and makes 5.
    return 5 * quality * quality;
}
}

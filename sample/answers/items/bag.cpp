/*
 * Carries out what the client asks of a single item: using, selling, wearing or moving it. Most
 * requests pass through change, which finds the item, runs the given function and answers with its
 * error number, 0 for success. The moves differ in the place they lead to and in how the cell is
 * chosen. Destroying and tidying are registered without change.
 */
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"
#include "sample/world/Gifts.h"
#include "sample/world/Items.h"
#include "sample/world/Purse.h"
#include "sample/world/Tables.h"

// What the hero does with his items. A feature claims the use of those that do more than vanish.
namespace
{
using namespace sample;

// A request that names an item first, and is answered under its own id.
template <MessageId::Id Id, auto Change>
void change(Connection& client, const std::string& body)
{
    int id;
    // An unreadable body or an unknown item gives 1. The body is handed on because some functions
    // read further fields after the id.
    Item* item = readTyped(body, id) ? findItem(id) : nullptr;
    const int error = item ? Change(client, *item, body) : 1;
    client.send(Id, "", error);
}

int use(Connection& client, Item& item, const std::string& body)
{
    constexpr std::string_view GivesEnergy = "addpower,", GivesBuff = "addbuff,";
    constexpr int BagFull = 5, NotHere = 9;
    int id, idKind, number = 1;
    readTyped(body, id, idKind, number);
    const int kind = item.itemid();
    // The inner max keeps the bounds in order when the bag holds none of this kind, as std::clamp
    // requires.
    number = std::clamp(number, 1, std::max(1, countInBag(kind)));
    const Row* row = rowOfItem(kind);
    const std::string effect = row ? row->text("fuction") : "";
    if (effect.starts_with(GivesEnergy))
        give(client, Currency::Energy, number * std::stoi(effect.substr(GivesEnergy.size())));
    else if (!effect.empty() && std::isdigit(effect[0]))   // a gift bag
    {
        // Bags are opened one by one until the gifts no longer go in. If three of five open, three
        // are taken; if none does, nothing is.
        int opened = 0;
        while (opened < number && giveGifts(client, effect)) ++opened;
        if (!opened) return BagFull;
        number = opened;
    }
    else if (!effect.starts_with(GivesBuff))
        return NotHere;
    // For 5 items and a stack of 3, three come from the named stack and two from others of its
    // kind. The item is not read again after takeFrom.
    const int fromThisStack = std::min(number, item.itemnumber());
    takeFrom(client, item, fromThisStack);
    takeItem(client, kind, number - fromThisStack);
    return 0;
}

void destroy(Connection& client, const std::string& body)
{
    int id;
    if (Item* item = readTyped(body, id) ? findItem(id) : nullptr)
        takeFrom(client, *item, item->itemnumber());
}

int sell(Connection& client, Item& item, const std::string&)
{
    const Row* row = rowOfItem(item.itemid());
    // A sold stack is moved to the buy-back place with its number intact, so the price can still
    // be counted from it.
    moveItem(client, item, BuyBack, freeCell(BuyBack));
    give(client, Currency::Silver, (row ? row->number("sellPrice") : 0) * item.itemnumber());
    return 0;
}

int wear(Connection& client, Item& item, const std::string&)
{
    // The subclass serves as the cell, so a piece's place on the body follows from its kind.
    moveItem(client, item, Worn, item.subclass());
    if (bindUsed(item)) sendChanged(client, item);
    return 0;
}

int takeOff(Connection& client, Item& item, const std::string&)
{
    if (!freeCell(Bag)) return 1;
    moveItem(client, item, Bag, freeCell(Bag));
    return 0;
}

int moveToBag(Connection& client, Item& item, const std::string& body)
{
    int id, cell = 0;
    readTyped(body, id, cell);
    // A missing cell or one below 1 means any free one. After that, 0 tells that the bag is full,
    // and a cell beyond the hero's bag size is refused too.
    if (cell < 1) cell = freeCell(Bag);
    if (!cell || cell > hero().base.bagnumber()) return 1;
    moveItem(client, item, Bag, cell);
    return 0;
}

int moveToWarehouse(Connection& client, Item& item, const std::string& body)
{
    int id, cell = 0;
    readTyped(body, id, cell);
    // The same rule as in moveToBag, with the warehouse's own size as the limit.
    if (cell < 1) cell = freeCell(Warehouse);
    if (!cell || cell > hero().base.warenumber()) return 1;
    moveItem(client, item, Warehouse, cell);
    return 0;
}

const Answers answers{
    {MessageId::UseItem, change<MessageId::UseItem, use>},
    {MessageId::DestroyItem, destroy},
    {MessageId::SellItem, change<MessageId::SellItem, sell>},
    {MessageId::Equip, change<MessageId::Equip, wear>},
    {MessageId::Unequip, change<MessageId::Unequip, takeOff>},
    {MessageId::MoveToBackpack, change<MessageId::MoveToBackpack, moveToBag>},
    {MessageId::MoveInBackpack, change<MessageId::MoveInBackpack, moveToBag>},
    {MessageId::MoveToWarehouse, change<MessageId::MoveToWarehouse, moveToWarehouse>},
    {MessageId::MoveInWarehouse, change<MessageId::MoveInWarehouse, moveToWarehouse>},
    {MessageId::TidyWarehouse,
     [](Connection& client, const std::string&) { tidy(client, Warehouse, MessageId::TidyWarehouse); }},
    {MessageId::TidyBackpack,
     [](Connection& client, const std::string&) { tidy(client, Bag, MessageId::TidyBackpack); }},
};
}

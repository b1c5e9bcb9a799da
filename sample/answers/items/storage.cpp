/*
 * Opens further cells of the bag and the warehouse, free after a wait or for gold before it is
 * over, and handles a chest that needs a key. For each place the hero's state keeps just the
 * moment when the wait for the first locked cell began. From it queueOf works out how many cells
 * are ready and how long the next one takes. sendWait reports this, while unlock bases the price
 * on it and then moves the moment on.
 */
#include "engine/base/Clock.h"
#include "game/records/Enumerations.h"
#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Forge.h"
#include "sample/world/Items.h"
#include "sample/world/Purse.h"
#include "sample/world/Tables.h"

// The locked cells of the bag and the warehouse, and some things worth a look in both.
namespace
{
using namespace sample;

constexpr int Sword = 110144, Chest = 2060102, Key = 2060103, Oilstone = 2020101, Ink = 2050160,
              Ruby = 2030102;

// The cells wait one after another, from the first time that somebody looks at them.
struct Waits
{
    std::map<Place, int64_t> begin;   // of the first locked one, in seconds
};

struct Queue
{
    // ready counts the cells that are still locked though their wait is over. secondsLeft belongs
    // to the cell after them and is 0 when there is none.
    int ready = 0, secondsLeft = 0;
};

int64_t now()
{
    return wallClockMilliseconds() / 1000;
}

// try_emplace stores the present time only if the place has none yet, so the first look starts the
// wait and later ones leave it alone. unlock writes through the reference.
int64_t& beginOfWait(Place place)
{
    return hero().state<Waits>().begin.try_emplace(place, now()).first->second;
}

// Cells open in order, so this count is also the number of the last open cell.
int openCells(Place place)
{
    return place == Bag ? hero().base.bagnumber() : hero().base.warenumber();
}

int lastCell(Place place)
{
    return place == Bag ? 72 : 100;
}

// A cell without a row costs neither time nor gold. Both places read the Backpack rows.
int ofCell(int cell, const std::string& attribute)
{
    const Row* cells = table("config/backPackTime").child("Backpack");
    const Row* row = cells ? cells->find(cell, "place") : nullptr;
    return row ? row->number(attribute) : 0;
}

Queue queueOf(Place place)
{
    // If 420 seconds have passed and the next cells take 5 and 10 minutes, 420 - 300 leaves 120
    // and one cell is ready; 120 - 600 = -480, so the second needs 480 seconds more.
    int64_t waited = now() - beginOfWait(place);
    Queue queue;
    for (int cell = openCells(place) + 1; cell <= lastCell(place); ++cell, ++queue.ready)
        if ((waited -= 60 * ofCell(cell, "time")) < 0) return {queue.ready, int(-waited)};
    return queue;
}

template <MessageId::Id Id, Place Where>
void sendWait(Connection& client, const std::string&)
{
    const auto [ready, secondsLeft] = queueOf(Where);
    client.send(Id, typed(secondsLeft, ready));
}

template <MessageId::Id Id, Place Where>
void unlock(Connection& client, const std::string& body)
{
    constexpr Refusal NeedsGold{Id, 1};
    int count = 0;
    readTyped(body, count);
    const int first = openCells(Where) + 1, ready = queueOf(Where).ready;
    // No more than the locked cells can be asked for. With all 72 cells of the bag open, first is
    // 73 and the upper bound 72 - 73 + 1 = 0.
    count = std::clamp(count, 0, lastCell(Where) - first + 1);

    int price = 0, seconds = 0;
    for (int cell = first; cell < first + count; ++cell)
    {
        seconds += 60 * ofCell(cell, "time");
        // Only cells beyond the ready ones cost gold: with first at 30 and two ready, 30 and 31
        // are free and 32 is paid for.
        if (cell >= first + ready) price += ofCell(cell, "bindgold");
    }
    if (!payAnyGold(client, price, NeedsGold)) return;

    // Time waited beyond the opened cells counts for the next one: after 420 seconds, opening a
    // cell of 300 leaves 120. Cells bought early would push the beginning into the future, so it
    // stops at the present.
    beginOfWait(Where) = std::min(beginOfWait(Where) + seconds, now());
    Where == Bag ? hero().base.set_bagnumber(first + count - 1)
                 : hero().base.set_warenumber(first + count - 1);
    client.send(Id, typed(openCells(Where)));
}

// False leaves the message to others, as the item is no chest. A chest that stays shut still
// returns true, since the client has had its answer.
bool openChest(Connection& client, const std::string& body)
{
    constexpr int NotAvailable = 2;
    int id;
    Item* chest = readTyped(body, id) ? findItem(id) : nullptr;
    if (!chest || chest->itemid() != Chest) return false;

    // The free cell is tested first, so a full bag doesn't cost the key.
    const bool opens = freeCell(Bag) && takeItem(client, Key);
    if (opens)
    {
        takeFrom(client, *chest, 1);
        giveItem(client, Ruby);
    }
    client.send(MessageId::UseItem, "", opens ? 0 : NotAvailable);
    return true;
}

// Strengthened, with four holes and extra properties: its tooltip is too high to be seen whole.
Item makeHeirloom()
{
    constexpr int Jewels[] = {2030102, 2030303, 0, 0};
    constexpr std::pair<int, int> Extras[] = {{1, 500}, {5, 380}, {11, 260}, {13, 180}, {15, 120}};
    Item sword = makeItem(Sword);
    sword.set_isbind(int(EBindStatus::Bound));
    setStrongLevel(sword, 3);
    for (int position = 0; int jewel : Jewels)
    {
        // All four holes are open, but the last two get jewel 0.
        auto& hole = *sword.mutable_playerequipprop()->add_inlaypropertylist();
        hole.set_position(++position);
        hole.set_openflag(1);
        setJewel(hole, sword, jewel);
    }
    for (auto [type, factor] : Extras) addExtra(sword, type, factor);
    return sword;
}

const Outfit outfit([](Hero& hero) {
    if (!hero.isVeteran()) return;
    addItem(hero, makeHeirloom(), Warehouse);
    addItem(hero, makeItem(Oilstone, 99), Warehouse);
    addItem(hero, makeItem(Ink, 99), Warehouse);
    addItem(hero, makeItem(Ink, 25), Warehouse);
});

// "full storage", before the hero enters.
void stageFullStorage(Connection&, const Words&)
{
    // The cells are opened first, so that the loop below fills the places to their full size.
    hero().base.set_bagnumber(lastCell(Bag));
    hero().base.set_warenumber(lastCell(Warehouse));
    for (Place place : {Bag, Warehouse})
        while (freeCell(place)) addItem(hero(), makeItem(Ink, 99), place);
}

// "misplaced item" KIND, before the hero enters: in the bag's first locked cell.
void stageMisplacedItem(Connection&, const Words& words)
{
    addItem(hero(), makeItem(words.number(0))).set_itemposition(openCells(Bag) + 1);
}

void stageNewWaits(Connection& client, const Words&)
{
    // With the beginnings gone, each sendWait below starts its place's wait at the present moment.
    hero().state<Waits>() = {};
    sendWait<MessageId::BackpackLockTime, Bag>(client, "");
    sendWait<MessageId::WarehouseLockTime, Warehouse>(client, "");
}

const Stagings stagings{
    {"full storage", stageFullStorage},
    {"misplaced item", stageMisplacedItem},
    {"cells wait anew", stageNewWaits}};

const Claims claims{{MessageId::UseItem, openChest}};

const Answers answers{
    {MessageId::BackpackLockTime, sendWait<MessageId::BackpackLockTime, Bag>},
    {MessageId::WarehouseLockTime, sendWait<MessageId::WarehouseLockTime, Warehouse>},
    {MessageId::UnlockBackpack, unlock<MessageId::UnlockBackpack, Bag>},
    {MessageId::UnlockWarehouse, unlock<MessageId::UnlockWarehouse, Warehouse>},
};
}

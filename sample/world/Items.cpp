/*
 * Makes, stores, moves and removes the items of a hero, and sends the client a notice of each
 * change made in play. Each item lies in Hero::items under its own id and carries its place and
 * cell itself, so free cells and stacks are found by walking the map. Giving and taking by kind
 * first check the whole number and only then change anything. The functions without a Hero
 * parameter work on hero(), while addItem and addFirstItems also serve heroes who are just being
 * made.
 */
#include "sample/world/Items.h"

#include "game/records/Enumerations.h"
#include "net/MessageIds.h"
#include "proto/AddPlayerItemProto.pb.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Forge.h"
#include "sample/world/Growth.h"
#include "sample/world/Purse.h"
#include "sample/world/Tables.h"

#include <set>
#include <span>

namespace sample
{
namespace
{
constexpr int Experience = 2990007;
// These kinds never lie in a cell: giveItem turns them into an amount in the purse.
const std::map<int, Currency> CurrencyKinds = {
    {2990001, Currency::Silver},   {2990002, Currency::BoundGold},  {2990003, Currency::Gold},
    {2990004, Currency::Energy},   {2990005, Currency::StarStones}, {2990006, Currency::RerollStones},
    {2990013, Currency::WarPoints}};

// Kinds and numbers.
constexpr std::pair<int, int> BeginnersBag[] = {{2010101, 5}, {2010201, 2}};
constexpr std::pair<int, int> VeteransBag[] = {
    {2010101, 20}, {2010103, 50}, {2010203, 50}, {2010301, 7},  {2010302, 3},  {2020101, 40}, {2060151, 5},
    {2060153, 1},  {2050173, 30}, {2030101, 12}, {2030102, 4},  {2030201, 9},  {2030301, 9},  {2050101, 5},
    {2050125, 60}, {2050143, 3},  {2050144, 2},  {2050160, 40}, {2050161, 10}, {2050162, 10}, {2050167, 1},
    {2050168, 1},  {2050180, 1},  {2050188, 60}, {2050189, 20}, {2060102, 3},  {2060103, 2}};

// An id of baseEquip.xml tells the class, the place on the body, and the grade with the quality.
int equipmentFor(const Hero& hero, int place, int grade)
{
    // For class 1, place 2 and grade 23 this is 110223.
    return 100000 + hero.base.occupation() * 10000 + place * 100 + grade;
}

// Finds the lowest cell, counted from 1, that nothing lies in: with 1, 2 and 4 taken it is 3. It
// knows no upper limit; freeCell adds that.
int firstFreeCell(const Hero& hero, Place place)
{
    std::set<int> taken;
    for (const auto& [id, item] : hero.items)
        if (item.itemplace() == place) taken.insert(item.itemposition());
    int cell = 1;
    while (taken.contains(cell)) ++cell;
    return cell;
}

// Kind 0 stands for every kind. The pointers come in the order of the item ids. They stay good
// while other items are added to the map or erased from it, so a caller may remove items as he
// walks the result.
std::vector<Item*> itemsIn(Place place, int kind = 0)
{
    std::vector<Item*> found;
    for (auto& [id, item] : hero().items)
        if (item.itemplace() == place && (!kind || item.itemid() == kind)) found.push_back(&item);
    return found;
}

int heapOf(int kind)   // of which a cell holds so many
{
    const Row* row = rowOfItem(kind);
    // At least 1, also for an unknown kind, because newCellsFor divides by it.
    return row ? std::max(1, row->number("maxHeap")) : 1;
}

void describeEquipment(Item& item, const Row& row)
{
    item.set_itemtype(int(EItemType::Equipment));
    // Replaces the subclass that makeItem has set. addItem takes it as the position of a worn
    // piece.
    item.set_subclass(row.number("type"));
    auto& values = *item.mutable_playerequipprop();
    values.set_physicalattack(row.number("physicalAttack"));
    values.set_magicattack(row.number("magicAttack"));
    values.set_physicaldefend(row.number("physicalDefend"));
    values.set_magicdefend(row.number("magicDefend"));
    values.set_hp(row.number("hp"));
    values.set_mp(row.number("mp"));
    values.set_strength(row.number("strength"));
    values.set_body(row.number("body"));
    values.set_clever(row.number("clever"));
    values.set_sharp(row.number("sharp"));
}

void stageFullBag(Connection& client, const Words&)
{
    // Ends when the bag has no free cell, as each piece takes one of its own.
    while (giveItem(client, makeItem(equipmentFor(hero(), 2, 1)))) {}
}

void stageEmptyBag(Connection& client, const Words&)
{
    for (Item* item : itemsIn(Bag)) takeFrom(client, *item, item->itemnumber());
}

const Stagings stagings{
    {"item",
     [](Connection& client, const Words& words) { giveItem(client, words.number(0), words.number(1, 1)); }},
    {"no item", [](Connection& client,
                   const Words& words) { takeItem(client, words.number(0), countInBag(words.number(0))); }},
    {"full bag", stageFullBag},
    {"empty bag", stageEmptyBag}};
}

const Row* rowOfItem(int kind)
{
    // Equipment comes first: a kind found in both tables would be taken as equipment.
    const Row* equipment = table("config/baseEquip").find(kind);
    return equipment ? equipment : table("config/baseProperty").find(kind);
}

int kindFor(const Hero& hero, int kind)
{
    constexpr int FirstProperty = 2'000'000, PerClass = 10'000;
    // The last four digits hold place and grade, so they carry over: 120223 becomes 130223 for a
    // hero of class 3. Kinds from 2,000,000 on are the same for every class.
    return kind >= FirstProperty ? kind : equipmentFor(hero, 0, kind % PerClass);
}

Item makeItem(int kind, int number)
{
    // One count for all heroes, so that no two items made in a run share an id. The first is 1001.
    static int lastId = 1000;
    Item item;
    item.set_playeritemid(++lastId);
    item.set_itemid(kind);
    item.set_itemnumber(number);
    item.set_itemtype(int(EItemType::Property));
    const Row* row = rowOfItem(kind);
    // An item of an unknown kind still has its id, kind and number, but no name.
    if (!row) return item;
    item.set_name(row->text("name"));
    item.set_subclass(row->number("subtype"));
    item.set_cd(row->number("cd"));
    item.set_cdgroup(row->number("cdGroup"));
    if (row->name == "BaseEquip") describeEquipment(item, *row);
    return item;
}

Item& addItem(Hero& hero, Item item, Place place)
{
    item.set_itemplace(place);
    // Nothing here checks the size of the bag or whether the worn position is taken; in play,
    // giveItem asks freeCell first.
    item.set_itemposition(place == Worn ? item.subclass() : firstFreeCell(hero, place));
    return hero.items[item.playeritemid()] = item;
}

void addFirstItems(Hero& hero)
{
    constexpr int Plain = 1, Good = 23, Best = 44, Places = 10;
    for (int place = 1; place <= Places; ++place)
    {
        const bool hasBetter = rowOfItem(equipmentFor(hero, place, Best));
        // The veteran wears the best piece and carries the good one where a best one exists, and
        // wears the plain one elsewhere. Another hero gets the plain piece, and only for places
        // that have a best one.
        if (hasBetter || hero.isVeteran())
            addItem(
                hero, makeItem(equipmentFor(hero, place, hasBetter && hero.isVeteran() ? Best : Plain)),
                Worn);
        if (hasBetter && hero.isVeteran()) addItem(hero, makeItem(equipmentFor(hero, place, Good)));
    }
    using Stacks = std::span<const std::pair<int, int>>;
    // Each pair goes into one cell with its whole number, without regard to the heap size.
    for (auto [kind, number] : hero.isVeteran() ? Stacks(VeteransBag) : Stacks(BeginnersBag))
        addItem(hero, makeItem(kind, number));
}

void sendItems(Connection& client)
{
    proto::getplayeritem::GetPlayerItem list;
    for (const auto& [id, item] : hero().items) *list.add_playeritem() = item;
    client.send(MessageId::Items, list);
}

Item* findItem(int playerItemId)
{
    const auto found = hero().items.find(playerItemId);
    return found == hero().items.end() ? nullptr : &found->second;
}

Item* itemAt(Place place, int position)
{
    for (Item* item : itemsIn(place))
        if (item->itemposition() == position) return item;
    return nullptr;
}

int freeCell(Place place)
{
    const int cell = firstFreeCell(hero(), place);
    // With 25 open cells, a first free cell of 26 means that the bag is full. Only bag and
    // warehouse have such a limit.
    if (place == Bag && cell > hero().base.bagnumber()) return 0;
    return place == Warehouse && cell > hero().base.warenumber() ? 0 : cell;
}

int countInBag(int kind)
{
    int count = 0;
    for (const Item* item : itemsIn(Bag, kind)) count += item->itemnumber();
    return count;
}

int freeCellsInBag()
{
    return hero().base.bagnumber() - int(itemsIn(Bag).size());
}

int newCellsFor(int kind, int number)
{
    if (kind == Experience || CurrencyKinds.contains(kind)) return 0;
    const int heap = heapOf(kind);
    // Stacks of 15 and 18 with a heap of 20 leave room for 7. Of 30 more, 23 are left over, and
    // these need (23 + 19) / 20 = 2 cells.
    const int64_t room = int64_t(itemsIn(Bag, kind).size()) * heap - countInBag(kind);
    return int((std::max<int64_t>(number - room, 0) + heap - 1) / heap);
}

bool giveItem(Connection& client, int kind, int number)
{
    if (kind == Experience) gainExperience(client, number);
    if (CurrencyKinds.contains(kind)) give(client, CurrencyKinds.at(kind), number);
    if (kind == Experience || CurrencyKinds.contains(kind)) return true;

    const int heap = heapOf(kind);
    // Checked before the first stack is touched, so that a refusal leaves everything as it was.
    if (newCellsFor(kind, number) > freeCellsInBag()) return false;
    for (Item* stack : itemsIn(Bag, kind))
    {
        const int more = std::min(number, heap - stack->itemnumber());
        // The stack is full, or nothing is left to hand out.
        if (more <= 0) continue;
        number -= more;
        stack->set_itemnumber(stack->itemnumber() + more);
        sendChanged(client, *stack);
    }
    // The room is known to suffice, so the result of each call needn't be looked at.
    for (; number > 0; number -= heap) giveItem(client, makeItem(kind, std::min(number, heap)));
    return true;
}

bool giveItem(Connection& client, Item item)
{
    if (!freeCell(Bag)) return false;
    // Done before the item is stored and sent, so that both the record and the client get the
    // finished piece.
    makeWorthRolling(item);
    proto::getplayeritem::GetPlayerItem added;
    *added.add_playeritem() = addItem(hero(), std::move(item));
    client.send(MessageId::ItemsAdded, added);
    return true;
}

Item* smallestStack(int kind)
{
    const std::vector<Item*> stacks = itemsIn(Bag, kind);
    // Of equally small stacks, the one with the lowest item id.
    return stacks.empty() ? nullptr : std::ranges::min(stacks, {}, &Item::itemnumber);
}

bool takeItem(Connection& client, int kind, int number)
{
    // Counted over all stacks first, since the loop below can't give back what it has taken.
    if (countInBag(kind) < number) return false;
    for (Item* stack : itemsIn(Bag, kind))
    {
        const int taken = std::min(number, stack->itemnumber());
        number -= taken;
        if (taken > 0) takeFrom(client, *stack, taken);
    }
    return true;
}

void takeFrom(Connection& client, Item& item, int number)
{
    item.set_itemnumber(item.itemnumber() - number);
    // sendChanged counts the bonuses itself, so both ways out of here do it once.
    if (item.itemnumber() > 0) return sendChanged(client, item);
    client.send(MessageId::DestroyItem, typed(item.playeritemid()));
    // The reference is dead after this line, so the notice with the item's id goes out before.
    hero().items.erase(item.playeritemid());
    countBonuses(client);
}

bool bindUsed(Item& item)
{
    // Changes the record only; the caller has to send the item if the client should know.
    if (item.isbind() != int(EBindStatus::WhenUsed)) return false;
    item.set_isbind(int(EBindStatus::Bound));
    return true;
}

void sendChanged(Connection& client, const Item& item)
{
    proto::addplayeritem::AddPlayerItem message;
    copyByName(item, *message.mutable_playeritem());
    client.send(MessageId::ItemChanged, message);
    countBonuses(client);
}

void moveItem(Connection& client, Item& item, Place place, int position)
{
    Item* other = itemAt(place, position);
    if (other == &item) return;
    if (other)
    {
        // The other item takes over the old place, so this must happen before the moved item gets
        // its new one.
        other->set_itemplace(item.itemplace());
        other->set_itemposition(item.itemposition());
        // The notice names each item with the place it is leaving.
        const std::string from = typed(item.playeritemid(), item.itemplace(), item.itemposition());
        client.send(MessageId::ItemsSwapped, from + typed(other->playeritemid(), int(place), position));
    }
    else
        client.send(MessageId::ItemMoved, typed(item.playeritemid(), 0, int(place), position));
    item.set_itemplace(place);
    item.set_itemposition(position);
    countBonuses(client);
}

void tidy(Connection& client, Place place, int messageId)
{
    std::vector<Item*> items = itemsIn(place);
    // Stable, so items of one kind keep their order. Stacks aren't merged; the items only move up
    // into cells 1, 2, 3 and so on without gaps.
    std::ranges::stable_sort(items, {}, &Item::itemid);
    std::string order;
    for (int cell = 0; Item * item : items)
    {
        item->set_itemposition(++cell);
        order += typed(item->playeritemid());
    }
    client.send(messageId, order);
}
}

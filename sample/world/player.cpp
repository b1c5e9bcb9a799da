/*
 * Keeps one warrior in memory and answers the client's requests about him and his things. Entering
 * the game resets the player, the items and the skill slots, which all connections share. Requests
 * about a single item pass through change, which finds the item, and then mostly through move or
 * takeAway, which alter it and tell the client. A short reply to the request itself follows those
 * messages.
 */
#include "net/MessageIds.h"
#include "proto/AddPlayerItemProto.pb.h"
#include "proto/GetPlayerItemProto.pb.h"
#include "proto/GetPlayerSettingProto.pb.h"
#include "proto/PlayerBase.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Values.h"

// A warrior with a few things, who begins anew at each login.
namespace
{
using Item = proto::getplayeritem::PlayerItem;

enum Place
{
    Bag = 1,
    Worn,
    BuyBack = 5
};
enum Kind
{
    Sword = 110101,
    Breastplate = 110201,
    Boots = 110701,
    IronSword = 110123,
    HealingPotion = 2010101,
    ManaPotion = 2010201,
    Bread = 2010301,
    Whetstone = 2020101
};

// These three live as long as the process. Items are keyed by their own id, and a map keeps the
// addresses of its elements, so references to items stay good until that item is erased.
proto::playerbase::PlayerBase player;
std::map<int, Item> items;
proto::getPlayerSetting::GetPlayerSetting slots;

Item* itemAt(int place, int position)
{
    for (auto& [id, item] : items)
        if (item.itemplace() == place && item.itemposition() == position) return &item;
    return nullptr;
}

int freeCell(int place)
{
    // Cells count from 1, and the first gap is taken: with cells 1, 2 and 4 in use the answer is
    // 3.
    int cell = 1;
    while (itemAt(place, cell)) ++cell;
    return cell;
}

void add(int kind, int place, int subclass, int number = 1)
{
    // The id comes from the size before the insertion, so the first item gets 1001 and the eighth
    // 1008. This is unique as long as the map is filled in one go after a clear, as enterGame
    // does.
    const int id = 1001 + int(items.size());
    Item& item = items[id];
    item.set_playeritemid(id);
    item.set_itemid(kind);
    item.set_itemtype(kind < 1000000 ? 1 : 2);
    item.set_subclass(subclass);
    item.set_itemnumber(number);
    // A worn item sits in the cell that its subclass names, so boots of subclass 7 go to cell 7.
    // The place is set after the position, so that freeCell does not see the new item yet.
    item.set_itemposition(place == Worn ? subclass : freeCell(place));
    item.set_itemplace(place);
}

void enterGame(Connection& client, const std::string&)
{
    if (client.user.empty()) return;
    player = {};
    player.set_playerbaseid(1);
    player.set_sex(1);
    player.set_nickname("Mai Linh");
    player.set_occupation(1);
    player.set_level(12);
    player.set_gold(250);
    player.set_bindgold(80);
    player.set_silver(12400);
    player.set_power(60);
    player.set_bagnumber(25);
    player.set_warenumber(25);
    // The seconds are widened to 64 bits before they become milliseconds, as the product would
    // overflow 32 bits.
    player.set_systemtime(int64_t(time(nullptr)) * 1000);
    auto& attribute = *player.mutable_playerattribute();
    attribute.set_hp(1450);
    attribute.set_mp(320);
    attribute.set_physicalattack(96);
    attribute.set_fight(2310);
    attribute.set_levelexp(5000);
    attribute.set_currentlevelexp(1800);

    // The map must be empty before the first add, or the ids would not begin at 1001 and old
    // things would remain.
    items.clear();
    add(Sword, Worn, 1);
    add(Breastplate, Worn, 2);
    add(Boots, Worn, 7);
    add(IronSword, Bag, 1);
    add(HealingPotion, Bag, 1, 5);
    add(ManaPotion, Bag, 1, 2);
    add(Bread, Bag, 1, 1);
    add(Whetstone, Bag, 4, 12);
    proto::getplayeritem::GetPlayerItem list;
    for (auto& [id, item] : items) *list.add_playeritem() = item;
    slots.Clear();

    client.send(MessageId::EnterGame, player.SerializeAsString());
    client.send(MessageId::Items, list.SerializeAsString());
    client.send(MessageId::SystemSettings, typed(0, 0, 0, 0, std::string(35, '1')));
}

// A request that names an item first.
template <auto Change>
void change(Connection& client, const std::string& body)
{
    int id;
    // An unreadable body or an unknown id ends here without a reply. Before the first entry into
    // the game the map is empty, so no item request gets further.
    const auto found = readTyped(body, id) ? items.find(id) : items.end();
    if (found != items.end()) Change(client, found->second, body);
}

// Puts an item into a cell, and whatever lies there into the cell the item came from. Wearing the
// iron sword (1004, bag cell 1) sends the worn sword (1001) to bag cell 1, while the iron sword
// takes worn cell 1.
void move(Connection& client, Item& item, int place, int position)
{
    if (Item* other = itemAt(place, position))
    {
        // The other item takes over the old place first, since the lines at the end overwrite it.
        other->set_itemplace(item.itemplace());
        other->set_itemposition(item.itemposition());
        client.send(
            MessageId::ItemsSwapped, typed(
                                         item.playeritemid(), item.itemplace(), item.itemposition(),
                                         other->playeritemid(), place, position));
    }
    else
        client.send(MessageId::ItemMoved, typed(item.playeritemid(), 0, place, position));
    item.set_itemplace(place);
    item.set_itemposition(position);
}

// Lowers the number of an item and erases it when nothing is left: using one of 5 potions reports
// 4, using the only bread destroys it. After the call the reference may be dead, so callers must
// not touch the item again.
void takeAway(Connection& client, Item& item, int number)
{
    item.set_itemnumber(item.itemnumber() - number);
    if (item.itemnumber() > 0)
    {
        proto::addplayeritem::AddPlayerItem message;
        // The two messages have item types of their own, so the item is copied by way of its
        // serialized bytes.
        message.mutable_playeritem()->ParseFromString(item.SerializeAsString());
        client.send(MessageId::ItemChanged, message.SerializeAsString());
        return;
    }
    client.send(MessageId::DestroyItem, typed(item.playeritemid()));
    items.erase(item.playeritemid());
}

void use(Connection& client, Item& item, const std::string&)
{
    // The kind is checked before takeAway, which may erase the item. Bread raises the energy from
    // 60 to 80 at first.
    if (item.itemid() == Bread)
    {
        player.set_power(player.power() + 20);
        client.send(MessageId::Energy, typed(player.power()));
    }
    takeAway(client, item, 1);
    client.send(MessageId::UseItem, "");
}

void destroy(Connection& client, Item& item, const std::string&)
{
    takeAway(client, item, item.itemnumber());
}

void sell(Connection& client, Item& item, const std::string&)
{
    // Each piece brings 10 silver, so a stack of 5 potions brings 50. The item is not erased but
    // moves to a free cell of BuyBack.
    player.set_silver(player.silver() + 10 * item.itemnumber());
    move(client, item, BuyBack, freeCell(BuyBack));
    client.send(MessageId::Silver, typed(player.silver()));
    client.send(MessageId::SellItem, "");
}

void wear(Connection& client, Item& item, const std::string&)
{
    move(client, item, Worn, item.subclass());
    client.send(MessageId::Equip, "");
}

void takeOff(Connection& client, Item& item, const std::string&)
{
    move(client, item, Bag, freeCell(Bag));
    client.send(MessageId::Unequip, "");
}

void moveInBag(Connection& client, Item& item, const std::string& body)
{
    int id, cell;
    // The body is read again from its start, as change has taken the id from it but passes it on
    // whole. The reply goes out even when no cell could be read.
    if (readTyped(body, id, cell)) move(client, item, Bag, cell);
    client.send(MessageId::MoveToBackpack, "");
}

void tidy(Connection& client, const std::string&)
{
    // Sorts the bag by kind. Items of one kind keep the order of their ids, because the map is
    // walked in that order and a multimap adds equals at the end.
    std::multimap<int, Item*> byKind;
    for (auto& [id, item] : items)
        if (item.itemplace() == Bag) byKind.emplace(item.itemid(), &item);
    CEncoderStandard order;
    int cell = 0;
    for (auto& [kind, item] : byKind)
    {
        // Cells are numbered anew from 1 without gaps, and the client gets the item ids in the
        // same order.
        item->set_itemposition(++cell);
        order.write(item->playeritemid());
    }
    client.send(MessageId::TidyBackpack, order.getAsString());
}

void setSlot(Connection& client, const std::string& body)
{
    int setting, position;
    if (client.user.empty() || !readTyped(body, setting, position)) return;
    auto& list = *slots.mutable_playersetting();
    // A position holds one setting, so the earlier one is dropped before the new one is added. The
    // same setting may still stand in several positions.
    list.erase(
        std::remove_if(list.begin(), list.end(), [=](auto& slot) { return slot.position() == position; }),
        list.end());
    auto* slot = slots.add_playersetting();
    slot->set_settingid(setting);
    slot->set_position(position);
    slot->set_level(1);
    client.send(MessageId::SetSkillSlot, slots.SerializeAsString());
}

const Answers answers{
    {MessageId::EnterGame, enterGame},
    {MessageId::UseItem, change<use>},
    {MessageId::DestroyItem, change<destroy>},
    {MessageId::SellItem, change<sell>},
    {MessageId::Equip, change<wear>},
    {MessageId::Unequip, change<takeOff>},
    {MessageId::MoveToBackpack, change<moveInBag>},
    {MessageId::TidyBackpack, tidy},
    {MessageId::SetSkillSlot, setSlot},
};
}

/*
 * Keeps the hero's friends and black list in his state and answers the client's messages about
 * other players. Only ids and lists are stored; each answer looks the player up anew through
 * findAnybody, which also applies who has come online or gone since. The stagings change the same
 * state, so later answers agree with what they have set. The last functions give the other
 * features the same view of players, armies and friendship.
 */
#include "sample/world/Friends.h"

#include "net/MessageIds.h"
#include "proto/AddFriendProto.pb.h"
#include "proto/GetFriendInfoProto.pb.h"
#include "proto/GetFriendProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Army.h"
#include "sample/world/Crowd.h"
#include "sample/world/Items.h"
#include "sample/world/Quests.h"

namespace sample
{
namespace
{
constexpr Refusal UnknownPlayer{MessageId::AddFriend, 1}, Yourself{MessageId::AddFriend, 2},
    AlreadyThere{MessageId::AddFriend, 3}, Offline{MessageId::FriendEquipment, 1};
constexpr Refusal OutOfReach{MessageId::Challenge, 1}, InviteeOutOfReach{MessageId::InviteToArmy, 3};
// findAnybody makes up a player for any id from here on, so no real player may have one this high.
constexpr int FirstExtra = 5001;   // of those who only fill a long list

// The client sends these numbers when it adds somebody and gets them back with each entry, so they
// can't be reordered.
enum List
{
    Good,
    Black
};

struct Acquaintances
{
    explicit Acquaintances(Hero& hero)
    {
        // Only a veteran starts with contacts: eight friends and two players on the black list.
        if (!hero.isVeteran()) return;
        for (int id = 101; id <= 108; ++id) lists[id] = Good;
        lists[139] = lists[140] = Black;
    }

    std::map<int, int> lists;       // by player
    // A player without an entry here keeps the online state of his own record.
    std::map<int, bool> isOnline;   // of those who have come or gone
};

Acquaintances& acquaintances()
{
    return hero().state<Acquaintances>();
}

OtherPlayer extraPlayer(int id)
{
    // Takes the known players in turn, so a long list has varied faces. With forty of them, 5001
    // is the first with 1 after his name, and 5041 is the first again with 41. The id must not be
    // below FirstExtra.
    OtherPlayer player = otherPlayers()[(id - FirstExtra) % otherPlayers().size()];
    player.id = id;
    player.name += std::to_string(id - FirstExtra + 1);
    return player;
}

void describeEntry(auto& message, const OtherPlayer& player)
{
    describeFriend(message, player);
    // The index operator would enter an absent player as Good, so he has to be in a list before he
    // is described.
    message.set_falg(acquaintances().lists[player.id]);
    message.set_viplevel(player.vipLevel);
}

void sendList(Connection& client, const std::string& = "")
{
    proto::getFriend::GetFriend reply;
    // An id that belongs to nobody is left out of the reply but stays in the list.
    for (const auto& [id, list] : acquaintances().lists)
        if (const auto player = findAnybody(id)) describeEntry(*reply.add_friend_(), *player);
    client.send(MessageId::FriendList, reply);
}

void add(Connection& client, const std::string& body)
{
    std::string name;
    int list = Good;
    readTyped(body, name, list);
    if (name == hero().base.nickname()) return client.refuse(Yourself);
    const auto player = findAnybody(name);
    if (!player) return client.refuse(UnknownPlayer);
    // try_emplace doesn't touch an existing entry, so the old list can still be compared. A friend
    // who is added as a friend again is refused, while one added to the black list passes and is
    // moved by the assignment below.
    const auto [entry, isNew] = acquaintances().lists.try_emplace(player->id, list);
    if (!isNew && entry->second == list) return client.refuse(AlreadyThere);
    entry->second = list;

    proto::addFriend::AddFriend reply;
    // Comes after the entry is written, since describeEntry reads the list from there.
    describeEntry(*reply.mutable_friend_(), *player);
    client.send(MessageId::AddFriend, reply);
    // Moving somebody back from the black list counts too, as does each later time he is added.
    if (list == Good) countForQuests(client, PlayerTaskCounter::Friends);
}

void removeEntry(Connection& client, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    // An id that is in no list erases nothing, and the client gets the same answer.
    acquaintances().lists.erase(id);
    client.send(MessageId::DeleteFriend, typed(id));
}

void showEquipment(Connection& client, const std::string& body)
{
    std::string name;
    readTyped(body, name);
    const auto player = findAnybody(name);
    if (!player || !player->online) return client.refuse(Offline);

    proto::getfriendinfo::GetFriendInfo reply;
    auto& base = *reply.mutable_infoplayerbase();
    describeFriend(base, *player);
    copyByName(attributesAt(player->level), *base.mutable_playerattribute());
    // Set after the copy, so that the player's own fighting capacity stands and not one that came
    // with the attributes of his level.
    base.mutable_playerattribute()->set_fight(player->fight);
    base.mutable_playervip()->set_level(player->vipLevel);
    base.mutable_playervip()->set_vip(player->vipLevel > 0);
    for (int part : lookOf(player->occupation, player->sex)) base.add_bodyidlist(part);
    for (int place = 1; place <= 10; ++place)
    {
        // Occupation 1 and place 3 make 110323. Not each place has such a kind, hence the check
        // for a row.
        const int kind = 100000 + player->occupation * 10000 + place * 100 + 23;
        if (!rowOfItem(kind)) continue;
        Item item = makeItem(kind);
        item.set_itemplace(Worn);
        // The position comes from the item's subclass, not from the place in the loop.
        item.set_itemposition(item.subclass());
        copyByName(item, *reply.add_playeritemlist());
    }
    client.send(MessageId::FriendEquipment, reply);
}

void challenge(Connection& client, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    const auto player = findAnybody(id);
    if (!player || !player->online) return client.refuse(OutOfReach);
    // Tells the client only that the player can be reached; no fight is started here.
    client.send(MessageId::Challenge);
}

void invite(Connection& client, const std::string& body)
{
    std::string name;
    readTyped(body, name);
    const auto player = findAnybody(name);
    if (!player || !player->online) return client.refuse(InviteeOutOfReach);
    client.send(MessageId::InviteToArmy);
}

void setOnline(Connection& client, const std::string& name, bool isOnline)
{
    const auto player = findAnybody(name);
    if (!player) return;
    acquaintances().isOnline[player->id] = isOnline;
    // The first number is 1 for offline and 0 for online, the same way round as the status in
    // describeFriend.
    client.send(MessageId::FriendOnline, typed(int(!isOnline), player->id));
}

void stageFriends(Connection& client, const Words& words)
{
    // The black list goes as well. With 3 the hero is left with 5001, 5002 and 5003.
    acquaintances().lists.clear();
    for (int extra = 0; extra < words.number(0); ++extra) acquaintances().lists[FirstExtra + extra] = Good;
    sendList(client);
}

const Answers answers{{MessageId::FriendList, sendList},      {MessageId::AddFriend, add},
                      {MessageId::DeleteFriend, removeEntry}, {MessageId::FriendEquipment, showEquipment},
                      {MessageId::Challenge, challenge},      {MessageId::InviteToArmy, invite}};
const Stagings stagings{
    {"friends", stageFriends},
    {"comes online", [](Connection& client, const Words& words) { setOnline(client, words.text(0), true); }},
    {"goes offline",
     [](Connection& client, const Words& words) { setOnline(client, words.text(0), false); }}};
}

std::optional<OtherPlayer> findAnybody(int id)
{
    std::optional<OtherPlayer> player = id >= FirstExtra ? extraPlayer(id) : findStroller(id);
    // A known player takes precedence over a stroller with the same id.
    if (const OtherPlayer* known = findPlayer(id)) player = *known;
    // Comes last, so that it holds for whichever player was found. The check with contains keeps
    // the lookup from adding an entry.
    if (player && acquaintances().isOnline.contains(id)) player->online = acquaintances().isOnline[id];
    return player;
}

std::optional<OtherPlayer> findAnybody(const std::string& name)
{
    if (const OtherPlayer* known = findPlayer(name)) return findAnybody(known->id);
    // Finds the made-up players too, but only those in a list, as their names exist nowhere else.
    for (const auto& [id, list] : acquaintances().lists)
        if (const auto player = findAnybody(id); player && player->name == name) return player;
    return findStroller(name);
}

OtherPlayer heroAsPlayer()
{
    const auto& own = hero().base;
    return {
        .id = hero().id(),
        .name = own.nickname(),
        .occupation = own.occupation(),
        .sex = own.sex(),
        .level = own.level(),
        .vipLevel = own.playervip().level(),
        .fight = own.playerattribute().fight(),
        .online = true};
}

// Of three players one has no army, one is in the veteran's, and one leads a rival of it.
std::string armyOf(const OtherPlayer& player)
{
    // Counts from the first player's id: number 3 has no army, 4 is in the veteran's and 5 leads
    // rival 1. Whoever findPlayer doesn't know has none.
    const int number = player.id - otherPlayers().front().id;
    if (!findPlayer(player.id) || number % 3 == 0) return "";
    return number % 3 == 1 ? "Iron Wolves" : nameOfRival(number / 3);
}
}

bool sample::isFriend(int id)
{
    // Uses find because the index operator would add a stranger with the value 0, which is Good,
    // and so make him a friend.
    const auto entry = acquaintances().lists.find(id);
    return entry != acquaintances().lists.end() && entry->second == Good;
}

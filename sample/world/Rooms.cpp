/*
 * Runs the hall of shared rooms, the hero's own room and the choice of boxes after its dungeon,
 * all on the Hall in his state. create, enter and joinAny fill hall().room; timed calls then bring
 * guests, make them ready and let another captain start. goDown empties hall().room, spends a
 * daily entry and starts the dungeon with the other members as companions. Afterwards chooseBox
 * deals out the boxes of the result in DungeonRun.
 */
#include "sample/world/Rooms.h"

#include "common/text/NumberText.h"
#include "net/MessageIds.h"
#include "proto/GetCopyRoomListProto.pb.h"
#include "proto/GetCopyRoomPlayerListProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Deadline.h"
#include "sample/world/Fights.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Purse.h"
#include "sample/world/Quests.h"
#include "sample/world/Results.h"
#include "sample/world/Tables.h"

namespace sample
{
namespace
{
using Members = proto::getCopyRoomPlayerList::GetCopyRoomPlayerList;
using Member = proto::getCopyRoomPlayerList::RoomPlayer;
using HallList = proto::getCopyRoomList::GetCopyRoomList;

constexpr int FirstDungeon = 30101, LastDungeon = 30108, Shop = 1000, AssistantsTask = 111;
// Seats include the hero. Hosts have the ids from FirstHost up: 111 and 112 in a room with two
// players.
constexpr int Seats = 3, FirstGuest = 105, SecondGuest = 108, FirstHost = 111;
constexpr Refusal UnknownDungeon{MessageId::CreateRoom, 1}, TooYoung{MessageId::CreateRoom, 2},
    UsedUp{MessageId::CreateRoom, 4}, NoRooms{MessageId::JoinAnyRoom, 1};
constexpr Refusal RoomGone{MessageId::EnterRoom, 1}, RoomFull{MessageId::EnterRoom, 2},
    NoEntry{MessageId::EnterRoom, 5}, NotReady{MessageId::StartRoom, 1},
    BoxGone{MessageId::ChooseRewardBox, 1};
constexpr Refusal NeedsGold{MessageId::BuyRoomEntry, 1}, NoMorePurchases{MessageId::BuyRoomEntry, 2};

struct OpenRoom
{
    int id, dungeon, players;
};

struct Hall   // hero().state<Hall>()
{
    std::vector<OpenRoom> rooms{{12, 30101, 1}, {15, 30103, 3}, {21, 30102, 2}, {34, 30106, 1}};
    std::map<int, DailyEntries> entries;
    Midnight midnight;
    std::optional<Members> room;   // the hero's
    // Higher than the ids of the rooms above, so that a created room can't share one with them.
    int lastRoomId = 40;
    std::map<int, int> boxOwners;   // by the box's number
};

Hall& hall()
{
    return hero().state<Hall>();
}

void describe(const OpenRoom& room, HallList& list)
{
    auto& row = *list.add_copyroom();
    row.set_id(room.id);
    row.set_name(rowOfDungeon(room.dungeon)->text("name"));
    row.set_level(rowOfDungeon(room.dungeon)->number("level"));
    row.set_num(room.players);
}

void listRooms(Connection& client, const std::string&)
{
    HallList list;
    list.set_totaltimes(DailyEntries::Purchases);
    list.set_shopid(Shop);
    for (const OpenRoom& room : hall().rooms) describe(room, list);
    for (int dungeon = FirstDungeon; dungeon <= LastDungeon; ++dungeon)
    {
        auto& counts = *list.add_copyinfo();
        counts.set_copyid(dungeon);
        counts.set_times(entriesTo(dungeon).left);
        counts.set_buytimes(entriesTo(dungeon).purchasesLeft);
    }
    client.send(MessageId::RoomList, list);
}

// The room

Member& seat(const Fighter& player)
{
    Member& member = *hall().room->add_roomplayer();
    member.set_playerbaseid(player.playerbaseid());
    member.set_nickname(player.name());
    member.set_level(player.battleattribute().level());
    member.set_armyname(player.armyname());
    member.set_captain(player.playerbaseid() == hall().room->captain());
    *member.mutable_moduleidlist() = player.partlist();
    return member;
}

// The id must be one that findPlayer knows. Place 0 gives 220 as the second coordinate, place 1
// gives 80.
Fighter companion(int id, int place = 0)
{
    return asFighter(*findPlayer(id), {150, 220 - 140 * place}, HerosCamp);
}

Member* findMember(int id)
{
    if (!hall().room) return nullptr;
    for (Member& member : *hall().room->mutable_roomplayer())
        if (member.playerbaseid() == id) return &member;
    return nullptr;
}

void openRoom(int id, int dungeon, int captain)
{
    Members& room = hall().room.emplace();
    room.set_id(id);
    room.set_mapid(dungeon);
    room.set_captain(captain);
}

// The hero must be in a room when this is called. The call is dropped if he has no room by then,
// or one with another id, so it may use hall().room unchecked.
void laterInRoom(Connection& client, double seconds, std::function<void()> call)
{
    laterInScene(client, seconds, [call, id = hall().room->id()] {
        if (hall().room && hall().room->id() == id) call();
    });
}

void setReady(Connection& client, int id, int ready)
{
    Member* member = findMember(id);
    if (!member) return;
    member->set_status(ready);
    client.send(MessageId::RoomMemberReady, typed(ready, id));
}

// He comes after a while, and is ready three seconds later.
void expectGuest(Connection& client, int id, double seconds)
{
    if (!hall().room || !findPlayer(id)) return;
    laterInRoom(client, seconds, [=, &client] {
        // Checked again on arrival: by now he may have come through another invitation, or the
        // last seat may be gone.
        if (findMember(id) || hall().room->roomplayer_size() == Seats) return;
        Members joined;
        *joined.add_roomplayer() = seat(companion(id));
        client.send(MessageId::RoomMembers, joined);
        laterInRoom(client, 3, [=, &client] { setReady(client, id, 1); });
    });
}

// If the captain goes, the last remaining member takes over: with 111, 112 and the hero, the hero
// follows 111. The notice names the captain after that change. The hero's own room is dropped
// last, because the notice still reads it.
void removeMember(Connection& client, int id)
{
    if (!findMember(id)) return;
    auto& members = *hall().room->mutable_roomplayer();
    members.erase(std::ranges::find(members, id, &Member::playerbaseid));
    if (id == hall().room->captain() && !members.empty())
        hall().room->set_captain(members.rbegin()->playerbaseid());
    client.send(MessageId::RoomMemberLeft, typed(id, hall().room->captain()));
    if (id == hero().id()) hall().room.reset();
}

void create(Connection& client, const std::string& body)
{
    int dungeon = 0;
    readTyped(body, dungeon);
    if (dungeon < FirstDungeon || dungeon > LastDungeon) return client.refuse(UnknownDungeon);
    if (hero().level() < rowOfDungeon(dungeon)->number("needLevel")) return client.refuse(TooYoung);
    // Only checked here; goDown takes the entry when the dungeon starts.
    if (entriesTo(dungeon).left == 0) return client.refuse(UsedUp);

    openRoom(++hall().lastRoomId, dungeon, hero().id());
    seat(heroAsFighter());
    client.send(MessageId::CreateRoom, *hall().room);
    // If they get a seat, the first is ready after 5 seconds and the second after 11.
    expectGuest(client, FirstGuest, 2);
    expectGuest(client, SecondGuest, 8);
}

// Callers pass a room with a free seat. The first host is captain and has no ready mark, the other
// hosts are ready, and the hero comes last, unready. The room's entry in the hall keeps its count.
void join(Connection& client, const OpenRoom& room, int replyId)
{
    openRoom(room.id, room.dungeon, FirstHost);
    for (int i = 0; i < room.players; ++i) seat(companion(FirstHost + i)).set_status(i > 0);
    seat(heroAsFighter());
    client.send(replyId, *hall().room);
}

void enter(Connection& client, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    const auto room = std::ranges::find(hall().rooms, id, &OpenRoom::id);
    if (room == hall().rooms.end()) return client.refuse(RoomGone);
    if (room->players == Seats) return client.refuse(RoomFull);
    if (entriesTo(room->dungeon).left == 0) return client.refuse(NoEntry);
    join(client, *room, MessageId::EnterRoom);
}

void joinAny(Connection& client, const std::string&)
{
    // Takes the first that fits, in list order. With the initial list that is room 12, as long as
    // dungeon 30101 has entries left.
    for (const OpenRoom& room : hall().rooms)
        if (room.players < Seats && entriesTo(room.dungeon).left > 0)
            return join(client, room, MessageId::JoinAnyRoom);
    client.refuse(NoRooms);
}

// The captain needs no ready mark. Without a room the answer is false, which goDown's callers rely
// on.
bool areAllReady()
{
    return hall().room && std::ranges::all_of(hall().room->roomplayer(), [](const Member& member) {
               return member.status() == 1 || member.playerbaseid() == hall().room->captain();
           });
}

void goDown(Connection& client)
{
    // Needs a room. It is taken out of the hall first, so timed calls still pending for it do
    // nothing.
    const Members room = *std::exchange(hall().room, std::nullopt);
    Fight rules{.type = Map::Room};
    for (const Member& member : room.roomplayer())
        if (member.playerbaseid() != hero().id())
            rules.others.push_back(companion(member.playerbaseid(), int(rules.others.size())));
    --entriesTo(room.mapid()).left;
    countForAssistant(client, AssistantsTask);
    // The choices of an earlier dungeon would otherwise still count as taken boxes.
    hall().boxOwners.clear();
    startDungeon(client, room.mapid(), rules);
}

void start(Connection& client, const std::string&)
{
    if (!areAllReady()) return client.refuse(NotReady);
    client.send(MessageId::StartRoom);
    goDown(client);
}

// Another captain starts a little while after the hero is ready.
void getReady(Connection& client, const std::string& body)
{
    int ready = 0;
    readTyped(body, ready);
    client.send(MessageId::GetReady);
    setReady(client, hero().id(), ready);
    if (!hall().room) return;
    // Tested after the wait, because someone may have left or become unready by then. When the
    // hero is captain nothing starts here; he sends StartRoom.
    laterInRoom(client, 4, [&client] {
        if (areAllReady() && hall().room->captain() != hero().id()) goDown(client);
    });
}

void kick(Connection& client, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    client.send(MessageId::KickFromRoom);
    removeMember(client, id);
}

void invite(Connection& client, const std::string& body)
{
    if (int id; readTyped(body, id)) expectGuest(client, id, 1);
}

void inviteEverybody(Connection& client, const std::string&)
{
    client.send(MessageId::InviteEverybody);
    expectGuest(client, SecondGuest, 1);
}

void buyEntry(Connection& client, const std::string& body)
{
    int dungeon = 0;
    readTyped(body, dungeon);
    DailyEntries& entries = entriesTo(dungeon);
    // The row must be known to exist before priceOfEntry, which reads it unchecked.
    if (entries.purchasesLeft == 0 || !rowOfDungeon(dungeon)) return client.refuse(NoMorePurchases);
    // The number already bought is the index of the price: 0 for the first purchase, 2 for the
    // third.
    const int price = priceOfEntry(dungeon, DailyEntries::Purchases - entries.purchasesLeft);
    if (!payAnyGold(client, price, NeedsGold)) return;
    ++entries.left;
    --entries.purchasesLeft;
    client.send(MessageId::BuyRoomEntry, typed(dungeon));
}

// The boxes

void placeReward(Connection& client, int box, int owner, int item)
{
    hall().boxOwners[box] = owner;
    client.send(MessageId::RewardBoxChosen, typed(box, owner, item));
}

// The others choose after the hero, from the last box on.
void chooseBox(Connection& client, const std::string& body)
{
    int box = 0, item = 0;
    readTyped(body, box, item);
    if (hall().boxOwners.contains(box)) return client.refuse(BoxGone);
    client.send(MessageId::ChooseRewardBox);
    placeReward(client, box, hero().id(), item);

    double seconds = 0;
    // Boxes without an owner have player id 0 and are passed over. The delay grows by 0.7 seconds
    // for each player, and the lambda holds its own copy of the reward.
    for (const auto& reward : hero().state<DungeonRun>().result.copyresultinfo())
        if (reward.playerbaseid() != 0 && reward.playerbaseid() != hero().id())
            laterInScene(client, seconds += 0.7, [=, &client] {
                // Looked for when the timer fires, so earlier choices count: if the hero took 8,
                // the next player gets 7 and the one after him 6.
                int free = 8;
                while (hall().boxOwners.contains(free)) --free;
                placeReward(client, free, reward.playerbaseid(), reward.itemid());
            });
}

void stageRooms(Connection& client, const Words& words)
{
    HallList added;
    for (int i = 0; i < words.number(0); ++i)
    {
        // The id decides the rest: 41 gives dungeon 30106 with 3 players, 42 gives 30101 with 1.
        const int id = ++hall().lastRoomId;
        describe(hall().rooms.emplace_back(OpenRoom{id, FirstDungeon + id % 6, 1 + id % Seats}), added);
    }
    client.send(MessageId::RoomsAdded, added);
}

// A count of 0 takes the room out of the hall; the client is sent the 0 as well.
void stageRoomCount(Connection& client, const Words& words)
{
    for (OpenRoom& room : hall().rooms)
        if (room.id == words.number(0)) room.players = words.number(1);
    std::erase_if(hall().rooms, [](const OpenRoom& room) { return room.players == 0; });
    client.send(MessageId::RoomMemberCount, typed(words.number(0), words.number(1)));
}

const Answers answers{
    {MessageId::RoomList, listRooms},
    {MessageId::CreateRoom, create},
    {MessageId::EnterRoom, enter},
    {MessageId::JoinAnyRoom, joinAny},
    {MessageId::StartRoom, start},
    {MessageId::GetReady, getReady},
    {MessageId::KickFromRoom, kick},
    {MessageId::InviteToRoom, invite},
    {MessageId::InviteEverybody, inviteEverybody},
    {MessageId::BuyRoomEntry, buyEntry},
    {MessageId::ChooseRewardBox, chooseBox},
    {MessageId::LeaveRoom, [](Connection&, auto&) { hall().room.reset(); }},
    {MessageId::LeaveRoomHall, Answers::none}};
const OnEnter outOfRoom(OnEnter::Record, [](Connection&) { hall().room.reset(); });
const Stagings stagings{
    {"rooms", stageRooms},
    {"room count", stageRoomCount},
    {"room entries",
     [](Connection&, const Words& words) { entriesTo(words.number(0)).left = words.number(1); }},
    {"leaves room", [](Connection& client, const Words& words) { removeMember(client, words.number(0)); }}};
}

// Old counts are dropped by the first lookup that finds midnight passed, not by a timer. That ends
// references from earlier calls, so don't keep one across another call. A dungeon that isn't in
// the map yet gets the defaults of DailyEntries.
DailyEntries& entriesTo(int dungeonId)
{
    if (hall().midnight.hasPassed()) hall().entries.clear();
    return hall().entries[dungeonId];
}

// The dungeon's level picks the row of prices. purchase counts from 0 into its bindgold list and
// must be below the list's length. Without such a row the price is 0.
int priceOfEntry(int dungeonId, int purchase)
{
    const Row* prices = table("config/vip")
                            .child("CopyConsumeGold")
                            ->find(rowOfDungeon(dungeonId)->number("level"), "number");
    return prices ? GetIntInfo(prices->text("bindgold"))[purchase] : 0;
}
}

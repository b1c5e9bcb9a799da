/*
 * Plays the lobby of the team arena: lists rooms, seats the hero in one, lets others come, get
 * ready and leave, and starts the search. Lobby keeps the listed rooms and, apart from them, the
 * hero's own team, which is there just while he sits in a room. Handlers change the team and tell
 * the client. What happens later goes through whileInRoom, which drops it when the hero has left
 * that room. Seating comes first, as members can't be added without a team.
 */
#include "net/MessageIds.h"
#include "proto/AddArenaRoomProto.pb.h"
#include "proto/AddPlayerArenaProto.pb.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Arena.h"
#include "sample/world/Hero.h"
#include "sample/world/Players.h"
#include "sample/world/Towns.h"
#include "ui/Athletics/ArenaIds.h"

// The rooms of the team arena. Guests come and get ready by themselves, and another captain searches when the
// hero is ready.
namespace
{
using namespace sample;

constexpr int Seats = 3, SecondsOpen = 2700;
constexpr int FirstGuest = 105, SecondGuest = 108, FirstHost = 111;
constexpr Refusal AlreadyInRoom{MessageId::CreateArenaRoom, 2}, RoomGone{MessageId::EnterArenaRoom, 1},
    NoRooms{MessageId::JoinAnyArenaRoom, 1};
constexpr Refusal NotReady{MessageId::StartArenaMatch, 2}, NoCoins{MessageId::StartArenaMatch, 3},
    GuestOffline{MessageId::InviteToArenaRoom, 1};

struct Team
{
    int roomId, captain;
    // The keys are also the list of members, so erasing one takes that player out of the team.
    std::map<int, bool> isReady;   // of each member
};

struct Lobby   // hero().state<Lobby>()
{
    std::map<int, int> players{{7, 1}, {12, 2}, {18, 3}, {23, 1}};   // of each room
    // Stays at or above the ids handed out here, so a new room gets a number of its own. A room
    // the hero creates takes one too, but isn't added to players.
    int lastRoomId = 30;
    std::optional<Team> team;   // the hero's
};

Lobby& lobby()
{
    return hero().state<Lobby>();
}

bool isInTeam(int id)
{
    return lobby().team && lobby().team->isReady.contains(id);
}

void sendRoomsAfter(Connection& client, int lastKnown)
{
    proto::addArenaRoom::AddArenaRoom list;
    for (const auto& [id, players] : lobby().players)
    {
        // Ids rise with each new room, so those above lastKnown are the new ones. A lastKnown of 0
        // lists all rooms, since ids start above it.
        if (id <= lastKnown) continue;
        auto& room = *list.add_roomlist();
        room.set_id(id);
        room.set_maxnum(Seats);
        room.set_currnum(players);
        room.set_captainid(FirstHost);
    }
    client.send(MessageId::ArenaRoomAdded, list);
}

// Needs a team when called, as its room id is noted at once.
void whileInRoom(Connection& client, double seconds, std::function<void()> call)
{
    laterInScene(client, seconds, [call, roomId = lobby().team->roomId] {
        // The hero may have left or changed rooms by now. Comparing the ids keeps a late guest out
        // of the wrong room, and lets the call use the team without checking that it exists.
        if (lobby().team && lobby().team->roomId == roomId) call();
    });
}

// Needs a team and an id that findPlayer knows, as both are used unchecked. The member is stored
// before the client hears of him.
void addMember(Connection& client, int id, bool isReady)
{
    const OtherPlayer& player = *findPlayer(id);
    lobby().team->isReady[id] = isReady;
    proto::addPlayerArena::AddPlayerArena joined;
    auto& member = *joined.add_playerlist();
    member.set_playerbaseid(id);
    member.set_name(player.name);
    member.set_level(player.level);
    member.set_rank(id % 4);
    member.set_status(isReady);
    member.set_iscaptain(id == lobby().team->captain);
    for (int part : lookOf(player.occupation, player.sex)) member.add_bodyidlist(part);
    client.send(MessageId::ArenaRoomMembers, joined);
}

void markReady(Connection& client, int id, bool isReady)
{
    if (!isInTeam(id)) return;
    lobby().team->isReady[id] = isReady;
    client.send(MessageId::ArenaMemberReady, typed(id, int(isReady)));
}

void awaitGuest(Connection& client, int id, double seconds)
{
    if (!lobby().team) return;
    whileInRoom(client, seconds, [=, &client] {
        // Checked on arrival, not on invitation: two guests may be on their way to the last seat,
        // or the same one twice. The later one then just doesn't come.
        if (isInTeam(id) || lobby().team->isReady.size() == Seats) return;
        addMember(client, id, false);
        // If he is put out within these two seconds, markReady finds him gone and does nothing.
        whileInRoom(client, 2, [=, &client] { markReady(client, id, true); });
    });
}

// When the captain leaves, the hero takes his place.
void dismiss(Connection& client, int id)
{
    if (!isInTeam(id)) return;
    Team& team = *lobby().team;
    team.isReady.erase(id);
    // The new captain is set before the message goes out, because it carries the captain's id
    // along with that of the one who left.
    if (id == team.captain) team.captain = hero().id();
    client.send(MessageId::ArenaMemberLeft, typed(id, team.captain));
    // Comes last, as it destroys the team that the reference above points to.
    if (id == hero().id()) leaveArenaRoom();
}

void seatHero(Connection& client, int replyId, int roomId, int captain, int position)
{
    // Replaces a team the hero may already have, and starts with him alone and not ready.
    lobby().team = Team{roomId, captain, {{hero().id(), false}}};
    client.send(replyId, typed(roomId, captain, position, SecondsOpen));
}

void create(Connection& client, const std::string&)
{
    if (lobby().team) return client.refuse(AlreadyInRoom);
    seatHero(client, MessageId::CreateArenaRoom, ++lobby().lastRoomId, hero().id(), 0);
    awaitGuest(client, FirstGuest, 1.5);
    awaitGuest(client, SecondGuest, 3);
}

// False when it has no seat for him.
bool join(Connection& client, int replyId, int roomId)
{
    const auto room = lobby().players.find(roomId);
    // A room missing from the list and a full one are treated alike.
    if (room == lobby().players.end() || room->second >= Seats) return false;
    seatHero(client, replyId, roomId, FirstHost, room->second);
    // Hosts have consecutive ids from FirstHost. In a room of two, 111 is the captain, shown as
    // not ready, and 112 is a ready member.
    for (int seat = 0; seat < room->second; ++seat) addMember(client, FirstHost + seat, seat > 0);
    return true;
}

void enter(Connection& client, const std::string& body)
{
    int roomId = 0;
    readTyped(body, roomId);
    if (!join(client, MessageId::EnterArenaRoom, roomId)) client.refuse(RoomGone);
}

void joinAny(Connection& client, const std::string&)
{
    // The map is ordered by id, so the lowest room with a seat is taken. At the start that is room
    // 7.
    for (const auto& [roomId, players] : lobby().players)
        if (join(client, MessageId::JoinAnyArenaRoom, roomId)) return;
    client.refuse(NoRooms);
}

// False while somebody isn't ready.
bool searchAsTeam(Connection& client)
{
    if (!lobby().team) return false;
    std::vector<int> companions;
    for (const auto& [id, isReady] : lobby().team->isReady)
    {
        // The captain needn't be ready, because starting the search is up to him. Anyone else who
        // isn't ready stops it before a message is sent.
        if (!isReady && id != lobby().team->captain) return false;
        if (id != hero().id()) companions.push_back(id);
    }
    client.send(MessageId::ArenaRoomState, typed(lobby().team->roomId, 1));
    searchForOpponents(client, companions);
    return true;
}

void search(Connection& client, const std::string& body)
{
    int kind = 0;
    readTyped(body, kind);
    // Without honour neither kind of search starts, alone or as a team.
    if (hero().honour == 0) return client.refuse(NoCoins);
    if (kind == ArenaMessage::Alone)
        searchForOpponents(client);
    else if (!searchAsTeam(client))
        client.refuse(NotReady);
}

void getReady(Connection& client, const std::string&)
{
    client.send(MessageId::ArenaReady);
    markReady(client, hero().id(), true);
    // The reply above goes out even without a team, but whileInRoom can't be called then.
    if (!lobby().team) return;
    whileInRoom(client, 3, [&client] {
        // The captain is looked up after the wait: if he has left meanwhile, the hero has his
        // place and must start the search himself. If the hero has taken back his readiness,
        // searchAsTeam returns false and nothing happens.
        if (lobby().team->captain != hero().id()) searchAsTeam(client);
    });
}

void cancelReady(Connection& client, const std::string&)
{
    client.send(MessageId::ArenaNotReady);
    markReady(client, hero().id(), false);
}

void kick(Connection& client, const std::string& body)
{
    client.send(MessageId::KickFromArenaRoom);
    if (int id; readTyped(body, id)) dismiss(client, id);
}

void invite(Connection& client, const std::string& body)
{
    int id = 0;
    readTyped(body, id);
    // One who is offline or unknown is refused at once. The others come after a second, provided
    // the hero has a room.
    if (!findPlayer(id) || !findPlayer(id)->online) return client.refuse(GuestOffline);
    awaitGuest(client, id, 1);
}

void inviteEverybody(Connection& client, const std::string&)
{
    client.send(MessageId::InviteEverybodyToArena);
    awaitGuest(client, SecondGuest, 1);
}

void leave(Connection& client, const std::string& body)
{
    endArenaSearch();
    leaveArenaRoom();
    // The client's own words go back to it. stagePutOut calls this with a number of its own to
    // show a different reason.
    client.send(MessageId::LeaveArena, body);
}

// "arena rooms" N: so many more.
void stageRooms(Connection& client, const Words& words)
{
    const int lastKnown = lobby().lastRoomId;
    while (lobby().lastRoomId < lastKnown + words.number(0))
    {
        const int id = ++lobby().lastRoomId;
        // Gives between one and three players: room 31 gets 2, room 32 is full with 3, room 33
        // gets 1.
        lobby().players[id] = 1 + id % Seats;
    }
    sendRoomsAfter(client, lastKnown);
}

// "arena room count" ROOM PLAYERS
void stageCount(Connection& client, const Words& words)
{
    lobby().players[words.number(0)] = words.number(1);
    // A count of 0 removes the room, so that joinAny can't choose it, and the client is still told
    // the 0.
    std::erase_if(lobby().players, [](const auto& room) { return room.second == 0; });
    client.send(MessageId::ArenaMemberCount, typed(words.number(0), words.number(1)));
}

// "arena room state" ROOM STATE
void stageState(Connection& client, const Words& words)
{
    client.send(MessageId::ArenaRoomState, typed(words.number(0), words.number(1)));
}

void stageStop(Connection& client, const Words& name)
{
    endArenaSearch();
    client.send(MessageId::StopArenaMatch, typed(name.text(0)));
}

void stagePutOut(Connection& client, const Words&)
{
    constexpr int ByCaptain = 3;
    leave(client, typed(ByCaptain));
}

const Answers answers{
    {MessageId::CreateArenaRoom, create},    {MessageId::EnterArenaRoom, enter},
    {MessageId::JoinAnyArenaRoom, joinAny},  {MessageId::ArenaReady, getReady},
    {MessageId::ArenaNotReady, cancelReady}, {MessageId::StartArenaMatch, search},
    {MessageId::InviteToArenaRoom, invite},  {MessageId::InviteEverybodyToArena, inviteEverybody},
    {MessageId::KickFromArenaRoom, kick},    {MessageId::LeaveArena, leave}};
// Entering a record ends the stay in a room as well, and with it the calls still waiting for that
// room.
const OnEnter outOfRoom(OnEnter::Record, [](Connection&) { leaveArenaRoom(); });
const Stagings stagings{
    {"arena rooms", stageRooms},
    {"arena room count", stageCount},
    {"arena room state", stageState},
    {"leaves team", [](Connection& client, const Words& words) { dismiss(client, words.number(0)); }},
    {"stops search", stageStop},
    {"put out", stagePutOut}};
}

void sample::sendArenaRooms(Connection& client)
{
    sendRoomsAfter(client, 0);
}

void sample::leaveArenaRoom()
{
    lobby().team.reset();
}

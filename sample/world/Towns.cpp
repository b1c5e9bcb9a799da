/*
 * Builds the peaceful scenes, which are towns with their residents and crowd, and halls, and
 * decides what the hero sees first. Whereabouts holds his town and his place in it: walking
 * updates it, and goHome builds the scene from it. Every scene sent goes through sendScene, whose
 * counter serves two ends: isInTown compares it with the count at the last town, and laterInScene
 * drops calls that belong to an earlier scene. Code that sent a scene past it would mislead both.
 */
#include "sample/world/Towns.h"

#include "net/MessageIds.h"
#include "sample/server/Answers.h"
#include "sample/server/Connection.h"
#include "sample/server/Stagings.h"
#include "sample/server/Values.h"
#include "sample/world/Crowd.h"
#include "sample/world/Hero.h"
#include "sample/world/Lessons.h"
#include "sample/world/Players.h"
#include "sample/world/Tables.h"

#include <cmath>

namespace sample
{
namespace
{
using proto::InitScene::InitScene;

// The only maps to which changeMap lets the client go.
constexpr int Towns[] = {MapId::Ironhold, MapId::Greenwood, MapId::Saltmarsh};
// The y counts from below. An npc can live in several towns, as 100011 and 100012 do in all three,
// so an id alone doesn't give a place.
constexpr struct
{
    int town, npc;
    Spot spot;
} Residents[] = {
    {MapId::Ironhold, 100002, {200, 255}},    // Old Greta
    {MapId::Ironhold, 100012, {520, 245}},    // Pip
    {MapId::Ironhold, 100001, {670, 255}},    // Captain Bram
    {MapId::Ironhold, 100003, {1050, 265}},   // Torvald
    {MapId::Ironhold, 100005, {1340, 255}},   // Brother Anselm
    {MapId::Ironhold, 100004, {1660, 245}},   // Mirella
    {MapId::Ironhold, 100006, {1870, 260}},   // Sly Crispin
    {MapId::Ironhold, 100008, {2070, 250}},   // Master Hadwin
    {MapId::Ironhold, 100011, {2340, 245}},   // the way to the dungeons
    {MapId::Greenwood, 100007, {620, 250}},   // Ranger Ysolde
    {MapId::Greenwood, 100012, {1200, 245}}, {MapId::Greenwood, 100011, {1980, 220}},
    {MapId::Saltmarsh, 100009, {600, 255}},    // Lady Maelis
    {MapId::Saltmarsh, 100010, {1140, 250}},   // Marshal Dorn
    {MapId::Saltmarsh, 100012, {1400, 245}}, {MapId::Saltmarsh, 100011, {1980, 220}},
};

// By their keepers; the tables of these stores name none.
constexpr std::pair<int, int> SpecialStores[] = {{100006, 101}, {100008, 201}, {100010, 301}};

// They differ at first, so the hero isn't in a town before a scene has begun.
int scenes = 0, lastTownScene = -1;
std::optional<std::pair<int, std::string>> stagedScene;

// What towns and halls have in common; the callers add the npcs and the type. A spot's y of 130
// becomes 590 here, counted from the top.
InitScene describe(int mapId, const std::string& name, Spot spot)
{
    InitScene scene;
    scene.set_sceneid(sceneOn(mapId));
    scene.set_mapid(mapId);
    scene.set_mapname(name);
    scene.set_x(spot.x);
    scene.set_y(spot.fromTop());
    *scene.mutable_partlist() = hero().base.bodyidlist();
    *scene.mutable_effectlist() = hero().base.effectlist();
    return scene;
}

void sendFirstScene(Connection& client)
{
    constexpr int OpeningStory = 1;
    // The exchange empties stagedScene, so it serves for one entry only. It goes before the
    // opening story, which in turn goes before the town.
    if (const auto staged = std::exchange(stagedScene, {}))
        client.send(staged->first, staged->second);
    else if (!hero().state<Lessons>().hasSeenOpeningStory)
        client.send(MessageId::EnterStory, typed(OpeningStory));
    else
        goHome(client);
}

void endStory(Connection& client, const std::string&)
{
    // From now on sendFirstScene goes straight to the town.
    hero().state<Lessons>().hasSeenOpeningStory = true;
    goHome(client);
}

void changeMap(Connection& client, const std::string& body)
{
    constexpr int Closed = 1;
    int mapId = 0;
    readTyped(body, mapId);
    if (std::ranges::count(Towns, mapId))
        goToTown(client, mapId);
    else
        client.send(MessageId::ChangeMap, "", Closed);
}

void rememberPlace(Connection&, const std::string& body)
{
    short x, y;
    // Steps in other scenes are ignored, since they would overwrite the place to which goHome
    // brings him back. The coordinates come counted from the top, so a y of 590 is kept as 130.
    if (isInTown() && readTyped(body, x, y)) hero().state<Whereabouts>().spot = Spot::fromWire(x, y);
}

void putHeroAt(Connection& client, Spot spot)
{
    // For a muted client the spot is kept even outside a town, so that the next goHome starts
    // there.
    if (isInTown() || client.muted) hero().state<Whereabouts>().spot = spot;
    // The client counts this y from the lower edge.
    client.send(MessageId::CorrectPosition, typed(short(spot.x), short(spot.y)));
}

void stageNear(Connection& client, const Words& words)
{
    // A little to the left of the npc: for Pip at 520 that is 400.
    putHeroAt(client, {spotOfNpc(words.number(0)).x - 120, 220});
}

void stageTown(Connection& client, const Words& words)
{
    // Only the town is given, so the spot falls back to its default. While the client is muted no
    // scene is made, which leaves the choice of the first one to sendFirstScene.
    hero().state<Whereabouts>() = {words.number(0)};
    if (!client.muted) goHome(client);
}

void stageLook(Connection& client, const Words& words)
{
    // Adding only appends, so the old look has to go first.
    hero().base.clear_bodyidlist();
    for (int part : lookOf(words.number(0), words.number(1, 1))) hero().base.add_bodyidlist(part);
    sendLook(client);
}

void stageHall(Connection& client, const Words& words)
{
    // A fresh Whereabouts gives the default spot, 380 and 130, not where the hero stood in town.
    enterHall(client, words.number(0), MapId::Saltmarsh, "The waiting hall", Whereabouts().spot);
}

const OnEnter record(OnEnter::Record, [](Connection&) {
    hero().base.set_mapid(hero().state<Whereabouts>().town);
});
const OnEnter firstScene(OnEnter::Scene, sendFirstScene);
const Answers answers{
    {MessageId::ChangeMap, changeMap}, {MessageId::Walk, rememberPlace}, {MessageId::EnterStory, endStory}};
const Stagings stagings{
    {"town", stageTown},
    {"hall", stageHall},
    {"home", [](Connection& client, const Words&) { goHome(client); }},
    {"at",
     [](Connection& client, const Words& words) {
         putHeroAt(client, {words.number(0), words.number(1)});
     }},
    {"near", stageNear},
    {"look", stageLook}};
}

void goHome(Connection& client)
{
    // These are copies, so the step aside isn't remembered. Someone at 2350, 250 is about 11 from
    // the gate at 2340, 245 and appears at y 190; 60 down is enough to get clear of the 30 from
    // either side.
    auto [town, spot] = hero().state<Whereabouts>();
    for (const auto& resident : Residents)   // he has walked right into the gate, which would hide him
        if (resident.town == town && std::hypot(resident.spot.x - spot.x, resident.spot.y - spot.y) < 30)
            spot.y -= 60;
    InitScene scene = describe(town, nameOfMap(town), spot);
    for (const auto& resident : Residents)
        if (resident.town == town) *scene.add_npclist() = makeNpc(resident.npc, resident.spot);
    gatherCrowd(scene);
    sendScene(client, MessageId::InitScene, scene);
    // This must follow sendScene, which raises the count; set earlier, it would say that the hero
    // isn't in town.
    lastTownScene = scenes;
    stirCrowd(client);
}

void goToTown(Connection& client, int mapId)
{
    // Another town begins at the default spot. For the one he is in the spot stays, but the scene
    // is sent again.
    if (Whereabouts& place = hero().state<Whereabouts>(); place.town != mapId) place = {mapId};
    goHome(client);
}

// Whereabouts stays untouched, so goHome leads back to the place in town that he left.
void enterHall(
    Connection& client, int type, int mapId, const std::string& name, Spot spot,
    const std::vector<proto::InitScene::BaseNpc>& npcs)
{
    InitScene scene = describe(mapId, name, spot);
    scene.set_scenetype(type);
    scene.mutable_npclist()->Assign(npcs.begin(), npcs.end());
    sendScene(client, MessageId::InitScene, scene);
}

bool isInTown()
{
    return lastTownScene == scenes;
}

proto::InitScene::BaseNpc makeNpc(int id, Spot spot)
{
    proto::InitScene::BaseNpc npc;
    npc.set_id(id);
    npc.set_x(spot.x);
    npc.set_y(spot.fromTop());
    // An id that the table lacks still gives an npc, with its place but without name or dialogue.
    if (const Row* row = table("config/NPC").find(id))
    {
        npc.set_name(row->text("name"));
        npc.set_functionid(row->number("functionId"));
        npc.set_dialog(row->text("dialogue"));
        npc.set_headpart(row->number("head"));
        npc.add_partlist(row->number("part"));
    }
    // Stores come from two sources, first those whose row names this keeper, then the fixed list,
    // and an npc may have several.
    for (const Row& store : table("config/store").children)
        if (store.number("npc") == id) npc.add_shopid(store.number("id"));
    for (const auto& [keeper, store] : SpecialStores)
        if (keeper == id) npc.add_shopid(store);
    return npc;
}

Spot spotOfNpc(int id)
{
    for (const auto& resident : Residents)
        if (resident.npc == id && resident.town == hero().state<Whereabouts>().town) return resident.spot;
    return {};
}

void sendLook(Connection& client)
{
    // The message has room for two parts and two effects; those that the hero lacks go out as 0.
    auto at = [](const auto& list, int place) { return place < list.size() ? list[place] : 0; };
    const auto &parts = hero().base.bodyidlist(), &effects = hero().base.effectlist();
    client.send(
        MessageId::PlayerLook,
        typed(hero().id(), at(parts, 0), at(parts, 1), at(effects, 0), at(effects, 1)));
}

void sendScene(Connection& client, int messageId, const google::protobuf::Message& start)
{
    // Staged scenes count too. For a muted client the scene is also kept for sendFirstScene, and a
    // later one replaces it.
    ++scenes;
    if (client.muted) stagedScene = {messageId, start.SerializeAsString()};
    client.send(messageId, start);
}

int sceneCount()
{
    return scenes;
}

void laterInScene(Connection& client, double seconds, std::function<void()> call)
{
    // The count is taken now and compared when the time is up: a call set in scene 4 does nothing
    // once scene 5 has begun.
    client.later(seconds, [scene = scenes, call = std::move(call)] {
        if (scene == scenes) call();
    });
}

int sceneOn(int mapId)
{
    // Greenwood, map 2020101, becomes scene 9020101.
    return mapId + 7'000'000;
}

std::string nameOfMap(int mapId)
{
    const Row* map = table("config/mapData").find(mapId);
    return map ? map->text("name") : "";
}
}

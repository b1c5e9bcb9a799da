#pragma once

#include "proto/InitSceneProto.pb.h"

#include <functional>

class Connection;

// Where the hero is while he doesn't fight, and what all scenes share.
namespace sample
{
namespace MapId   // sample/maps has more
{
enum : int
{
    Arena = 80001,
    Ironhold = 2010101,
    Greenwood = 2020101,
    Saltmarsh = 2030101,
    Fields = 20102013,
    Cellar = 20102012,
};
}

// A place as the client shows it, from the lower left. Every map is at least 1600 wide, and walkable from 30
// to 270 upwards, but for what stands on it.
struct Spot
{
    static constexpr int MapHeight = 720;
    static Spot fromWire(int x, int y) { return {x, MapHeight - y}; }
    int fromTop() const { return MapHeight - y; }   // as most messages have it

    int x = 0, y = 0;
};

struct Whereabouts   // hero().state<Whereabouts>()
{
    int town = MapId::Ironhold;
    Spot spot{380, 130};
};

void goHome(Connection& client);   // to the town and the place that he left
void goToTown(Connection& client, int mapId);
void enterHall(   // of type 1, the world boss's, or 2, the siege's
    Connection& client, int type, int mapId, const std::string& name, Spot spot,
    const std::vector<proto::InitScene::BaseNpc>& npcs = {});
bool isInTown();

proto::InitScene::BaseNpc makeNpc(int id, Spot spot);   // of NPC.xml
Spot spotOfNpc(int id);                                 // in the hero's town; 0, 0 when he isn't there
void sendLook(Connection& client);                      // the hero's parts and effects have changed

// For those who start scenes of their own. One that a tour stages before the hero enters becomes his first.
void sendScene(Connection& client, int messageId, const google::protobuf::Message& start);
int sceneCount();   // grows with each scene
// Calls back after so many seconds, unless another scene has begun.
void laterInScene(Connection& client, double seconds, std::function<void()> call);
int sceneOn(int mapId);   // the id of a peaceful scene, which isn't the map's
std::string nameOfMap(int mapId);
}

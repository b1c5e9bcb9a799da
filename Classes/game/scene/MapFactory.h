#pragma once

#include "game/tables/MapTables.h"

class Map;
class Node;

// Builds maps from their projects and walk grids, and the landscapes of stories from projects alone.
class MapFactory
{
public:
    static Map* createMap(int mapId);

    static MapLayerData ParseMapLayerData(int mapId);   // its project
    static Map* create(int mapId);                      // without its layers
    static Map* mapBaseCreate(int mapId);
    static void loadDrama(Node* drama, int mapId);
};

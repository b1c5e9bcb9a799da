#pragma once

#include "game/tables/MapTables.h"

class Map;
class Node;

// Builds maps from their projects and walk grids, and the landscapes of stories from projects alone.
class MapFactory
{
public:
    static Map* createMap(int mapId);

    static void ParseMapLayerData(int mapId);   // the project that the others build from now on
    static Map* create(int mapId);              // without its layers
    static Map* mapBaseCreate(int mapId);
    static void loadDrama(Node* drama);

private:
    static Node* createLayer(int index);   // null when the project has none there

    static inline MapLayerData m_mapLayerData;
};

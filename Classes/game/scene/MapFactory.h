#pragma once

#include "game/tables/MapTables.h"

class Node;

// Builds maps, and what lies behind them.
class MapFactory
{
public:
    static void ParseMapLayerData(int mapId);   // what loadDrama shows from now on
    static void loadDrama(Node* drama);

private:
    static inline MapLayerData m_mapLayerData;
};

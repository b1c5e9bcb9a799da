/*
 * Finds maps by id and reads the description of how one map is drawn. That description is parsed
 * in two steps: the sizes of the whole map first, then its three layers, each by its own element
 * name.
 */
#include "game/tables/MapTables.h"

#include "engine/base/Log.h"
#include "game/tables/CParseData.h"
#include "game/world/World.h"

Table<MapData>& World::getMapDataMap()
{
    static Table<MapData> maps;
    return maps;
}

MapData* getMapData(int mapId)
{
    return World::getMapDataMap().find(mapId);
}

bool parseMapLayerData(MapLayerData& map, const std::string& path)
{
    return parseTable(path.c_str(), "mapdata", map, "MapLayerDataParseHandler xml file is empty");
}

void MapLayerData::parse(const xmlNode* root)
{
    readChildren(root, FIELDS(mapWidth, mapHeight, nodeWidth, nodeHeight, id));
    constexpr const char* Names[] = {"layer3", "layer2", "layer1"};
    for (int i = 0; i < 3; ++i)
    {
        // The array runs from the highest number down: place 0 holds "layer3" with number 3, place
        // 2 holds "layer1" with number 1.
        layers[i].number = 3 - i;
        for (const xmlNode* row : childrenOf(root, Names[i])) layers[i].parse(row);
    }
}

void LayerData::parse(const xmlNode* row)
{
    if (!keyOf(row, {"parseLayerData id must first parse", "valid"})) return;
    readAttributes(row, FIELDS(valid));
    readChildren(row, FIELDS(width, height, extension));
    // Only the longer side counts: 65536 still passes, 65537 doesn't. Such a layer is logged and
    // marked as not drawn, while the rest of the map stays usable.
    if (std::max(width, height) <= LongestMapSide) return;
    logLine("a map's layer of %d x %d is left out", width, height);
    valid = false;
}

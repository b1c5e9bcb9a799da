#pragma once

#include "common/files/XmlFields.h"

#include <array>
#include <string>

struct MapData
{
    int id = 0;
    std::string name;

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(id, name)); }
};
MapData* getMapData(int mapId);   // null when there is none; unused

constexpr int LongestMapSide = 1 << 16;   // a file that says more is damaged

struct LayerData   // one layer of a map's picture, behind the people or before them
{
    bool valid = false;   // drawn
    int width = 0, height = 0;
    std::string extension;   // of the picture files
    int number = 0;

    void parse(const xmlNode* row);
};

struct MapLayerData   // what a map is drawn with
{
    int mapWidth = 0, mapHeight = 0;
    int nodeWidth = 0, nodeHeight = 0;   // of the grid on which actors walk
    int id = 0;
    std::array<LayerData, 3> layers;   // from number 3 to 1

    void parse(const xmlNode* root);
};
bool parseMapLayerData(MapLayerData& map, const std::string& path);

/*
 * Turns a map's id into nodes, from two files in the map's folder: the project describes the
 * layers, the other holds the walk grid. The Map is constructed first, because setMapLayer()
 * places the layers by the size that the grid gave it. A drama gets the same layers directly, so
 * it has to place the far one itself.
 */
#include "game/scene/MapFactory.h"

#include "common/text/Format.h"
#include "game/scene/Map.h"
#include "game/scene/MapLayer.h"

namespace
{
constexpr int SecondTown = 2020101, SecondTownSkyTag = 100;   // the tag is unused
constexpr Map::EMapLayer Layers[] = {Map::FarLayer, Map::MiddleLayer, Map::FrontLayer};

// Null when the project has none there.
Node* createLayer(const MapLayerData& project, Map::EMapLayer kind)
{
    const LayerData& layer = project.layers[kind];
    return layer.valid && layer.width != 0 ? MapLayer::create(project.id, layer) : nullptr;
}
}

Map* MapFactory::createMap(int mapId)
{
    return mapBaseCreate(mapId);
}

MapLayerData MapFactory::ParseMapLayerData(int mapId)
{
    MapLayerData project;
    parseMapLayerData(project, formatText("map/%d/%d.mapproject", mapId, mapId));
    return project;
}

Map* MapFactory::create(int mapId)
{
    return created(new Map(formatText("map/%d/%d.smap", mapId, mapId)));
}

Map* MapFactory::mapBaseCreate(int mapId)
{
    const MapLayerData project = ParseMapLayerData(mapId);
    Map* map = create(mapId);
    for (Map::EMapLayer kind : Layers)
    {
        // Null for a layer that the project lacks; setMapLayer() ignores it.
        Node* layer = createLayer(project, kind);
        if (layer && kind == Map::FarLayer && mapId == SecondTown) layer->setTag(SecondTownSkyTag);
        map->setMapLayer(kind, layer);
    }
    return map;
}

void MapFactory::loadDrama(Node* drama, int mapId)
{
    const MapLayerData project = ParseMapLayerData(mapId);
    for (Map::EMapLayer kind : Layers)
    {
        Node* layer = put(drama, createLayer(project, kind));
        // The upper edges meet, as on a real map: 600 high on a map of 800, the layer goes to y =
        // 200.
        if (layer && kind == Map::FarLayer)
            layer->setPosition(0, project.mapHeight - layer->getContentSize().height);
    }
}

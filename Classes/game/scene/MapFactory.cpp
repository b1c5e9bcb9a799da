#include "game/scene/MapFactory.h"

#include "common/text/Format.h"
#include "game/scene/Map.h"
#include "game/scene/MapLayer.h"

namespace
{
constexpr int SecondTown = 2020101, SecondTownSkyTag = 100;   // the tag is unused
constexpr Map::EMapLayer Layers[] = {Map::FarLayer, Map::MiddleLayer, Map::FrontLayer};
}

Map* MapFactory::createMap(int mapId)
{
    ParseMapLayerData(mapId);
    return mapBaseCreate(mapId);
}

void MapFactory::ParseMapLayerData(int mapId)
{
    parseMapLayerData(m_mapLayerData, formatText("map/%d/%d.mapproject", mapId, mapId));
}

Map* MapFactory::create(int mapId)
{
    return created(new Map(formatText("map/%d/%d.smap", mapId, mapId)));
}

Map* MapFactory::mapBaseCreate(int mapId)
{
    Map* map = create(mapId);
    for (Map::EMapLayer kind : Layers)
    {
        Node* layer = createLayer(kind);
        if (layer && kind == Map::FarLayer && mapId == SecondTown) layer->setTag(SecondTownSkyTag);
        map->setMapLayer(kind, layer);
    }
    return map;
}

void MapFactory::loadDrama(Node* drama)
{
    for (Map::EMapLayer kind : Layers)
    {
        Node* layer = put(drama, createLayer(kind));
        if (layer && kind == Map::FarLayer)
            layer->setPosition(0, m_mapLayerData.mapHeight - layer->getContentSize().height);
    }
}

Node* MapFactory::createLayer(int index)
{
    const LayerData& layer = m_mapLayerData.layers[index];
    return layer.valid && layer.width != 0 ? MapLayer::create(m_mapLayerData.id, layer) : nullptr;
}

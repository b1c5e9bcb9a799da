#include "game/scene/MapFactory.h"

#include "common/Format.h"
#include "engine/base/Log.h"

void MapFactory::ParseMapLayerData(int mapId)
{
    parseMapLayerData(m_mapLayerData, formatText("map/%d/%d.mapproject", mapId, mapId));
}

void MapFactory::loadDrama(Node*)
{
    NOT_BUILT("the landscape behind a story");
}

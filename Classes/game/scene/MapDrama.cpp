/*
 * Lets MapFactory hang a map's layers on a plain node, without a walk grid.
 */
#include "game/scene/MapDrama.h"

#include "game/scene/MapFactory.h"

MapDrama* MapDrama::create(int mapId)
{
    return created(new MapDrama, mapId);
}

bool MapDrama::init(int mapId)
{
    MapFactory::loadDrama(this, mapId);
    return true;
}

#pragma once

#include "engine/scene/Node.h"

struct LayerData;

// One picture behind or before a map's people, put together from clips that each fit a texture.
class MapLayer : public Node
{
public:
    static MapLayer* create(int projectId, const LayerData& layer);
    bool init(int projectId, const LayerData& layer);
};

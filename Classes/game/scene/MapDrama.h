#pragma once

#include "engine/scene/Node.h"

// The landscape of a map, behind a story.
class MapDrama : public Node
{
public:
    static MapDrama* create(int mapId);

    bool init(int mapId);
};

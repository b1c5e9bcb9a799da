#include "game/scene/Map.h"

namespace
{
WeakPtr<Map> running;
}

Map* Map::getRunningInstance()
{
    return running.get();
}

Map* Map::create(int, EMapType type, int sceneId)
{
    NOT_BUILT("the ground of towns and dungeons");
    Map* map = created(new Map(type, sceneId));
    running = map;
    return map;
}

bool Map::isBattleMode() const
{
    return !isOneOf({-1, -4, -5});
}

bool Map::IsPVP() const
{
    return isOneOf({-2, -3, 6, 11, 16});
}

bool Map::IsSingleCopyMode() const
{
    return isOneOf({0, 2, 3, 10, 12, 13, 17, 18, 19, 100, 101, 102, 103});
}

bool Map::IsMultiCopyMode() const
{
    return isOneOf({1, -2, -3, 4, 6, 9, 11, 16});
}

bool Map::IsSendMove() const
{
    return !isOneOf({0, 2, 3, 4, 6, 10, 11, 16, -2, 100, 101, 102, 103});
}

bool Map::isOneOf(std::initializer_list<int> types) const
{
    return std::find(types.begin(), types.end(), m_type) != types.end();
}

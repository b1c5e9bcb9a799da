#pragma once

#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/world/OwnPlayer.h"
#include "net/common/ReadNetData.h"

// What the files of the GameMediator share.
namespace onMap
{
inline bool isHero(int playerId)
{
    return playerId == player().playerBaseId;
}

template <class T>
T* find(const GameMediator::ById<T>& table, int id)
{
    const auto found = table.find(id);
    return found == table.end() ? nullptr : found->second.get();
}

// The one way onto the running map, at a place as the server tells it.
template <class T>
Placed<T> enter(GameMediator::ById<T>& table, int id, T* node, float x, float y)
{
    if (!node) return Placed<T>(nullptr);
    Map* map = Map::getRunningInstance();
    node->setPosition(map->flipped(x, y));
    table[id] = node;
    return put(map, node);
}

// False when nobody had the id.
template <class T>
bool leave(GameMediator::ById<T>& table, int id)
{
    if (T* node = find(table, id)) node->removeFromParent();
    return table.erase(id);
}

void forgetEffects();   // clears what only unused functions of `EffectCopy` read
}

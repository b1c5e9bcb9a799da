#include "game/scene/GameMediator.h"

#include "engine/base/Log.h"

GameMediator* GameMediator::getInstance()
{
    static auto& instance = *new GameMediator;
    return &instance;
}

void GameMediator::cleanup()
{
    m_monsters.clear();
    NOT_BUILT("towns and dungeons with everybody in them");
}

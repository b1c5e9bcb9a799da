/*
 * Gives out one shared object, made at the first call and never deleted; OnMsg leaves it
 * unchanged.
 */
#include "ui/widgets/LoadingManager.h"

#include "engine/base/Log.h"

LoadingManager* LoadingManager::Instance()
{
    static auto& instance = *new LoadingManager;
    return &instance;
}

void LoadingManager::Enter(Handler<int>, int, float)
{
    NOT_BUILT("the wait for a reply");
}

void LoadingManager::OnMsg(int, int) {}

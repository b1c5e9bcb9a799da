#include "game/guide/GuideResultManager.h"

#include "engine/base/Log.h"

GuideResultManager* GuideResultManager::GetInstance()
{
    static auto& instance = *new GuideResultManager;
    return &instance;
}

void GuideResultManager::ReciveMsg(ConditionType_Enum)
{
    NOT_BUILT("a tutorial that goes on with what the player does");
}

void GuideResultManager::SetIsDistributeMsg(bool)
{
    NOT_BUILT("a tutorial that waits while scenes change");
}

void GuideResultManager::SetDisableLockScreen()
{
    NOT_BUILT("a tutorial that releases the screen");
}

void GuideResultManager::ChangeScene()
{
    NOT_BUILT("a tutorial that can lock the new scene");
}

void GuideResultManager::AddUIElement(Node*, Node*, int, int, int)
{
    NOT_BUILT("a tutorial that points at buttons");
}

void GuideResultManager::RemoveUIElement(int, int)
{
    NOT_BUILT("a tutorial that no longer points at what has gone");
}

int GuideResultManager::GetShopID()
{
    NOT_BUILT("a tutorial that knows the open shop");
    return 0;
}

void GuideResultManager::GuideReload()
{
    NOT_BUILT("a tutorial that starts anew for another player");
}

void GuideResultManager::parserGuiderList(const proto::playerbase::PlayerBase&)
{
    NOT_BUILT("a tutorial that leaves out what the player knows");
}

void GuideResultManager::Run()
{
    NOT_BUILT("a tutorial");
}

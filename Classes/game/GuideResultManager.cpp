/*
 * Takes the calls meant for the tutorial and answers each with a NOT_BUILT note, keeping no state.
 */
#include "game/GuideResultManager.h"

#include "engine/base/Log.h"

GuideResultManager* GuideResultManager::GetInstance()
{
    // Created by the first call and never deleted, so the pointer holds until the program ends.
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

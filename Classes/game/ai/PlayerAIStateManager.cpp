#include "game/ai/PlayerAIStateManager.h"

#include "engine/base/Log.h"

void PlayerAIStateBase::changeTo(PlayerAIStateType) {}

PlayerAIStateManager::PlayerAIStateManager(Player*)
{
    NOT_BUILT("a hero who fights by itself");
}

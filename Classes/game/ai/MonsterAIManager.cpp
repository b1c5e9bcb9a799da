#include "game/ai/MonsterAIManager.h"

#include "engine/base/Log.h"

MonsterAIManager* MonsterAIManager::GetInstance()
{
    static auto* instance = new MonsterAIManager;
    return instance;
}

MonsterAIManager* MonsterAIManager::GetInstanceForPlayerHook()
{
    static auto* instance = new MonsterAIManager;
    return instance;
}

bool MonsterAIManager::SetPlayerHookSKillCDState(int, bool)
{
    NOT_BUILT("an auto-fight that waits for its skills");
    return false;
}

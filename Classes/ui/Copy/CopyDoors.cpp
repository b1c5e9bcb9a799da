#include "ui/Copy/CopyDoors.h"

#include "game/records/PlayerData.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/widgets/notices/LoadingManager.h"

void enterDungeon(int copyId, EntryWait wait)
{
    World::getInstance()->getPlayerData().lastCopyId = copyId;
    request(wait != EntryWait::Scene, MessageId::EnterDungeon, copyId);
    if (wait != EntryWait::Reply)
        LoadingManager::Instance()->Enter({}, MessageId::InitScene, 10, MessageId::EnterDungeon);
}

void forgetLastDungeon()
{
    World::getInstance()->getPlayerData().lastCopyId = 0;
}

void leaveDungeon()
{
    tell(MessageId::LeaveDungeon);
    LoadingManager::Instance()->Enter({}, MessageId::InitScene, 30, MessageId::LeaveDungeon);
}

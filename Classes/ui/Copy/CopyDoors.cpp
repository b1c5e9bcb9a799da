/*
 * Sends the requests for entering and leaving a dungeon and opens the waiting notice that goes
 * with them. Entry records the dungeon in the player's data before its request goes out.
 */
#include "ui/Copy/CopyDoors.h"

#include "game/records/PlayerData.h"
#include "game/scene/BattleNotices.h"
#include "game/scene/Map.h"
#include "game/world/OwnPlayer.h"
#include "net/Requests.h"
#include "ui/widgets/notices/LoadingManager.h"

void enterDungeon(int copyId, EntryWait wait)
{
    player().lastCopyId = copyId;
    // Reply and Both pass true here; Scene and Both go on to wait for the scene.
    request(wait != EntryWait::Scene, MessageId::EnterDungeon, copyId);
    if (wait != EntryWait::Reply) awaitDungeon();
}

void forgetLastDungeon()
{
    player().lastCopyId = 0;
}

void awaitDungeon()
{
    LoadingManager::Instance()->Enter({}, MessageId::InitScene, 10, MessageId::EnterDungeon);
}

void leaveDungeon()
{
    tell(MessageId::LeaveDungeon);
    LoadingManager::Instance()->Enter({}, MessageId::InitScene, 30, MessageId::LeaveDungeon);
}

void leaveResult()
{
    isOnMap(Map::Town) ? notify(BattleNotice::ResultQuit) : leaveDungeon();
}

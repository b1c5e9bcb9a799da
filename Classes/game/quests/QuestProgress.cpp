/*
 * Finds the goal that a kill or drop serves and shows the count it leads to, if the goal is
 * unfinished and belongs to the running dungeon.
 */
#include "game/quests/QuestProgress.h"

#include "common/text/Format.h"
#include "game/scene/Map.h"
#include "game/world/World.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// A room's scene id begins with the five digits of its dungeon.
int getDungeonId(int sceneId)
{
    while (sceneId > 99999) sceneId /= 10;
    // 1234503 becomes 123450 and then 12345; an id of five digits or fewer stays as it is.
    return sceneId;
}
}

bool showQuestProgress(TaskMediator::GoalKind kind, int targetId, const std::string& name)
{
    const PlayerTaskCounter* goal = World::getInstance()->getTaskMed()->getPlayerTaskCounter(targetId, kind);
    const Map* map = Map::getRunningInstance();
    if (!goal || !map || goal->copyId != getDungeonId(map->GetSceneID())) return false;
    if (goal->counterNumber >= goal->totoalNumber) return false;
    // The stored count does not include this one yet, so 2 of 5 shows as 3/5.
    const std::string progress = formatText("(%d/%d)", goal->counterNumber + 1, goal->totoalNumber);
    ShowTexttip(name + progress, Yellow, PlainTip, {480, 350});
    return true;
}

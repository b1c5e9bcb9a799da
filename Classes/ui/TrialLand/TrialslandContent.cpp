/*
 * Lays the stages out at fixed places on the map. The index of a place gives the dungeon's id, the
 * player's level decides whether the stage is open, and the score in the trial's record decides
 * its flag. The record is read once, in init, so a changed record needs a new content.
 */
#include "ui/TrialLand/TrialslandContent.h"

#include "common/nodes/NodeGeometry.h"
#include "engine/scene/Sprite.h"
#include "game/Effect/Effect.h"
#include "game/records/PlayerData.h"
#include "game/tables/DungeonTables.h"
#include "game/world/OwnPlayer.h"
#include "ui/Copy/CopyPieces.h"
#include "ui/Copy/maps/CopyClick.h"
#include "ui/TrialLand/TrialLandRecords.h"
#include "ui/widgets/Effects.h"

namespace
{
constexpr Point Places[] = {{24, 635},  {362, 535}, {80, 362},  {246, 140},  {515, 225},
                            {679, 457}, {868, 273}, {936, 547}, {1170, 471}, {1145, 176}};

const char* flagOf(bool isOpen, bool isCleared)
{
    if (isCleared) return isOpen ? "Copy/copyFlag.png" : "Copy/copyFlagDisable.png";
    return isOpen ? "Copy/copyInSelect.png" : "Copy/copyInDisable.png";
}
}

TrialslandContent* TrialslandContent::create(const GetPlayerTrialsLand& trial)
{
    return created(new TrialslandContent, trial);
}

bool TrialslandContent::init(const GetPlayerTrialsLand& trial)
{
    const int level = player().level;
    // Place 0 belongs to dungeon 50101 and place 9 to 50110. The first id without a dungeon ends
    // the loop, so a gap in the table hides the stages behind it.
    for (int index = 0; index < std::ssize(Places); ++index)
    {
        const int id = FirstStage + index;
        const GameCopyData* dungeon = getGameCopy(id);
        if (!dungeon) break;
        addStage(id, Places[index], level >= dungeon->needLevel, trial.getScore(id));
    }
    return true;
}

void TrialslandContent::addStage(int copyId, Point place, bool isOpen, int score)
{
    CopyClick* stage = put(this, CopyClick::create(copyId, isOpen, true)).at(place);
    if (isOpen)
    {
        stage->addGrade(score);
        putEffect(this, CopyEffect::NextDungeon, getNodeMidPoint(stage) + Point{0, 60});
    }

    // Both 0 and the -1 of a stage without a result count as not cleared.
    const bool isCleared = score > 0;
    const auto [width, height] = stage->getContentSize();
    put(this, Sprite::create(flagOf(isOpen, isCleared)))
        .anchor(0.5f, 0)
        .at(place + Point{width / 2, height - (isCleared ? 20 : 10)});
}

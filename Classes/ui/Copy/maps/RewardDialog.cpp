/*
 * Builds the frame with the dungeon's name and a heading, then hangs a row of rewards under them.
 * init must have succeeded before addRewards, which relies on the height measured there.
 */
#include "ui/Copy/maps/RewardDialog.h"

#include "common/Texts.h"
#include "game/tables/DungeonTables.h"
#include "ui/widgets/items/RewardSlot.h"

bool RewardDialog::init(int copyId, int headingText)
{
    const GameCopyData* dungeon = getGameCopy(copyId);
    if (!dungeon || !DialogFrame::init({Width, 380}, dungeon->name)) return false;
    addInnerBox(190);
    const Label* heading = put(this, label(text(headingText), 20)).anchor(0.5f, 1).at(Width / 2, 260);
    // y grows upwards, so this is 20 below the heading's lower edge.
    m_rewardsTop = heading->boundingBox().y - 20;
    return true;
}

RewardGrid* RewardDialog::addRewards(const std::vector<_ComRewardInfo>& rewards, int slots, float left)
{
    return put(this, RewardGrid::create(rewards, {.gap = {15, 0}, .slots = slots}))
        .anchor(0, 1)
        .at(left, m_rewardsTop);
}

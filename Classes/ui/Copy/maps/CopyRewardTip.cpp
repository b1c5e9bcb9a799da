/*
 * Stacks the names of a dungeon's drops as labels, 30 apart.
 */
#include "ui/Copy/maps/CopyRewardTip.h"

#include "game/items/ItemInfo.h"
#include "ui/Copy/CopyPieces.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/texts/Colors.h"

CopyRewardTip* CopyRewardTip::create(int copyId)
{
    return created(new CopyRewardTip, copyId);
}

bool CopyRewardTip::init(int copyId)
{
    float y = 0;
    for (const _ComRewardInfo& drop : dropsOf(copyId))
    {
        if (getItemTypeById(drop.id) != 0)
            put(this, label(getItemNameById(drop.id), 25, Yellow)).anchor(0, 0).at(0, y);
        // A drop without an item type gets no label but still uses up its row, which leaves a gap.
        y -= 30;
    }
    return true;
}

/*
 * Only hands a message to NOT_BUILT; the argument goes unread.
 */
#include "ui/Army/ArmyRename.h"

#include "engine/base/Log.h"

void armyRenameFun(int)
{
    NOT_BUILT("the choice of a new name for the army");
}

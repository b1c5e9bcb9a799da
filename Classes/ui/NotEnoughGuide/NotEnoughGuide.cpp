/*
 * Only passes a phrase to NOT_BUILT; both arguments go unread.
 */
#include "ui/NotEnoughGuide/NotEnoughGuide.h"

#include "engine/base/Log.h"

void NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE, std::string)
{
    NOT_BUILT("where the player gets more of what is missing");
}

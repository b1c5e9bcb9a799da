/*
 * Answers each request for a blacksmith window with the NOT_BUILT notice, whatever its arguments.
 */
#include "ui/Blacksmith/ShowBlacksmith.h"

#include "engine/base/Log.h"

void ShowBlacksmith(BlacksmithShopTag, int, int, int)
{
    NOT_BUILT("the blacksmith's windows");
}

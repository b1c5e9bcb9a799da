#include "ui/Tooltip/ShowTooltip.h"

#include "engine/base/Log.h"

TooltipScrollBox*
ShowTooltip(Point, ITEM_ATTRIBUTE*, TOOLTIP_NOTIFY_TYPE, const std::vector<Handler<Tooltip*>>&)
{
    NOT_BUILT("what an item of the player is");
    return nullptr;
}

TooltipScrollBox*
ShowTooltipByItemId(Point, int, TOOLTIP_NOTIFY_TYPE, const std::vector<Handler<Tooltip*>>&, int)
{
    NOT_BUILT("what an item is");
    return nullptr;
}

#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Handler.h"

class Tooltip;
class TooltipScrollBox;
struct ITEM_ATTRIBUTE;

// Where an item lies, which decides what its tooltip offers.
enum TOOLTIP_NOTIFY_TYPE
{
    TOOLTIP_NOTIFY_NONE,   // nothing but its description
};

// Opens the tooltip of an item beside the finger, in place of the one that is open. The handlers are called
// by its buttons. Null when there is nothing to show.
TooltipScrollBox* ShowTooltip(
    Point touch, ITEM_ATTRIBUTE* item, TOOLTIP_NOTIFY_TYPE type = TOOLTIP_NOTIFY_NONE,
    const std::vector<Handler<Tooltip*>>& buttons = {});
TooltipScrollBox* ShowTooltipByItemId(
    Point touch, int itemId, TOOLTIP_NOTIFY_TYPE type = TOOLTIP_NOTIFY_NONE,
    const std::vector<Handler<Tooltip*>>& buttons = {}, int count = 0);

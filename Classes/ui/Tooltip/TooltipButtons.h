#pragma once

#include "ui/BlacksmithShop/ShowBlacksmith.h"
#include "ui/Tooltip/TooltipTypes.h"

// The buttons under an item's tooltip, three to a row, with TOOLTIP_BUTTON_NONE for each gap. Empty when
// there is no button at all.
std::vector<TOOLTIP_BUTTON_TYPE> getTooltipButtons(int itemId, TOOLTIP_NOTIFY_TYPE type);
const std::string& getTooltipButtonCaption(TOOLTIP_BUTTON_TYPE button);

// The blacksmith's page to which a button leads, if it does.
std::optional<BlacksmithShopTag> getBlacksmithTag(TOOLTIP_BUTTON_TYPE button);

#pragma once

#include "engine/base/Handler.h"

class Tooltip;

// Where an item lies, which decides what its tooltip offers.
enum TOOLTIP_NOTIFY_TYPE : int
{
    TOOLTIP_NOTIFY_NONE,   // nothing but its description
    TOOLTIP_NOTIFY_HINT,
    TOOLTIP_NOTIFY_BAG,   // in the character panel
    TOOLTIP_NOTIFY_EQUIPPED,
    TOOLTIP_NOTIFY_BAG_TO_WAREHOUSE,
    TOOLTIP_NOTIFY_WAREHOUSE,
    TOOLTIP_NOTIFY_PUT_IN,     // in a list that feeds a work slot
    TOOLTIP_NOTIFY_TAKE_OUT,   // in such a slot
    TOOLTIP_NOTIFY_MAIL,
    TOOLTIP_NOTIFY_STORE_BUY,
    TOOLTIP_NOTIFY_BAG_TO_SHOP,
    TOOLTIP_NOTIFY_BUY_BACK,
};

enum TOOLTIP_BUTTON_TYPE : int
{
    TOOLTIP_BUTTON_NONE,
    TOOLTIP_BUTTON_USE,
    TOOLTIP_BUTTON_EQUIP = 3,
    TOOLTIP_BUTTON_UNEQUIP,
    TOOLTIP_BUTTON_TAKE_OUT,
    TOOLTIP_BUTTON_BUY,
    TOOLTIP_BUTTON_SELL,
    TOOLTIP_BUTTON_PUT_IN,
    TOOLTIP_BUTTON_BUY_BACK,
    TOOLTIP_BUTTON_ENHANCE,
    TOOLTIP_BUTTON_INLAY,
    TOOLTIP_BUTTON_REROLL,
    TOOLTIP_BUTTON_INHERIT,
    TOOLTIP_BUTTON_GEM_CONVERT,
    TOOLTIP_BUTTON_SYNTHESIZE,
    TOOLTIP_BUTTON_DECOMPOSE,
};

// The handle at an index answers the button in that slot. Empty slots count, and a lone button is in slot 5.
using TipTargetHandle = Handler<Tooltip*>;
using TipTargetHandles = std::vector<TipTargetHandle>;

inline TipTargetHandles everyButton(const TipTargetHandle& handle)
{
    constexpr std::size_t MostSlots = 8;
    return TipTargetHandles(MostSlots, handle);
}

/*
 * Decides which buttons an item's tooltip offers and in which slots they stand. getTooltipButtons
 * lets forPlace choose a layout from where the item lies and what type it has, then blanks the
 * buttons whose feature is still locked. Slots are matched to handles by index, so a locked button
 * turns into a gap instead of being erased. The ButtonKinds table behind this also gives each
 * button's caption and the blacksmith's page it leads to.
 */
#include "ui/Tooltip/TooltipButtons.h"

#include "common/Texts.h"
#include "game/guide/Features.h"
#include "game/items/ItemInfo.h"
#include "game/scene/Map.h"
#include "game/tables/ItemTables.h"
#include "ui/Tooltip/TooltipTexts.h"

namespace
{
using Slots = std::vector<TOOLTIP_BUTTON_TYPE>;
constexpr TOOLTIP_BUTTON_TYPE Gap = TOOLTIP_BUTTON_NONE;

struct ButtonKind
{
    TOOLTIP_BUTTON_TYPE type;
    int caption;
    std::optional<BlacksmithShopTag> leadsTo = {};
    int feature = 0;   // while that is locked, the button leaves a gap
};
constexpr ButtonKind ButtonKinds[] = {
    {TOOLTIP_BUTTON_USE, TooltipText::Use},
    {TOOLTIP_BUTTON_EQUIP, TooltipText::Equip},
    {TOOLTIP_BUTTON_UNEQUIP, TooltipText::Unequip},
    {TOOLTIP_BUTTON_TAKE_OUT, TooltipText::TakeOut},
    {TOOLTIP_BUTTON_BUY, Text::Buy},
    {TOOLTIP_BUTTON_SELL, TooltipText::Sell},
    {TOOLTIP_BUTTON_PUT_IN, TooltipText::PutIn},
    {TOOLTIP_BUTTON_BUY_BACK, TooltipText::BuyBack},
    {TOOLTIP_BUTTON_ENHANCE, TooltipText::Enhance, BlacksmithShopTag::Enhancement, Feature::Enhancement},
    {TOOLTIP_BUTTON_INLAY, TooltipText::Inlay, BlacksmithShopTag::Inlay, Feature::Inlaying},
    {TOOLTIP_BUTTON_REROLL, TooltipText::Reroll, BlacksmithShopTag::Reroll, Feature::Rerolling},
    {TOOLTIP_BUTTON_INHERIT, TooltipText::Inherit, BlacksmithShopTag::Inheritance, Feature::Inheritance},
    {TOOLTIP_BUTTON_GEM_CONVERT, TooltipText::ConvertGem, BlacksmithShopTag::GemConversion,
     Feature::GemConversion},
    {TOOLTIP_BUTTON_SYNTHESIZE, TooltipText::Synthesize, BlacksmithShopTag::Synthesis,
     Feature::JewelSynthesis},
    {TOOLTIP_BUTTON_DECOMPOSE, TooltipText::Decompose, BlacksmithShopTag::Decomposition},
};

// A place listed here offers this one button, whatever the item's type. TOOLTIP_NOTIFY_NONE and
// TOOLTIP_NOTIFY_HINT are not listed, so forPlace gives no buttons for them.
constexpr std::pair<TOOLTIP_NOTIFY_TYPE, TOOLTIP_BUTTON_TYPE> LoneButtons[] = {
    {TOOLTIP_NOTIFY_BAG_TO_WAREHOUSE, TOOLTIP_BUTTON_PUT_IN},
    {TOOLTIP_NOTIFY_PUT_IN, TOOLTIP_BUTTON_PUT_IN},
    {TOOLTIP_NOTIFY_WAREHOUSE, TOOLTIP_BUTTON_TAKE_OUT},
    {TOOLTIP_NOTIFY_TAKE_OUT, TOOLTIP_BUTTON_TAKE_OUT},
    {TOOLTIP_NOTIFY_MAIL, TOOLTIP_BUTTON_TAKE_OUT},
    {TOOLTIP_NOTIFY_STORE_BUY, TOOLTIP_BUTTON_BUY},
    {TOOLTIP_NOTIFY_BAG_TO_SHOP, TOOLTIP_BUTTON_SELL},
    {TOOLTIP_NOTIFY_BUY_BACK, TOOLTIP_BUTTON_BUY_BACK},
};

ButtonKind kindOf(TOOLTIP_BUTTON_TYPE button)
{
    const ButtonKind* kind = std::ranges::find(ButtonKinds, button, &ButtonKind::type);
    // A type without an entry, such as TOOLTIP_BUTTON_NONE, yields a kind with feature 0 and no
    // page, so gaps can be looked up like buttons. The fallback is a temporary, hence the return
    // by value.
    return kind == std::end(ButtonKinds) ? ButtonKind{} : *kind;
}

TOOLTIP_BUTTON_TYPE orGap(bool offered, TOOLTIP_BUTTON_TYPE button)
{
    return offered ? button : Gap;
}

Slots alone(TOOLTIP_BUTTON_TYPE button)
{
    // Five gaps bring the button to index 5, the right end of the second row.
    return {Gap, Gap, Gap, Gap, Gap, button};
}

Slots forBlacksmith(int itemId)
{
    return {
        TOOLTIP_BUTTON_ENHANCE, TOOLTIP_BUTTON_INLAY, orGap(isItemCanXilian(itemId), TOOLTIP_BUTTON_REROLL),
        TOOLTIP_BUTTON_INHERIT};
}

Slots forWorn(int itemId)
{
    Slots slots = forBlacksmith(itemId);
    // The blacksmith's buttons fill slots 0 to 3, so the gap at 4 puts unequipping at 5, where a
    // lone button would be.
    slots.insert(slots.end(), {Gap, TOOLTIP_BUTTON_UNEQUIP});
    return slots;
}

Slots forEquipmentInBag(int itemId)
{
    Slots slots = forBlacksmith(itemId);
    // From here on, a button that isn't offered leaves no gap and the later ones move up. With
    // every condition met, equipping is at 5 and selling at 7, eight slots in all; without
    // synthesis, equipping is at 4.
    if (isItemCanBeSynthesisMaterial(itemId)) slots.push_back(TOOLTIP_BUTTON_SYNTHESIZE);
    slots.push_back(TOOLTIP_BUTTON_EQUIP);
    if (isItemCanExplode(itemId)) slots.push_back(TOOLTIP_BUTTON_DECOMPOSE);
    if (isItemCanSell(itemId)) slots.push_back(TOOLTIP_BUTTON_SELL);
    return slots;
}

Slots forPropertyInBag(int itemId)
{
    // A usable item returns here, so it is not offered decomposition, synthesis or gem conversion.
    if (isPropCanUse(itemId))
        return isItemCanSell(itemId) ? Slots{Gap, Gap, Gap, Gap, TOOLTIP_BUTTON_USE, TOOLTIP_BUTTON_SELL}
                                     : alone(TOOLTIP_BUTTON_USE);
    // These four slots are fixed. A jewel's conversion then takes 4 and selling 5; for anything
    // else, selling takes 4.
    Slots slots{
        orGap(isItemCanExplode(itemId), TOOLTIP_BUTTON_DECOMPOSE), Gap, Gap,
        orGap(isItemCanBeSynthesisMaterial(itemId), TOOLTIP_BUTTON_SYNTHESIZE)};
    const BaseProperty_Data* record = getBasePropData(itemId);
    if (record && record->type == int(EItemPropSubclassType::Jewel))
        slots.push_back(TOOLTIP_BUTTON_GEM_CONVERT);
    if (isItemCanSell(itemId)) slots.push_back(TOOLTIP_BUTTON_SELL);
    return slots;
}

Slots forPlace(int itemId, TOOLTIP_NOTIFY_TYPE type)
{
    const auto kind = EItemType(getItemTypeById(itemId));
    if (type == TOOLTIP_NOTIFY_BAG && kind == EItemType::Equipment) return forEquipmentInBag(itemId);
    if (type == TOOLTIP_NOTIFY_BAG && kind == EItemType::Property) return forPropertyInBag(itemId);
    if (type == TOOLTIP_NOTIFY_EQUIPPED) return forWorn(itemId);
    for (const auto& [place, button] : LoneButtons)
        if (place == type) return alone(button);
    return {};
}
}

std::vector<TOOLTIP_BUTTON_TYPE> getTooltipButtons(int itemId, TOOLTIP_NOTIFY_TYPE type)
{
    if (const Map* map = Map::getRunningInstance(); map && map->isBattleMode()) return {};
    Slots slots = forPlace(itemId, type);
    // Feature 0 means that the button depends on none, which also passes over the gaps.
    for (TOOLTIP_BUTTON_TYPE& button : slots)
        if (const int feature = kindOf(button).feature; feature && !isFeatureOpen(feature)) button = Gap;
    // An item with nothing to offer can still have slots, such as the four fixed ones of
    // forPropertyInBag, all of them gaps.
    if (std::ranges::count(slots, Gap) == std::ssize(slots)) slots.clear();
    return slots;
}

const std::string& getTooltipButtonCaption(TOOLTIP_BUTTON_TYPE button)
{
    return text(kindOf(button).caption);
}

std::optional<BlacksmithShopTag> getBlacksmithTag(TOOLTIP_BUTTON_TYPE button)
{
    return kindOf(button).leadsTo;
}
